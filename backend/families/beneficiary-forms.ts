/*
 * Offers the choices for a beneficiary abroad and saves the result. For `wu` the country leads to
 * currencies, remittance types and banks; for `quorvin-express` the kind of payout leads to
 * countries, then banks, then the currencies of the correspondent bank. The choices come from
 * constant tables keyed by code, and a code without an entry gives an empty list. Both POST paths
 * end in `add`, which checks the answers and stores the beneficiary through `addBeneficiary`.
 */
import { COUNTRIES, CURRENCIES, WU_PAYOUTS } from '../bank/abroad.ts';
import {
  describeForm,
  lacksAnswer,
  type About,
  type Answer,
} from '../bank/beneficiary-questions.ts';
import type { Call, Family } from '../bank/family.ts';
import { CODES, ok, Refusal } from '../bank/reply.ts';
import type { Language, Words } from '../bank/words.ts';
import { addBeneficiary } from './beneficiaries.ts';

type Bank = Words & { code: string };
/** Of the direct network: how the bank pays out, and through which other one. */
type DirectBank = Bank & { actualRemittanceType: string; correspondantBank: string };

const METADATA = 'transfer-management/v1/beneficiaries';
const WU = `${METADATA}/wu/countries/:country`;
const DIRECT = `${METADATA}/quorvin-express`;
/**
 * The same base as `PATH` in `beneficiaries.ts`, whose paths change and delete what is saved here.
 */
const SAVED = 'transfer-management/v1/quorvin-pay/beneficiaries';

/**
 * This bank and the next two are constants because the lists of both networks share them and `add`
 * looks up their names.
 */
const GANGES = { code: 'IN01', ar: 'بنك الغانج', en: 'Ganges Bank' };
const DECCAN = { code: 'IN02', ar: 'بنك الدكن', en: 'Deccan Bank' };
const INDUS = { code: 'PK02', ar: 'بنك السند', en: 'Indus Bank' };

/**
 * Each currency here and in `PAID_BY` needs an entry in `CURRENCIES`, or `choose` throws when it
 * reads the words.
 */
const PAID_IN: Record<string, string[]> = {
  BD: ['BDT'],
  EG: ['EGP'],
  IN: ['INR'],
  PH: ['PHP'],
  PK: ['PKR'],
  YE: ['SAR'],
  ZA: ['ZAR'],
};
/** Elsewhere the code of a bank is typed. Egypt's list can't be had. */
const WU_BANKS: Record<string, Bank[]> = { IN: [GANGES, DECCAN], PK: [INDUS] };

/** By the kind of payout, then by country. */
const DIRECT_BANKS: Record<string, Words & { countries: Record<string, DirectBank[]> }> = {
  CASH: {
    ar: 'نقداً',
    en: 'Cash',
    countries: {
      BD: [direct({ code: 'BD01', ar: 'بنك بادما', en: 'Padma Bank' }, 'CASH', 'PDM')],
      PH: [direct({ code: 'PH01', ar: 'بنك لوزون', en: 'Luzon Bank' }, 'CASH', 'LZN')],
    },
  },
  'TO ACCOUNT': {
    ar: 'حساب بنكي',
    en: 'Bank account',
    countries: {
      IN: [direct(GANGES, 'TO ACCOUNT', 'GNG'), direct(DECCAN, 'TO THIRD PARTY BANK', 'GNG')],
      PK: [direct(INDUS, 'TO THIRD PARTY BANK', 'IND')],
    },
  },
};
/**
 * Keyed by the `correspondantBank` of a direct bank: Deccan Bank is paid through `GNG`, so its
 * currency is INR.
 */
const PAID_BY: Record<string, string[]> = {
  GNG: ['INR'],
  IND: ['PKR'],
  LZN: ['PHP'],
  PDM: ['BDT'],
};

const family: Family = [
  {
    method: 'GET',
    path: `${METADATA}/wu/metadata`,
    answer: ({ language }) =>
      ok({ westernUnionCountryList: choose(COUNTRIES, Object.keys(COUNTRIES), language) }),
  },
  {
    method: 'GET',
    path: `${WU}/currencies`,
    answer: ({ params, language }) =>
      ok({ currencies: choose(CURRENCIES, PAID_IN[params['country']], language) }),
  },
  {
    method: 'GET',
    path: `${WU}/currencies/:currency/remittanceTypes`,
    answer: ({ language }) =>
      ok({ remittanceTypes: choose(WU_PAYOUTS, Object.keys(WU_PAYOUTS), language) }),
  },
  {
    method: 'GET',
    path: `${WU}/currencies/:currency/banks`,
    answer: ({ params, language }) => {
      // A refusal differs from an empty list, which is what a country such as BD gets.
      if (params['country'] === 'EG') throw new Refusal(CODES.general);
      return ok({ banks: listBanks(WU_BANKS[params['country']], language) });
    },
  },
  {
    method: 'GET',
    path: `${DIRECT}/metadata`,
    answer: ({ language }) =>
      ok({
        quorvinExpressTypeList: choose(DIRECT_BANKS, Object.keys(DIRECT_BANKS), language),
      }),
  },
  {
    method: 'GET',
    path: `${DIRECT}/quorvin-express-types/:type/countries`,
    answer: ({ params, language }) => {
      // An unknown type has no entry; the two fallbacks turn that into an empty list instead of an
      // error while destructuring.
      const { countries = {} } = DIRECT_BANKS[params['type']] ?? {};
      return ok({ countries: choose(COUNTRIES, Object.keys(countries), language) });
    },
  },
  {
    method: 'GET',
    path: `${DIRECT}/quorvin-express-types/:type/countries/:country/banks`,
    answer: ({ params, language }) =>
      ok({
        banks: listBanks(DIRECT_BANKS[params['type']]?.countries[params['country']], language),
      }),
  },
  {
    method: 'GET',
    path: `${DIRECT}/remittance-types/:type/correpondant-banks/:bank/currencies`,
    answer: ({ params, language }) =>
      ok({ currencies: choose(CURRENCIES, PAID_BY[params['bank']], language) }),
  },
  {
    method: 'GET',
    path: `${METADATA}/dynamic-fields`,
    answer: ({ query, language }) => {
      const about = {
        beneficiaryType: query['beneficiary-type'],
        countryCode: query['country-code'],
        remittanceType: query['remittance-type'],
      };
      return ok({ dynamicFields: describeForm(about, language) });
    },
  },
  {
    method: 'POST',
    path: `${SAVED}/wu`,
    answer: (call) => {
      const { dynamicFields = [] } = call.body as { dynamicFields?: Answer[] };
      // The order of this array sets the order of the names, and `filter` drops missing ones so
      // that no double space appears. With no name at all the text is empty, and `add` refuses it.
      const fullName = ['BEN.FRST.NAME', 'BEN.SCND.NAME', 'BEN.LAST.NAME']
        .map((name) => dynamicFields.find(({ index }) => index === name)?.value)
        .filter(Boolean)
        .join(' ');
      return add(call, 'wu', { fullName });
    },
  },
  {
    method: 'POST',
    path: `${SAVED}/quorvin-express`,
    answer: (call) => add(call, 'quorvin-express', { beneficiaryType: 'quorvinExpress' }),
  },
];

/** Refuses whoever lacks a name, an answer, or the bank where the money is paid out. */
function add({ customer, body }: Call, kind: 'wu' | 'quorvin-express', more: object) {
  // `more` is spread last and wins over the body: the joined name for `wu`, the beneficiary type
  // for `quorvin-express`. `lacksAnswer` judges this merged object.
  const told = { ...body, ...more } as About & {
    nickname: string;
    fullName: string;
    beneficiaryBankDetail?: { bankCode: string };
    dynamicFields?: Answer[];
  };
  const { beneficiaryBankDetail: bank, dynamicFields, fullName, nickname, remittanceType } = told;
  // Without a remittance type the bank is required too; only `000` does without.
  const needsBank = remittanceType !== '000';
  if (!nickname || !fullName || (needsBank && !bank?.bankCode) || lacksAnswer(told, dynamicFields))
    throw new Refusal(CODES.invalidData);
  // A known code gets its English name, so `IN01` is saved as Ganges Bank. A typed code that
  // matches none of the three serves as its own name.
  const bankName = [GANGES, DECCAN, INDUS].find(({ code }) => code === bank?.bankCode)?.en;
  // Stays undefined when no bank was sent, and the spread below then adds nothing.
  const paidAt = bank && { ...bank, bankName: bankName ?? bank.bankCode };
  const { beneficiaryCode } = addBeneficiary(customer, kind, {
    ...told,
    ...(paidAt && { beneficiaryBankDetail: paidAt }),
  });
  return ok({ beneficiaryCode });
}

/**
 * Has to remain a function declaration: `DIRECT_BANKS` calls it while the module loads, before
 * this line is reached, and a `const` would not be initialised yet.
 */
function direct(bank: Bank, actualRemittanceType: string, correspondantBank: string): DirectBank {
  return { ...bank, actualRemittanceType, correspondantBank };
}

/**
 * Keeps the order of `codes`. The default covers a lookup that found nothing.
 */
const choose = (words: Record<string, Words>, codes: string[] = [], language: Language) =>
  codes.map((code) => ({ code, desc: words[code][language] }));

/**
 * Takes both languages out, puts one back as `desc` and keeps the other members. Deccan Bank in
 * the direct list thus still carries `actualRemittanceType` and `correspondantBank`, which lead to
 * the next request.
 */
const listBanks = (banks: Bank[] = [], language: Language) =>
  banks.map(({ ar, en, ...bank }) => ({ ...bank, desc: { ar, en }[language] }));

export default family;
