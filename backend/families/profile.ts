/*
 * Answers two lookups of the customer's details: the choices for a form field, and the risk class
 * that follows from an occupation. The ids in OCCUPATIONS tie the two together, because HIGH_RISK
 * refers to them by number.
 */
import type { Family } from '../bank/family.ts';
import { ok } from '../bank/reply.ts';
import { entries, listOfValues } from './lists-of-values.ts';

/**
 * Each row holds the id, the English text and the Arabic text. Renumbering a row here means
 * changing HIGH_RISK too.
 */
const OCCUPATIONS = entries([
  '1 | Accountant | محاسب',
  '2 | Doctor | طبيب',
  '3 | Engineer | مهندس',
  '4 | Government employee | موظف حكومي',
  '5 | Private sector employee | موظف قطاع خاص',
  '6 | Teacher | معلم',
  '7 | Judge | قاض',
  '8 | Diplomat | دبلوماسي',
  '9 | Student | طالب',
  '10 | Retired | متقاعد',
]);

/** Whoever works as one of these may hold a public office. */
const HIGH_RISK = new Set(['7', '8']);

const JOB_TITLES = entries([
  '1 | Employee | موظف',
  '2 | Supervisor | مشرف',
  '3 | Manager | مدير',
  '4 | Business owner | صاحب عمل',
]);

const CITIES = entries([
  '1 | Riyadh | الرياض',
  '2 | Jeddah | جدة',
  '3 | Makkah | مكة المكرمة',
  '4 | Madinah | المدينة المنورة',
  '5 | Dammam | الدمام',
  '6 | Khobar | الخبر',
  '7 | Abha | أبها',
  '8 | Tabuk | تبوك',
  '9 | Buraydah | بريدة',
  '10 | Hail | حائل',
  '11 | Jazan | جازان',
  '12 | Najran | نجران',
]);

/** By the type that the request names. */
const LISTS = { '36': OCCUPATIONS, '64': JOB_TITLES, '6': CITIES };

const family: Family = [
  {
    method: 'POST',
    path: 'transfer-management/common/lov/inquiry',
    answer: (call) => listOfValues(LISTS, call),
  },
  {
    method: 'POST',
    path: 'core-management/v1/wallet/:walletNumber/risk',
    answer: ({ customer, body }) => {
      // A wallet already marked H stays high whatever the occupation. The code is made a string
      // because the set holds strings, so 7 and '7' both count. The result is only reported, not
      // stored on the customer.
      const isHigh = customer.walletRisk === 'H' || HIGH_RISK.has(String(body['occupationCode']));
      return ok({ walletRisk: isHigh ? 'H' : 'L' });
    },
  },
];

export default family;
