/*
 * Supplies the countries, currencies and payout kinds for sending money abroad, and builds the
 * beneficiaries that a customer starts with. `peopleAbroad` gives each of its two groups a `kind`
 * and a `beneficiaryType` and passes each entry through `personOf`, which adds a reference and the
 * answers that `sampleAnswers` finds for that country and payout. Each call makes new objects and
 * new references, so changing one result leaves the others alone.
 */
import { sampleAnswers, type About } from './beneficiary-questions.ts';
import { newReference } from './ledger.ts';
import type { Words } from './words.ts';

/**
 * The keys are what a beneficiary carries as `countryCode`. Yemen has no currency of its own in
 * `CURRENCIES`: the sample there receives SAR, at the rate 1.
 */
export const COUNTRIES: Record<string, Words> = {
  BD: { ar: 'بنغلاديش', en: 'Bangladesh' },
  EG: { ar: 'مصر', en: 'Egypt' },
  IN: { ar: 'الهند', en: 'India' },
  PH: { ar: 'الفلبين', en: 'Philippines' },
  PK: { ar: 'باكستان', en: 'Pakistan' },
  YE: { ar: 'اليمن', en: 'Yemen' },
  ZA: { ar: 'جنوب أفريقيا', en: 'South Africa' },
};

/** With what a riyal buys. */
export const CURRENCIES: Record<string, Words & { rate: string }> = {
  BDT: { ar: 'تاكا بنغلاديشي', en: 'Bangladeshi taka', rate: '32.4' },
  EGP: { ar: 'جنيه مصري', en: 'Egyptian pound', rate: '12.75' },
  INR: { ar: 'روبية هندية', en: 'Indian rupee', rate: '26.5' },
  PHP: { ar: 'بيزو فلبيني', en: 'Philippine peso', rate: '15.2' },
  PKR: { ar: 'روبية باكستانية', en: 'Pakistani rupee', rate: '74.3' },
  SAR: { ar: 'ريال سعودي', en: 'Saudi riyal', rate: '1' },
  ZAR: { ar: 'راند جنوب أفريقي', en: 'South African rand', rate: '4.8' },
};

/** How Western Union pays out: only "500" goes to a bank. */
export const WU_PAYOUTS: Record<string, Words> = {
  '000': { ar: 'استلام نقدي', en: 'Cash pick-up' },
  '500': { ar: 'إيداع في حساب', en: 'Deposit to account' },
};

/**
 * Makes `questionsAbout` ask for the name in parts.
 */
const WU = { beneficiaryType: 'westernUnion' };
/**
 * Any type but "westernUnion" is asked for one full name, so the direct samples get BENEF.NAME.
 */
const DIRECT = { beneficiaryType: 'quorvinExpress' };

/** Who is saved abroad from the start: of every status, and for every way of paying out. */
export const peopleAbroad = () => [
  ...[
    {
      nickname: 'Amina',
      fullName: 'Amina Rahman',
      countryCode: 'IN',
      currency: 'INR',
      remittanceType: '500',
      beneficiaryBankDetail: { bankCode: 'IN01', bankName: 'Ganges Bank' },
    },
    {
      nickname: 'Thabo',
      fullName: 'Thabo Nkosi',
      countryCode: 'ZA',
      currency: 'ZAR',
      remittanceType: '000',
    },
    {
      nickname: 'والدي',
      fullName: 'Saleh Alhamdani',
      countryCode: 'YE',
      currency: 'SAR',
      remittanceType: '000',
    },
    {
      nickname: 'Grace',
      fullName: 'Grace Santos',
      countryCode: 'PH',
      currency: 'PHP',
      remittanceType: '000',
      beneficiaryStatus: 'newBeneficiary',
    },
    {
      nickname: 'Mona',
      fullName: 'Mona Farouk',
      countryCode: 'EG',
      currency: 'EGP',
      remittanceType: '000',
      beneficiaryStatus: 'inactive',
      unknown: 'BEN.MOBILE',
    },
  ].map((person) => personOf('wu', { ...WU, ...person })),
  ...[
    {
      nickname: 'Rafiq',
      fullName: 'Rafiq Islam',
      countryCode: 'BD',
      currency: 'BDT',
      remittanceType: 'CASH',
    },
    {
      nickname: 'Priya',
      fullName: 'Priya Sharma',
      countryCode: 'IN',
      currency: 'INR',
      remittanceType: 'TO ACCOUNT',
      bankName: 'Ganges Bank',
    },
    {
      nickname: 'Imran',
      fullName: 'Imran Khan',
      countryCode: 'PK',
      currency: 'PKR',
      remittanceType: 'TO THIRD PARTY BANK',
      beneficiaryBankDetail: { bankCode: 'PK02', bankName: 'Indus Bank' },
    },
  ].map((person) => personOf('quorvin-express', { ...DIRECT, ...person })),
];

/** `unknown` names the answer that the bank lacks. */
type Person = About & { nickname: string; fullName: string; unknown?: string };

/**
 * "active" stands before `...person`, so an entry with its own status keeps it, such as
 * "newBeneficiary". `unknown` is taken out first and is not saved; it removes one answer. With
 * "BEN.MOBILE" the mobile number is missing from `dynamicFields`, and because that question is
 * required, `lacksAnswer` is true for these answers. Without `unknown` nothing is filtered out.
 */
const personOf = <K extends string>(kind: K, { unknown, ...person }: Person) => ({
  kind,
  saved: {
    beneficiaryCode: newReference(),
    beneficiaryStatus: 'active',
    ...person,
    dynamicFields: sampleAnswers(person).filter(({ index }) => index !== unknown),
  },
});
