/*
 * Keeps each customer's beneficiaries and answers the requests that list, add, change, delete and
 * activate them. Handlers and exported helpers all reach the list through `entriesOf` and change
 * it in place. Only local beneficiaries are added by a path here; those abroad arrive through the
 * exported `addBeneficiary`. A status is worked out when it is read, so activation needs no timer.
 */
import { peopleAbroad } from '../bank/abroad.ts';
import { lacksAnswer, type Answer } from '../bank/beneficiary-questions.ts';
import { memory, type Customer } from '../bank/customer.ts';
import type { Family } from '../bank/family.ts';
import { newReference } from '../bank/ledger.ts';
import { CODES, ok, Refusal } from '../bank/reply.ts';
import { listed, type Words } from '../bank/words.ts';

/** By what the customer sends: to an account here, or abroad through one of two networks. */
type Kind = 'local' | 'wu' | 'quorvin-express';

/** With the member names of the wire; what one kind alone has stands beside them. */
export type Beneficiary = {
  beneficiaryCode: string;
  nickname: string;
  fullName: string;
  beneficiaryStatus: string;
  beneficiaryAccountNumber?: string;
  beneficiaryBankDetail?: { bankCode: string; bankName: string };
  countryCode?: string;
  currency?: string;
  remittanceType?: string;
  dynamicFields?: Answer[];
  [member: string]: unknown;
};

/** `activeFrom` is when the call is over that activates the beneficiary. */
type Entry = { kind: Kind; saved: Beneficiary; activeFrom?: number };

type Bank = Words & { code: string; network: 'IPS' | 'SARIE' | 'QUORVIN' };

/** An IBAN carries the code of its bank as the fifth and sixth sign. */
export const BANKS: Bank[] = [
  { code: '20', ar: 'بنك نجد', en: 'Najd Bank', network: 'IPS' },
  { code: '45', ar: 'بنك طويق', en: 'Tuwaiq Bank', network: 'SARIE' },
  { code: '80', ar: 'بنك كورفين', en: 'Quorvin Bank', network: 'QUORVIN' },
];

const PATH = 'transfer-management/v1/quorvin-pay/beneficiaries';
/**
 * In milliseconds, counted from the request that marks the activation.
 */
const CALL_TAKES = 5000;

const family: Family = [
  {
    method: 'GET',
    path: `${PATH}/local`,
    answer: ({ customer }) => ok({ beneficiaries: beneficiariesOf(customer, 'local') }),
  },
  {
    method: 'GET',
    path: `${PATH}/local/metadata`,
    // `listed` passes on the code and one language, so `network` stays out of the answer.
    answer: ({ language }) => ok({ localBanks: listed(BANKS, language) }),
  },
  {
    method: 'GET',
    path: `${PATH}/iban-validty/:iban`,
    answer: ({ params, query }) => {
      checkIban(params['iban'], query['bank-code']);
      return ok();
    },
  },
  {
    method: 'POST',
    path: `${PATH}/local`,
    answer: ({ customer, body }) => {
      const account = body as Pick<Beneficiary, 'nickname' | 'fullName'> & Partial<Beneficiary>;
      const { beneficiaryAccountNumber: iban, beneficiaryBankDetail: bank } = account;
      checkIban(iban, bank?.bankCode);
      const own = beneficiariesOf(customer, 'local');
      // Looks only through this customer's own local entries; somebody else may have saved the
      // same IBAN.
      if (own.some(({ beneficiaryAccountNumber }) => beneficiaryAccountNumber === iban))
        throw new Refusal(CODES.invalidData);
      return ok(addBeneficiary(customer, 'local', account));
    },
  },
  {
    method: 'PUT',
    path: `${PATH}/:code`,
    answer: ({ customer, params, body }) => {
      const { saved } = entryOf(customer, params['code']);
      // `saved` is the stored object, so the merge lasts. It comes before the check below so that
      // answers sent with this request count.
      Object.assign(saved, body);
      // Only an `inactive` beneficiary is activated by complete answers; one that is
      // `newBeneficiary` still waits for its call.
      if (saved.beneficiaryStatus === 'inactive' && !lacksAnswer(saved, saved.dynamicFields))
        saved.beneficiaryStatus = 'active';
      return ok();
    },
  },
  {
    method: 'DELETE',
    path: `${PATH}/:code`,
    answer: ({ customer, params }) => {
      const entries = entriesOf(customer);
      // An unknown code throws in `entryOf` before `splice` runs. Without that, `indexOf` could
      // give -1, and `splice` would remove the last entry.
      entries.splice(entries.indexOf(entryOf(customer, params['code'])), 1);
      return ok();
    },
  },
  {
    method: 'PUT',
    path: `${PATH}/activation/mark`,
    answer: ({ customer, body }) => {
      // Only the time is stored; the saved status stays as it is, and `read` shows the change.
      // Marking again starts the wait anew.
      entryOf(customer, body['beneficiaryCode']).activeFrom = Date.now() + CALL_TAKES;
      return ok();
    },
  },
];

/**
 * A customer without movements starts with an empty list, everybody else with the samples.
 */
const entriesOf = (customer: Customer): Entry[] =>
  memory(customer, 'beneficiaries', () =>
    customer.movements.length ? [...samples(), ...peopleAbroad()] : [],
  );

/**
 * Without a mark, `Infinity` keeps the stored status for good. Marked at 10000, the entry has
 * `activeFrom` 15000: a read at 14999 gives the stored status, one at 15000 a copy with `active`.
 */
const read = ({ saved, activeFrom = Infinity }: Entry): Beneficiary =>
  activeFrom <= Date.now() ? { ...saved, beneficiaryStatus: 'active' } : saved;

export const beneficiariesOf = (customer: Customer, kind: Kind): Beneficiary[] =>
  entriesOf(customer)
    .filter((entry) => entry.kind === kind)
    .map(read);

export const beneficiaryOf = (customer: Customer, code: unknown): Beneficiary =>
  read(entryOf(customer, code));

/** Whoever is new waits for the call that activates them. */
export function addBeneficiary(
  customer: Customer,
  kind: Kind,
  told: Pick<Beneficiary, 'nickname' | 'fullName'>,
): Beneficiary {
  // Code and status stand after the spread, so values of these names in `told` can't replace them.
  const saved = { ...told, beneficiaryCode: newReference(), beneficiaryStatus: 'newBeneficiary' };
  entriesOf(customer).push({ kind, saved });
  return saved;
}

/**
 * Throws rather than returning undefined, so callers can use the entry without a check.
 */
function entryOf(customer: Customer, code: unknown): Entry {
  const found = entriesOf(customer).find(({ saved }) => saved.beneficiaryCode === code);
  if (!found) throw new Refusal(CODES.invalidData);
  return found;
}

function checkIban(iban = '', bankCode?: string): void {
  // For `SA4420000001234567891234` the slice is `20`, which must equal the given code. The code
  // must also be in `BANKS`: an IBAN with `99` and the bank code `99` agree with each other but
  // are refused. A missing IBAN becomes an empty text and fails on its length.
  const belongs = iban.length === 24 && iban.slice(4, 6) === bankCode;
  if (!belongs || !BANKS.some(({ code }) => code === bankCode))
    throw new Refusal(CODES.invalidData);
}

/** Every status, and a bank that is in no list any more. */
function samples(): Entry[] {
  const rows = [
    ['ريم', 'ريم الساير', 'active', 'SA4420000001234567891234', 'Najd Bank'],
    ['Yousef', 'Yousef Alharbi', 'active', 'SA1845000000608010167520', 'Tuwaiq Bank'],
    ['ماجد', 'ماجد النخيلي', 'active', 'SA0380000000608010167519', 'Quorvin Bank'],
    ['هند', 'هند الوادي', 'newBeneficiary', 'SA7120000009876543214321', 'Najd Bank'],
    ['Rent', 'Faisal Real Estate Company', 'suspended', 'SA5645000000112233445566', 'Tuwaiq Bank'],
    ['Khalid', 'Khalid Aldosari', 'active', 'SA9099000000445566778899', 'Dilmun Bank'],
  ];
  return rows.map(([nickname, fullName, beneficiaryStatus, iban, bankName]) => ({
    kind: 'local',
    saved: {
      beneficiaryCode: newReference(),
      nickname,
      fullName,
      beneficiaryStatus,
      beneficiaryAccountNumber: iban,
      beneficiaryBankDetail: { bankCode: iban.slice(4, 6), bankName },
    },
  }));
}

export default family;
