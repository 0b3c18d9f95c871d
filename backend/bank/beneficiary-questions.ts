/*
 * Works out which questions a beneficiary abroad calls for. `questionsAbout` picks them by
 * beneficiary type, country and payout; `describeForm`, `lacksAnswer` and `sampleAnswers` all
 * start from its list, so a changed question or condition reaches the form, the check and the
 * samples together. An answer belongs to its question through `index` alone.
 */
import { listed, type Language, type Words } from './words.ts';

type Choice = Words & { code: string };

/** One thing that the bank wants to know, with the member names of the wire. */
type Question = Words & {
  index: string;
  type: string;
  /**
   * Left out means optional, as for BEN.EMAIL.
   */
  required?: boolean;
  minWidth?: number;
  maxWidth?: number;
  lovList?: Choice[];
  /** In `lovList`, by country. */
  byCountry?: Record<string, Choice[]>;
};

/**
 * What the choice of questions depends on. With nothing filled in, the full name and the account
 * number are asked for, and the region is not.
 */
export type About = {
  beneficiaryType?: unknown;
  countryCode?: string;
  remittanceType?: string;
};

/**
 * Spread first in each name question, so that what follows can override it: the second name turns
 * `required` off, and `FULL_NAME` sets widths of its own.
 */
const NAME = { type: 'alphaNoDigits', required: true, minWidth: 2, maxWidth: 35 };

const WU_NAMES: Question[] = [
  { ...NAME, index: 'BEN.FRST.NAME', ar: 'الاسم الأول', en: 'First name' },
  { ...NAME, required: false, index: 'BEN.SCND.NAME', ar: 'الاسم الثاني', en: 'Second name' },
  { ...NAME, index: 'BEN.LAST.NAME', ar: 'اسم العائلة', en: 'Last name' },
];

const FULL_NAME: Question = {
  ...NAME,
  index: 'BENEF.NAME',
  ar: 'الاسم الكامل',
  en: 'Full name',
  minWidth: 5,
  maxWidth: 60,
};

const ACCOUNT: Question = {
  index: 'BENEF.ACC.NO',
  type: 'text',
  required: true,
  minWidth: 6,
  maxWidth: 34,
  ar: 'رقم الحساب',
  en: 'Account number',
};

const OTHERS: Question[] = [
  {
    index: 'BEN.RELATION',
    type: 'listOfValueWithOtherOption',
    required: true,
    minWidth: 3,
    maxWidth: 20,
    ar: 'صلة القرابة',
    en: 'Relationship',
    lovList: [
      { code: '01', ar: 'أحد الوالدين', en: 'Parent' },
      { code: '02', ar: 'الزوج أو الزوجة', en: 'Husband or wife' },
      { code: '03', ar: 'أخ أو أخت', en: 'Brother or sister' },
    ],
  },
  {
    index: 'BEN.REGION',
    type: 'listOfValue',
    required: true,
    ar: 'المنطقة',
    en: 'Region',
    byCountry: {
      IN: [
        { code: '1', ar: 'كيرلا', en: 'Kerala' },
        { code: '2', ar: 'البنجاب', en: 'Punjab' },
      ],
      PK: [
        { code: '2', ar: 'البنجاب', en: 'Punjab' },
        { code: '3', ar: 'السند', en: 'Sindh' },
      ],
    },
  },
  {
    index: 'BEN.ADDRESS',
    type: 'text',
    required: true,
    maxWidth: 60,
    ar: 'العنوان',
    en: 'Address',
  },
  {
    index: 'BEN.BIRTH.DATE',
    type: 'date',
    required: true,
    ar: 'تاريخ الميلاد',
    en: 'Date of birth',
  },
  {
    index: 'BEN.MOBILE',
    type: 'number',
    required: true,
    minWidth: 8,
    maxWidth: 15,
    ar: 'رقم الجوال',
    en: 'Mobile number',
  },
  { index: 'BEN.EMAIL', type: 'text', ar: 'البريد الإلكتروني', en: 'Email' },
];

/**
 * The order here is the order of the form. An unknown payout type counts as not in cash and brings
 * in the account number. A question with `byCountry` is left out where the country has no list:
 * the region is asked for IN and PK, not for ZA.
 */
function questionsAbout({ beneficiaryType, countryCode = '', remittanceType }: About): Question[] {
  const isWu = beneficiaryType === 'westernUnion';
  const isPaidInCash = ['000', 'CASH'].includes(remittanceType ?? '');
  return [
    ...(isWu ? WU_NAMES : [FULL_NAME]),
    ...(isPaidInCash ? [] : [ACCOUNT]),
    ...OTHERS.filter(({ byCountry }) => !byCountry || countryCode in byCountry),
  ];
}

/** As the form is described on the wire. */
export const describeForm = (about: About, language: Language) =>
  questionsAbout(about).map(({ ar, en, byCountry, lovList, ...question }) => {
    // The country's own list wins over the general one. For PK the region offers the codes 2 and
    // 3; a question with neither list keeps `lovList` undefined.
    const choices = byCountry?.[about.countryCode ?? ''] ?? lovList;
    const label = { ar, en }[language];
    return { ...question, label, lovList: choices && listed(choices, language) };
  });

export type Answer = { index: string; value: string };

/**
 * Looks for presence alone: an answer with an empty value counts as missing, and optional
 * questions are passed over. Without any answers the result is true, since every form has required
 * questions.
 */
export const lacksAnswer = (about: About, answers: Answer[] = []): boolean =>
  questionsAbout(about).some(
    ({ index, required }) =>
      required && !answers.some((answer) => answer.index === index && answer.value),
  );

/** What the bank knows about the beneficiaries that a customer has from the start. */
export function sampleAnswers(about: About & { fullName: string }): Answer[] {
  // Two words are expected; a third would be lost from BEN.LAST.NAME, though BENEF.NAME keeps the
  // whole.
  const [first, last] = about.fullName.split(' ');
  // One set of values serves every sample. Region "2" is in the lists of both IN and PK, so it
  // fits either.
  const known: Record<string, string> = {
    'BEN.FRST.NAME': first,
    'BEN.LAST.NAME': last,
    'BENEF.NAME': about.fullName,
    'BENEF.ACC.NO': '7700451203',
    'BEN.RELATION': '03',
    'BEN.REGION': '2',
    'BEN.ADDRESS': '12 Station Road',
    'BEN.BIRTH.DATE': '1988-04-17',
    'BEN.MOBILE': '9188450021',
  };
  // Questions without a known value, such as the second name and the email, get no entry at all. A
  // Western Union sample in IN paid to an account ends with eight answers; one in ZA paid in cash
  // has six, without account and region.
  return questionsAbout(about)
    .filter(({ index }) => known[index])
    .map(({ index }) => ({ index, value: known[index] }));
}
