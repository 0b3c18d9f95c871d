import { toEnglishDigitsOnly } from './digits';

export type CalendarDate = { year: number; month: number; day: number };

const YEAR_FIRST = /^(?<year>[12]\d{3})[-/.](?<month>\d\d)[-/.](?<day>\d\d)$/;
const DAY_FIRST = /^(?<day>\d\d)[-/.](?<month>\d\d)[-/.](?<year>[12]\d{3})$/;

export function daysIn(year: number, month: number): number {
  return new Date(Date.UTC(year, month, 0)).getUTCDate();
}

/** The day on which the moment falls where the phone is. */
export function dayOf(moment: Date): CalendarDate {
  return { year: moment.getFullYear(), month: moment.getMonth() + 1, day: moment.getDate() };
}

export const today = (): CalendarDate => dayOf(new Date());

/** A day that exists, in full digits: half a date is none yet. */
export function readDate(text: string | null | undefined): CalendarDate | undefined {
  const typed = toEnglishDigitsOnly(text ?? '');
  const parts = (YEAR_FIRST.exec(typed) ?? DAY_FIRST.exec(typed))?.groups;
  if (!parts) return undefined;
  const [year, month, day] = [+parts['year'], +parts['month'], +parts['day']];
  const exists = month >= 1 && month <= 12 && day >= 1 && day <= daysIn(year, month);
  return exists ? { year, month, day } : undefined;
}

export function twoDigits(number: number): string {
  return String(number).padStart(2, '0');
}

export function writeDate({ year, month, day }: CalendarDate, format: string): string {
  return format
    .replace('YYYY', String(year))
    .replace('MM', twoDigits(month))
    .replace('DD', twoDigits(day));
}
