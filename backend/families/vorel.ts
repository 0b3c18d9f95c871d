/*
 * Plays a remittance service with its own users, sign-in and price lists. Prepare ties a device to
 * the session and hands out the key; login then checks the password and either returns the
 * settings or begins a transaction for a second factor. The transaction's id, sent back in the
 * body, links the later steps, and inTransaction admits them only in the right state. Passwords,
 * remembered names and transactions sit in module-level maps, so they are shared by all sessions
 * and gone after a restart. The lists and the fee quote need none of this state.
 */
import { randomUUID } from 'node:crypto';
import Big from 'big.js';
import { COUNTRIES, CURRENCIES as OF_THE_WALLET, WU_PAYOUTS } from '../bank/abroad.ts';
import type { Call, Family, Page, Service } from '../bank/family.ts';
import { CODES, ok, Refusal, type Reply } from '../bank/reply.ts';
import type { Session } from '../bank/sessions.ts';
import type { Words } from '../bank/words.ts';

/** The back end of Vorel, the remittance service: its customers, passwords and codes are not the wallet's. */
type Factor = 'smsToken' | 'biometric' | undefined;
/**
 * A login goes from open to used. A password reset goes from open to confirmed to used, so the new
 * password is accepted only after the second factor.
 */
type Transaction = {
  username: string;
  purpose: 'login' | 'password';
  factor: Factor;
  state: 'open' | 'confirmed' | 'used';
};

/**
 * An undefined factor means that the password alone is enough.
 */
const FACTORS: Record<string, Factor> = { reem: undefined, sami: 'smsToken', huda: 'biometric' };
const FIRST_PASSWORD = 'Riyadh-24';
const SECRET = 'huda-secret';
const CODE = '1234';

/** An RSA key with exponent 5 and modulus 67591, which is enough for every character. The private exponent is 26829. */
const KEY = Buffer.from('[true, 5, 67591, ;, V1-]').toString('base64');

const WRONG_LOGIN = {
  en: 'The user name or password is not correct',
  ar: 'اسم المستخدم أو كلمة المرور غير صحيحة',
};
const EXPIRED = {
  en: 'This step has expired. Please start again',
  ar: 'انتهت صلاحية هذه الخطوة. يرجى البدء من جديد',
};
const DIFFERENT = { en: 'The passwords are not the same', ar: 'كلمتا المرور غير متطابقتين' };

/**
 * Holds only passwords that were changed; a user without an entry still has FIRST_PASSWORD.
 */
const passwords = new Map<string, string>();
/** One name for each device. */
const remembered = new Map<string, string>();
/**
 * Keyed weakly, so an entry does not keep its session alive.
 */
const devices = new WeakMap<Session, string>();
/**
 * Used transactions stay in the map, and their state is what turns a repeated step away.
 */
const transactions = new Map<string, Transaction>();

/** A name with a number is a user of its own, with the second factor of the name alone. */
const nameOf = (username: string): string => username.replace(/\d+$/, '');
/**
 * Looks for the key rather than the value, because reem is a user whose value is undefined.
 * Inherited names such as toString do not count.
 */
const isUser = (username: string): boolean => Object.hasOwn(FACTORS, nameOf(username));

/**
 * Undoes the encryption one character at a time. The text is base64 around V1- and numbers parted
 * by semicolons; 23519, for instance, gives 65, the letter A. Text of another form gives an empty
 * string instead of an error.
 */
function decipher(text: string): string {
  const [, numbers] = /^V1-([\d;]+)$/.exec(Buffer.from(text, 'base64').toString()) ?? [];
  // BigInt is needed because the power is far beyond what a number can hold exactly.
  const codes = numbers?.split(';').map((number) => Number(BigInt(number) ** 26829n % 67591n));
  return String.fromCharCode(...(codes ?? []));
}

/**
 * Returns an error with text in the caller's language, while a thrown Refusal carries only a code.
 */
const refuse = (code: string, words: Words, { language }: Call): Reply => ({
  status: { type: 'ERROR', code, desc: words[language] },
});

function begin(purpose: Transaction['purpose'], username: string, factor: Factor): Reply {
  const transactionId = randomUUID();
  transactions.set(transactionId, { username, purpose, factor, state: 'open' });
  const authentication = {
    transactionId,
    functionId: purpose,
    preferredAuthenticationMethod: factor,
    otherAuthenticationMethods: ['smsToken'],
    maskedMobileNumber: '05******48',
  };
  return ok({ secondLevelAuthenticationEnabled: true }, { authentication });
}

const settings = (username: string) => ({ personalSettings: { username, profileImage: null } });

/** Finds the transaction that a step belongs to; each step counts once. */
function inTransaction(
  purpose: Transaction['purpose'] | undefined,
  state: Transaction['state'],
  answer: (transaction: Transaction, call: Call) => Reply,
): Service['answer'] {
  return (call) => {
    // A missing id becomes the string 'undefined', which matches no transaction.
    const found = transactions.get(String(call.body['transactionId']));
    // Without a purpose, a step fits logins and password resets alike, as resending a code does.
    const fits = found?.state === state && (!purpose || found.purpose === purpose);
    return fits ? answer(found, call) : refuse('expired', EXPIRED, call);
  };
}

/**
 * Throws on failure and returns nothing on success. Callers move the state on only afterwards, so
 * a wrong answer leaves the transaction open for another try.
 */
function confirm(transaction: Transaction, { body: { type, info } }: Call): void {
  if (type !== transaction.factor) throw new Refusal(CODES.invalidData);
  if (type === 'biometric' && info !== SECRET) throw new Refusal('invalid_biometric');
  if (type === 'smsToken' && info !== CODE) throw new Refusal('invalid_otp');
}

const wayIn: Family = [
  {
    method: 'POST',
    path: 'vorel/login/prepare',
    needs: 'nobody',
    answer: ({ session, body }) => {
      const device = String(body['deviceId']);
      devices.set(session, device);
      return ok({ username: remembered.get(device), passwordEncryptionKey: KEY });
    },
  },
  {
    method: 'POST',
    path: 'vorel/login',
    needs: 'session',
    answer: (call) => {
      const { session, body } = call;
      const username = String(body['username']);
      const password = passwords.get(username) ?? FIRST_PASSWORD;
      // An unknown name and a wrong password get the same answer.
      if (!isUser(username) || decipher(String(body['password'])) !== password)
        return refuse('invalid_login', WRONG_LOGIN, call);
      const device = devices.get(session) ?? '';
      // Ticking the box replaces whichever name the device had. Leaving it empty forgets the name
      // only if it is this user's own. Both happen before any second factor.
      if (body['rememberMe']) remembered.set(device, username);
      else if (remembered.get(device) === username) remembered.delete(device);
      const factor = FACTORS[nameOf(username)];
      // sami and sami7 both go on to a code, whereas reem falls through and gets the settings at
      // once.
      if (factor) return begin('login', username, factor);
      return ok({ secondLevelAuthenticationEnabled: false, ...settings(username) });
    },
  },
  {
    method: 'POST',
    path: 'vorel/login/second-level-authentication',
    needs: 'session',
    answer: inTransaction('login', 'open', (transaction, call) => {
      confirm(transaction, call);
      transaction.state = 'used';
      return ok(settings(transaction.username));
    }),
  },
  {
    method: 'PUT',
    path: 'vorel/change-authentication-method',
    needs: 'session',
    answer: inTransaction('login', 'open', (transaction) => {
      // From here confirm expects the code, and a biometric answer to this transaction is refused.
      transaction.factor = 'smsToken';
      return ok();
    }),
  },
  {
    method: 'PUT',
    path: 'vorel/resend-otp',
    needs: 'session',
    answer: inTransaction(undefined, 'open', () => ok()),
  },
  {
    method: 'POST',
    path: 'vorel/users/forgot-password/prepare',
    needs: 'nobody',
    answer: (call) => {
      const username = String(call.body['username']);
      if (!isUser(username)) return refuse('invalid_login', WRONG_LOGIN, call);
      // A reset always asks for the code, even from a user whose login is biometric.
      return begin('password', username, 'smsToken');
    },
  },
  {
    method: 'POST',
    path: 'vorel/users/forgot-password/second-level-authentication',
    needs: 'session',
    answer: inTransaction('password', 'open', (transaction, call) => {
      confirm(transaction, call);
      transaction.state = 'confirmed';
      return ok();
    }),
  },
  {
    method: 'PUT',
    path: 'vorel/users/forgot-password/submit-new-password',
    needs: 'session',
    answer: inTransaction('password', 'confirmed', (transaction, call) => {
      const { newPassword, confirmedPassword } = call.body;
      // Two different entries leave the transaction confirmed, so the user can correct them
      // without a new code.
      if (!newPassword || newPassword !== confirmedPassword)
        return refuse('different', DIFFERENT, call);
      passwords.set(transaction.username, String(newPassword));
      transaction.state = 'used';
      return ok();
    }),
  },
];

/**
 * Adds the dollar to the wallet's currencies, or replaces its entry if there is one. Rates are
 * strings so that Big reads them exactly.
 */
const CURRENCIES: typeof OF_THE_WALLET = {
  ...OF_THE_WALLET,
  USD: { ar: 'دولار أمريكي', en: 'US dollar', rate: '0.2666' },
};
const CITIES = { CAI: { ar: 'القاهرة', en: 'Cairo' }, ALX: { ar: 'الإسكندرية', en: 'Alexandria' } };
const TYPES = { ...WU_PAYOUTS, WALLET: { ar: 'محفظة جوال', en: 'Mobile wallet' } };

/** How Vorel pays out in each country. */
const VOREL: Record<string, string[]> = {
  BD: ['000', 'WALLET'],
  EG: ['500'],
  IN: ['000', '500'],
  PK: ['000', '500', 'WALLET'],
};
/** How Western Union pays out in each country, by currency. */
const WU: Record<string, Record<string, string[]>> = {
  PH: { PHP: ['000', '500'], USD: ['000'] },
  YE: {},
};

/**
 * Builds a public list route: codesOf picks the codes from the path, and the table gives their
 * texts. Undefined is refused as invalid, while an empty array is a valid empty list, as for the
 * currencies of YE. Every code returned must have an entry in the table, or the lookup of its text
 * throws.
 */
function listOf(
  path: string,
  table: Record<string, Words>,
  codesOf: (params: Record<string, string>) => string[] | undefined,
): Service {
  return {
    method: 'GET',
    path: `vorel/${path}`,
    needs: 'nobody',
    answer: ({ params, language }) => {
      const codes = codesOf(params);
      if (!codes) throw new Refusal(CODES.invalidData);
      return ok(codes.map((code) => ({ code, desc: table[code][language] })));
    },
  };
}

const FEES = { fees: '15', vat: '2.25' };

const family: Family = [
  ...wayIn,
  listOf('beneficiaries/vorel/countries', COUNTRIES, () => Object.keys(VOREL)),
  listOf('beneficiaries/vorel/remittance-types/:country', TYPES, ({ country }) => VOREL[country]),
  listOf('beneficiaries/wu/countries', COUNTRIES, () => Object.keys(WU)),
  listOf('beneficiaries/wu/currencies/:country', CURRENCIES, ({ country }) =>
    Object.keys(WU[country] ?? {}),
  ),
  listOf(
    'beneficiaries/wu/remittance-types/:country/:currency',
    TYPES,
    ({ country, currency }) => WU[country]?.[currency],
  ),
  listOf('lov', CITIES, () => Object.keys(CITIES)),
  {
    method: 'POST',
    path: 'vorel/beneficiaries/:code/:channel/fees-details',
    needs: 'session',
    // For an amount of 100 in USD, the converted amount is 26.66, the fees with VAT are 15 + 2.25
    // = 17.25, and the total is 117.25. The fees are flat, whatever the amount or channel. The
    // body is spread first, so computed fields replace any of the same name that were sent.
    answer: ({ body }) => {
      const amount = new Big(Number(body['amount']));
      // An unknown currency falls back to an empty object, so its missing rate leads to the
      // refusal below.
      const { rate } = CURRENCIES[String(body['convertedAmountCurrency'])] ?? {};
      if (!rate) throw new Refusal(CODES.invalidData);
      const fees = new Big(FEES.fees).plus(FEES.vat);
      return ok({
        ...body,
        convertedAmount: amount.times(rate).round(2).toNumber(),
        sarExchangeRate: Number(rate),
        vatAmount: Number(FEES.vat),
        feesVatIncluded: fees.toNumber(),
        totalPaymentAmount: amount.plus(fees).toNumber(),
      });
    },
  },
];

/** Where new customers of Vorel register. */
export const pages: Page[] = [
  {
    method: 'GET',
    path: '/gateway/VorelWeb/public/home.jsf',
    answer: (_request, reply) =>
      reply
        .type('text/html; charset=utf-8')
        .send('<!doctype html><title>Vorel</title><h1>Vorel</h1>'),
  },
];

export default family;
