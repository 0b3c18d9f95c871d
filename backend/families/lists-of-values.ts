/*
 * Answers a request for a coded list with the entries of the type that it names, in the language
 * of the call. The lists are written as rows of text, which are split into entries once, when the
 * module loads. The lookup gets its tables from the caller, so another family can answer from its
 * own.
 */
import type { Call, Family } from '../bank/family.ts';
import { CODES, ok, Refusal, type Reply } from '../bank/reply.ts';

type Entry = { code: string; ar: string; en: string; attributes?: Record<string, string> };

/** Rows of code, English and Arabic text. */
export const entries = (rows: string[]): Entry[] =>
  rows.map((row) => {
    // The separator is a bar with a space on both sides, so no text may contain one. Parts after
    // the third are dropped.
    const [code, en, ar] = row.split(' | ');
    return { code, en, ar };
  });

/** The list of the type that the request names. */
export function listOfValues(lists: Record<string, Entry[]>, { body, language }: Call): Reply {
  // The type may come as a number or a text: 184 and '184' find the same list.
  const list = lists[String(body['lovType'])];
  if (!list) throw new Refusal(CODES.invalidData);
  // The entry's own attributes are spread last, so they replace the empty attribute1.
  const lovInfo = list.map((entry) => ({
    recTypeCode: entry.code,
    recDesc: entry[language],
    attribute1: '',
    ...entry.attributes,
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

const CITIES = entries(['11 | Riyadh | الرياض', '12 | Jeddah | جدة', '13 | Dammam | الدمام']);

const ATM_TYPES = entries([
  'W | Cash withdrawal | سحب نقدي',
  'D | Withdrawal and deposit | سحب وإيداع',
  'B | Branch with an ATM | فرع به صراف آلي',
]);

/** After the names: the city, longitude and latitude, and the type. Not everything is known of each. */
const BRANCHES = [
  '101 | King Fahd Road | طريق الملك فهد | 11 | 46.6741 | 24.7128 | B',
  '102 | Al Wurud | الورود | 11 | 46.6788 | 24.7214 | W',
  '103 | Al Olaya | العليا | 11 | 46.6855 | 24.6911 | D',
  '104 | Al Sulaimaniyah | السليمانية | 11 | 46.7052 | 24.7003 | W',
  '105 | Al Malaz | الملز | 11 | 46.7331 | 24.6662 | B',
  '106 | Al Murabba | المربع | 11 | 46.7094 | 24.6534 | D',
  '107 | Al Nakheel | النخيل | 11 | 46.6232 | 24.7481 | W',
  '108 | Al Yasmin | الياسمين | 11 | 46.6433 | 24.8242 | D',
  '109 | Al Rawdah | الروضة | 11 | 46.7654 | 24.7332 | B',
  '110 | Diriyah | الدرعية | 11 | 46.5751 | 24.7373 | W',
  '111 | Airport | المطار | 11 | 46.7002 | 24.9581 | ',
  '112 | Al Batha | البطحاء | 11 |  |  | W',
  '201 | Al Hamra | الحمراء | 12 | 39.1602 | 21.5263 | B',
  '202 | Al Salamah | السلامة | 12 | 39.1514 | 21.5885 | D',
].map((row) => {
  // Gaps must keep their bars and spaces. Row 112 has two empty parts for the coordinates and
  // still ends in its type W; row 111 ends in a bar and a space, without which the bar would stick
  // to the latitude and the type would be undefined.
  const [code, en, ar, city, longitude, latitude, type] = row.split(' | ');
  const attributes = {
    attribute1: en,
    attribute2: city,
    attribute3: longitude,
    attribute4: latitude,
    attribute5: '',
    attribute6: type,
  };
  return { code, en, ar, attributes };
});

/** By the type that the request names. */
const LISTS = { '184': TRANSFER_PURPOSES, '291': CITIES, '293': BRANCHES, '295': ATM_TYPES };

const family: Family = [
  {
    method: 'POST',
    path: 'core-management/common/lov/inquiry',
    answer: (call) => listOfValues(LISTS, call),
  },
];

export default family;
