import Big from 'big.js';
import { toEnglishDigitsOnly } from '../digits';

export type Amount = string | number | Big;

/** Commas stand between groups of three only: 1,5 may be 1.5, so it is no amount. */
const WRITTEN = /^-?([0-9]+|[1-9][0-9]{0,2}(,[0-9]{3})+)?([.][0-9]*)?$/;

/** An amount as typed or received, also in Arabic digits and signs; nothing when it is none. */
export function readAmount(amount: Amount | null | undefined): Big | undefined {
  if (amount === null || amount === undefined) return undefined;
  try {
    return new Big(typeof amount === 'string' ? digitsOf(amount) : amount);
  } catch {
    return undefined;
  }
}

function digitsOf(text: string): string {
  const latin = toEnglishDigitsOnly(text.trim()).replaceAll('٬', ',').replace('٫', '.');
  return WRITTEN.test(latin) ? latin.replaceAll(',', '') : '';
}

/** The exact sum; entries that are no amount count as 0. */
export function sum(amounts: (Amount | null | undefined)[]): Big {
  return amounts.reduce<Big>((total, amount) => total.plus(readAmount(amount) ?? 0), new Big(0));
}

/** Exact; 0 when one of them is no amount. */
export function product(amount: Amount | null | undefined, factor: Amount): Big {
  return (readAmount(amount) ?? new Big(0)).times(readAmount(factor) ?? 0);
}

/** The part of each of several persons, to two decimals and half up: 2.01 for two gives 1.01. */
export function share(amount: Amount | null | undefined, persons: number): Big {
  return (readAmount(amount) ?? new Big(0)).div(Math.max(persons, 1)).round(2);
}

export function exceeds(amount: Amount, limit: Amount): boolean {
  const [left, right] = [readAmount(amount), readAmount(limit)];
  return !!left && !!right && left.gt(right);
}

/** Two decimals and thousands separators, always in Latin digits; an empty text for what is no amount. */
export function formatAmount(amount: Amount | null | undefined): string {
  return withSeparators(readAmount(amount)?.toFixed(2));
}

/** As many decimals as the amount has, three at most: 1,234.5 */
export function formatShort(amount: Amount | null | undefined): string {
  return withSeparators(readAmount(amount)?.round(3).toFixed());
}

function withSeparators(digits = ''): string {
  const [whole, ...decimals] = digits.split('.');
  return [whole.replace(/\B(?=(\d{3})+$)/g, ','), ...decimals].join('.');
}
