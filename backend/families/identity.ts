/*
 * Plays an identity portal and the upgrade of a wallet that relies on it. The first page offers
 * the possible outcomes as buttons, the second files the chosen one under the token of the
 * request, and the third reads it back by the same token. The upgrade then looks among the filed
 * results for the customer. They are kept in memory only and are gone after a restart.
 */
import type { Customer } from '../bank/customer.ts';
import { findCustomer } from '../bank/customers.ts';
import type { Family, Page } from '../bank/family.ts';
import { CODES, ok, Refusal } from '../bank/reply.ts';

/** How a customer may leave the national identity portal. */
const OUTCOMES = {
  verified: { ar: 'تحقق من هويتي', en: 'Verify me' },
  other: { ar: 'تحقق من هوية شخص آخر', en: 'Verify another person' },
  cancelled: { ar: 'إلغاء التحقق', en: 'Cancel the verification' },
  failed: { ar: 'عطل في البوابة', en: 'Let the gateway fail' },
};
const TITLE = { ar: 'بوابة الهوية الوطنية (محلية)', en: 'National identity portal (local)' };
/**
 * The answer to the outcome 'other': a person with a number and names but without a wallet.
 */
const STRANGER = { poiNumber: '1099999999', firstName: 'Faisal', arabicName: 'فيصل' };

type Outcome = keyof typeof OUTCOMES;
/**
 * The three picked members are required because identityOf reads them unchecked; the stranger
 * lacks the rest.
 */
type Person = Pick<Customer, 'poiNumber' | 'firstName' | 'arabicName'> & Partial<Customer>;

/** By the token of the request: who the portal has recognised, or why it has not. */
const results = new Map<string, Person | Outcome>();

const family: Family = [
  {
    method: 'POST',
    path: 'core-management/v1/wallet/:walletNumber/upgrade',
    answer: ({ customer, body }) => {
      // Compared by object: only the record that findCustomer has filed for this customer matches,
      // not the stranger and not the text of an outcome.
      const verified = [...results.values()].includes(customer);
      if (!verified || body['poiNumber'] !== customer.poiNumber)
        throw new Refusal(CODES.notTheOwner);
      customer.tier = 'G';
      customer.basicTier = false;
      return ok();
    },
  },
];

export const pages: Page[] = [
  {
    method: 'GET',
    path: '/gateway/identity/request',
    answer: (request, reply) => {
      const { poiNumber = '', token = '', language } = request.query as Record<string, string>;
      // Arabic is the default, also for a language that is missing or unknown.
      const texts = language === 'en' ? 'en' : 'ar';
      const buttons = Object.entries(OUTCOMES).map(
        ([outcome, text]) =>
          `<button name="outcome" value="${outcome}" style="font: inherit">${text[texts]}</button>`,
      );
      // The form names no method, so the browser sends it as a GET. Its relative address takes the
      // place of the last part of this page's path, and the hidden fields carry the number and the
      // token along.
      return reply.type('text/html; charset=utf-8').send(`<!doctype html>
        <html lang="${texts}" dir="${texts === 'ar' ? 'rtl' : 'ltr'}">
        <meta name="viewport" content="width=device-width">
        <title>${TITLE[texts]}</title>
        <body style="font: 18px system-ui"><h1>${TITLE[texts]}</h1><p>${escape(poiNumber)}</p>
        <form action="SamlResponse" style="display: grid; gap: 1em">
          <input type="hidden" name="poiNumber" value="${escape(poiNumber)}">
          <input type="hidden" name="token" value="${escape(token)}">
          ${buttons.join('')}
        </form>`);
    },
  },
  {
    method: 'GET',
    path: '/gateway/identity/SamlResponse',
    answer: (request, reply) => {
      const { poiNumber, token, outcome } = request.query as Record<string, string>;
      // False for the other outcomes, and without a value if no customer has the number. In that
      // last case the next line files the text 'verified' itself, which later gives an empty
      // result.
      const verified = outcome === 'verified' && findCustomer({ poiNumber });
      results.set(token, verified || (outcome === 'other' ? STRANGER : (outcome as Outcome)));
      return reply.type('text/html; charset=utf-8').send('<!doctype html>');
    },
  },
  {
    method: 'GET',
    path: '/gateway/identity/result',
    answer: (request, reply) => {
      const result = results.get((request.query as Record<string, string>)['token']);
      // Only a person gives a record. A cancelled request, a number without a customer and an
      // unknown token all get an empty answer.
      if (result === 'failed') return reply.code(502).send();
      return typeof result === 'object' ? identityOf(result) : reply.send();
    },
  },
];

/**
 * The double quote is included because the texts also stand inside attributes. Within this module
 * the name hides the global escape, which encodes differently.
 */
const escape = (text: string): string =>
  text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** The record with the portal's own member names; a resident has a permit in place of a card. */
function identityOf(person: Person): object {
  const expiry = person.poiNumber.startsWith('2') ? 'iqamaExpiryDate' : 'idExpiryDate';
  // Absent names become empty texts in the join, and trim removes the spaces that they leave at
  // the end: the stranger's englishName is 'Faisal'.
  return {
    userid: person.poiNumber,
    englishFirstName: person.firstName,
    englishFatherName: person.fatherName,
    englishFamilyName: person.familyName,
    englishName: [person.firstName, person.fatherName, person.familyName].join(' ').trim(),
    arabicFirstName: person.arabicName.split(' ')[0],
    arabicName: person.arabicName,
    [`${expiry}Gregorian`]: '2031-05-20',
    [`${expiry}Hijri`]: '1453-01-28',
    dob: '1994-03-11',
    dobHijri: '1414-09-29',
    gender: 'F',
    nationalityCode: 'SA',
  };
}

export default family;
