import type { Call, Family } from '../bank/family.ts';
import { CODES, ok, Refusal, type Reply } from '../bank/reply.ts';

type Entry = { code: string; ar: string; en: string };

/** Rows of code, English and Arabic text. */
export const entries = (rows: string[]): Entry[] =>
  rows.map((row) => {
    const [code, en, ar] = row.split(' | ');
    return { code, en, ar };
  });

/** The list of the type that the request names. */
export function listOfValues(lists: Record<string, Entry[]>, { body, language }: Call): Reply {
  const list = lists[String(body['lovType'])];
  if (!list) throw new Refusal(CODES.invalidData);
  const lovInfo = list.map((entry) => ({
    recTypeCode: entry.code,
    recDesc: entry[language],
    attribute1: '',
  }));
  return ok({ lovInfo });
}

/** The wallet shows them from the last to the first. */
export const TRANSFER_PURPOSES = entries([
  '5 | Other | أخرى',
  '4 | Purchase of goods or services | شراء سلع أو خدمات',
  '3 | Rent | إيجار',
  '2 | Salaries | رواتب',
  '1 | Family and friends | العائلة والأصدقاء',
]);

/** By the type that the request names. */
const LISTS = { '184': TRANSFER_PURPOSES };

const family: Family = [
  {
    method: 'POST',
    path: 'core-management/common/lov/inquiry',
    answer: (call) => listOfValues(LISTS, call),
  },
];

export default family;
