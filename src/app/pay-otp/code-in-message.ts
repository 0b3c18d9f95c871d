import { toEnglishDigitsOnly } from '@quorvin-mobile/utility';

const FOUR_ALONE = /(?<!\w|\d[.,:/-])\d{4}(?!\w|[.,:/-]\d)/g;

/**
 * The code in an SMS: its one group of four digits that is no part of an amount, a date or a number.
 * Nothing when there are several; `hash` is the application's mark in the message.
 */
export function codeInMessage(message: string, hash: string): string | undefined {
  const groups = toEnglishDigitsOnly(message.replace(hash, '')).match(FOUR_ALONE);
  return groups?.length === 1 ? groups[0] : undefined;
}
