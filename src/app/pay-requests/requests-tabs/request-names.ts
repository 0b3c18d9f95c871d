import type { TextValueItem } from '@quorvin-mobile/ui';
import { MoneyRequest } from '../services/requests.service';

const FITS = 10;

/** A long name is cut to its first two words. */
export const shortName = (name = ''): string =>
  name.length > FITS ? name.split(' ').slice(0, 2).join(' ') : name;

/** The persons of these requests for the filter, each name once. The bank finds them by their number. */
export function counterpartsOf(requests: MoneyRequest[]): TextValueItem[] {
  const numbers = new Map(
    requests.map(({ targetFullName, targetMobileNumber }) => [
      targetFullName || targetMobileNumber,
      targetMobileNumber,
    ]),
  );
  return [...numbers]
    .map(([text, value]) => ({ text, value }))
    .sort((one, other) => Number(other.value) - Number(one.value));
}
