import { PATTERN, readAmount, toEnglishDigitsOnly } from '@quorvin-mobile/utility';
import { REGEX } from './regex.const';

export type Lengths = { minLength: number; maxLength: number; numberLength?: number };

/** Digits with at most two decimals. The point may still wait for them. */
const AMOUNT = /^[0-9]+([.][0-9]{0,2})?$/;

type Test = (text: string, lengths: Lengths) => boolean;

const RULES = {
  ALPHANUMERIC: /^[A-Za-z0-9_ ]+$/,
  alphaNoDigits: /^[A-Za-z\s]*$/,
  number: /^[0-9]+$/,
  AlphaArEn: PATTERN.LETTERS,
  'AlphaArEn#': PATTERN.LETTERS_DIGITS,
  EMAIL: new RegExp(REGEX.js.email),
  MOBILE: PATTERN.MOBILE,
  IBAN: PATTERN.IBAN,
  VAT: PATTERN.VAT,
  AMOUNT: (text) => !text || amountOf(text) !== '',
  USERID: PATTERN.POI,
  numberLength: (text, { numberLength }) => text.length === numberLength,
  NumberCouldRangeBetween: fits,
  ADDRESS: PATTERN.ENGLISH,
  noSpecialCharcters: PATTERN.PLAIN,
  englishLetters: /^[A-Za-z ]+$/,
  engLettersAndNumers: PATTERN.ENGLISH,
} satisfies Record<string, RegExp | Test>;

/** What a text field takes; the rules above say it exactly. */
export type FieldStyle = keyof typeof RULES;

/** A field whose name speaks of an address takes the address rule before these. */
const AFTER_ADDRESS = new Set(['noSpecialCharcters', 'englishLetters', 'engLettersAndNumers']);

/** These take Arabic digits as if they were typed in Latin ones; free text and passwords stay as typed. */
const LATIN_DIGITS = new Set([
  'AMOUNT',
  'IBAN',
  'MOBILE',
  'NumberCouldRangeBetween',
  'USERID',
  'VAT',
  'engLettersAndNumers',
  'number',
  'numberLength',
]);

/** Screens are told whether such a field holds what it asks for. */
export const REPORTED = new Set(['MOBILE', 'IBAN', 'VAT', 'USERID']);

/** The back end describes fields in words of its own; a field with none of ours takes any text. */
export function styleNamed(name: string): FieldStyle | '' {
  return name in RULES ? (name as FieldStyle) : '';
}

export function ruleOf(style: string, name: string): string {
  const isOwn = style in RULES && !AFTER_ADDRESS.has(style);
  return name.includes('ADDRESS') && !isOwn ? 'ADDRESS' : style;
}

export function passes(rule: string, text: string, lengths: Lengths): boolean {
  const test = (RULES as Record<string, RegExp | Test>)[rule];
  if (typeof test === 'function') return test(text, lengths);
  return !text || !test || test.test(text);
}

export function fits({ length }: string, { minLength, maxLength }: Lengths): boolean {
  return length >= minLength && length <= maxLength;
}

/** What the entry shows for what was typed or pasted. */
export function readTyped(text: string, style: string, isNumber: boolean): string {
  if (!isNumber && !LATIN_DIGITS.has(style)) return text;
  // What is copied from an Arabic page carries invisible marks of direction.
  const latin = toEnglishDigitsOnly(text).replace(/\p{Cf}/gu, '');
  if (style === 'engLettersAndNumers') return latin;
  // Mobile numbers and IBANs are printed in groups.
  if (style !== 'AMOUNT') return latin.replace(/\s/g, '');
  // 12,5 is 12.5, but the comma of 1,000 is no decimal one.
  const pointed = latin.trim().replace(/[,،٫]/, '.');
  return AMOUNT.test(pointed) ? pointed : latin;
}

/** The amount that a text shows, or nothing: also when a number could not hold all of its digits. */
export function amountOf(text: string): number | '' {
  const amount = Number(text);
  return AMOUNT.test(text) && readAmount(text)?.eq(readAmount(amount) ?? 0) ? amount : '';
}
