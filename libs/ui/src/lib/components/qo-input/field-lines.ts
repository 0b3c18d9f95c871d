import { Lengths } from './field-rules';

type Field = Lengths & { label: string; feminine: boolean };
type Lines = Record<string, (field: Field) => string>;

/** What a field says about a wrong entry, by the name of the broken rule. */
export const LINES: { en: Lines; ar: Lines } = {
  en: {
    required: ({ label }) => `${label} field is required`,
    pleaseEnter: ({ label }) => `Please enter ${label}`,
    length: ({ label, minLength, maxLength }) =>
      `${label} minimum length is ${minLength} and maximum length is ${maxLength}`,
    ALPHANUMERIC: ({ label }) => `${label} field is only english letters or numbers or both`,
    EMAIL: ({ label }) => `${label} is not correct`,
    alphaNoDigits: ({ label }) => `${label} Special characters and numbers are not allowed`,
    number: ({ label }) => `${label} is numbers only`,
    noSpecialCharcters: ({ label }) =>
      `typing special characters are not allowed in ${label} field`,
    MOBILE: () => 'Please enter a valid Mobile Number',
    USERID: () => 'Please enter a valid ID Number',
    VAT: () => 'Please enter a valid VAT Number',
    AMOUNT: () => 'Please enter a valid amount',
    IBAN: () => 'Please enter a valid IBAN number',
    AlphaArEn: () => 'Please enter English or Arabic letters only',
    'AlphaArEn#': () => 'Please enter English or Arabic letters or numbers only',
    numberLength: ({ label, numberLength }) => `${label} length is ${numberLength ?? ''}`,
    ADDRESS: () => 'Please enter English letters or numbers only',
    englishLetters: () => 'Please enter English letters only',
    engLettersAndNumers: ({ label }) =>
      `Sorry! Please make sure ${label} is written in English and avoid typing any special characters`,
  },
  ar: {
    required: ({ label, feminine }) => `${label} ${feminine ? 'مطلوبة' : 'مطلوب'}`,
    pleaseEnter: ({ label }) => `الرجاء ادخال ${label}`,
    length: ({ label, minLength, maxLength }) =>
      `${label} على الاقل ${minLength} وعلى الاكثر ${maxLength}`,
    ALPHANUMERIC: ({ label }) => `${label} احرف انجليزية او ارقام او كلاهما`,
    EMAIL: ({ label }) => `صيغة ${label} غير صحيحة`,
    alphaNoDigits: ({ label }) => `${label} الارقام والرموز الخاصة غير مقبولة`,
    number: ({ label }) => `${label} ارقام فقط`,
    noSpecialCharcters: ({ label }) => `غير مسموح بكتابة الرموز الخاصة في ${label}`,
    MOBILE: () => 'الرجاء إدخال رقم جوال صحيح',
    USERID: () => 'الرجاء إدخال رقم هوية/إقامة صحيح',
    VAT: () => 'الرجاء إدخال رقم ضريبة صحيح',
    AMOUNT: () => 'الرجاء إدخال مبلغ صحيح',
    IBAN: () => 'الرجاء ادخال رقم آيبان صحيح',
    AlphaArEn: () => 'الرجاء إدخال احرف عربية او إنجليزية فقط',
    'AlphaArEn#': () => 'الرجاء إدخال احرف عربية او إنجليزية او ارقام فقط',
    numberLength: ({ label, numberLength }) => `${label} يتكون من ${numberLength ?? ''} ارقام`,
    ADDRESS: () => 'الرجاء إدخال احرف إنجليزية او ارقام فقط',
    englishLetters: () => 'الرجاء إدخال احرف إنجليزية فقط',
    engLettersAndNumers: ({ label }) =>
      `عذرا ! يرجى التأكد من كتابة ${label} باللغة الإنجليزية مع تجنب كتابة رموز`,
  },
};

/** Only a wallet field shows these. */
export const WALLET_LINES = new Set(['MOBILE', 'USERID', 'VAT', 'IBAN', 'AlphaArEn', 'AlphaArEn#']);
