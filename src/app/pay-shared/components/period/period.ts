import { inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { readDate, writeDate } from '@quorvin-mobile/utility';
import type { ActiveFilters, FilterEntry } from '../filter-btn/filter-btn.component';

/** Both as YYYY-MM-DD, or empty. */
export type Period = { from: string; to: string };

export const NO_PERIOD: Period = { from: '', to: '' };

/** Half a period is none. */
export const isWhole = ({ from, to }: Period): boolean => !!from && !!to;

/**
 * Makes the entries of a period for `pay-filter-btn` and the bank's query: none unless it is whole.
 * The format is the one in which the dates travel.
 */
export function periodFilters(
  format: 'DD-MM-YYYY' | 'YYYY-MM-DD',
): (period: Period) => ActiveFilters {
  const translate = inject(TranslateService);
  const end = (name: string, day: string): FilterEntry => ({
    translate: translate.instant(`Wlt-to-Wlt.Requests.filter-page.${name}`) as string,
    value: writeDate(readDate(day)!, format),
  });
  return (period): ActiveFilters => {
    if (!isWhole(period)) return {};
    return { 'from-date': end('period-from', period.from), 'to-date': end('period-to', period.to) };
  };
}
