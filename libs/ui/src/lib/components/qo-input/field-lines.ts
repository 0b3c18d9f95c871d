import { REQUIRED } from '../../kit-texts';
import { Lengths } from './field-rules';

type Field = Lengths & { label: string };
type Lines = Record<string, (field: Field) => string>;

/** What a field says about a wrong entry, by the name of the broken rule. */
export const LINES: { en: Lines; ar: Lines } = {
  en: {
    required: ({ label }) => REQUIRED.en(label),
    pleaseEnter: ({ label }) => `${label} is required`,
    length: ({ label, minLength, maxLength }) =>
      minLength === maxLength
        ? `${label} must be ${minLength} characters long`
        : `${label} must be ${minLength} to ${maxLength} characters long`,
    ALPHANUMERIC: ({ label }) => `${label}: English letters and numbers only`,
    EMAIL: ({ label }) => `${label} is not correct`,
    alphaNoDigits: ({ label }) => `${label}: English letters only`,
    number: ({ label }) => `${label}: numbers only`,
    noSpecialCharcters: ({ label }) => `Special characters are not allowed in ${label}`,
    MOBILE: () => 'Please enter a valid mobile number',
    USERID: () => 'Please enter a valid ID or Iqama number',
    VAT: () => 'Please enter a valid VAT number',
    AMOUNT: () => 'Please enter a valid amount',
    IBAN: () => 'Please enter a valid IBAN',
    AlphaArEn: () => 'Please enter English or Arabic letters only',
    'AlphaArEn#': () => 'Please enter English or Arabic letters or numbers only',
    numberLength: ({ label, numberLength }) => `${label} must have ${numberLength ?? ''} digits`,
    ADDRESS: () => 'Please enter English letters or numbers only',
    englishLetters: () => 'Please enter English letters only',
    engLettersAndNumers: ({ label }) =>
      `Please write ${label} in English, without special characters`,
  },
  ar: {
    required: ({ label }) => REQUIRED.ar(label),
    pleaseEnter: ({ label }) => `الرجاء إدخال ${label}`,
    length: ({ label, minLength, maxLength }) =>
      minLength === maxLength
        ? `عدد خانات ${label}: ${minLength}`
        : `يجب أن يتراوح طول ${label} بين ${minLength} و${maxLength}`,
    ALPHANUMERIC: ({ label }) => `${label}: أحرف إنجليزية وأرقام فقط`,
    EMAIL: ({ label }) => `صيغة ${label} غير صحيحة`,
    alphaNoDigits: ({ label }) => `${label}: أحرف إنجليزية فقط`,
    number: ({ label }) => `${label}: أرقام فقط`,
    noSpecialCharcters: ({ label }) => `غير مسموح بكتابة الرموز الخاصة في ${label}`,
    MOBILE: () => 'الرجاء إدخال رقم جوال صحيح',
    USERID: () => 'الرجاء إدخال رقم هوية أو إقامة صحيح',
    VAT: () => 'الرجاء إدخال رقم ضريبي صحيح',
    AMOUNT: () => 'الرجاء إدخال مبلغ صحيح',
    IBAN: () => 'الرجاء إدخال رقم آيبان صحيح',
    AlphaArEn: () => 'الرجاء إدخال أحرف عربية أو إنجليزية فقط',
    'AlphaArEn#': () => 'الرجاء إدخال أحرف عربية أو إنجليزية أو أرقام فقط',
    numberLength: ({ label, numberLength }) => `عدد خانات ${label}: ${numberLength ?? ''}`,
    ADDRESS: () => 'الرجاء إدخال أحرف إنجليزية أو أرقام فقط',
    englishLetters: () => 'الرجاء إدخال أحرف إنجليزية فقط',
    engLettersAndNumers: ({ label }) => `الرجاء كتابة ${label} باللغة الإنجليزية دون رموز خاصة`,
  },
};

/** Only a wallet field shows these. */
export const WALLET_LINES = new Set(['MOBILE', 'USERID', 'VAT', 'IBAN', 'AlphaArEn', 'AlphaArEn#']);
