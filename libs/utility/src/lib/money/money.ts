import Big from 'big.js';

export type Amount = string | number | Big;

/** An amount as typed or received; nothing when it is none. */
export function readAmount(amount: Amount | null | undefined): Big | undefined {
  if (amount === '' || amount === null || amount === undefined) return undefined;
  try {
    return new Big(typeof amount === 'string' ? amount.trim().replaceAll(',', '') : amount);
  } catch {
    return undefined;
  }
}

/** The exact sum; entries that are no amount count as 0. */
export function sum(amounts: (Amount | null | undefined)[]): Big {
  return amounts.reduce<Big>((total, amount) => total.plus(readAmount(amount) ?? 0), new Big(0));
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
