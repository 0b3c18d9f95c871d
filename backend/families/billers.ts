/*
 * Lists billers with their services and sends the code that confirms a bill payment. A client goes
 * from the categories to the billers, from a biller's id to its services, and then asks for the
 * code, which is tied to the kind of payment. The tables are constant and hold both languages;
 * each handler picks the language of the call on the way out. `findBiller` gives other modules the
 * same entries.
 */
import { sendCode } from '../bank/codes.ts';
import type { Family } from '../bank/family.ts';
import { CODES, ok, Refusal } from '../bank/reply.ts';
import type { Language, Words } from '../bank/words.ts';

type Service = {
  id: string;
  name: Words;
  /**
   * Goes out as `billIdTypes`; empty for the government services, which `fee` builds.
   */
  idType: string;
  payment: 'POST' | 'PRE';
  idLabel?: Words;
  idHint?: Words;
};
type Biller = { id: string; name: Words; category: Words; services: Service[] };

const words = (en: string, ar: string): Words => ({ en, ar });

/**
 * Exists only as an entry in the list of categories; no biller carries it.
 */
const ALL = words('All', 'الكل');
const UTILITIES = words('Electricity and water', 'الكهرباء والمياه');
const TELECOM = words('Telecom', 'الاتصالات');
/**
 * Left out of the list of categories: its billers are reached with the biller type `7` instead.
 */
const GOVERNMENT = words('Government', 'الجهات الحكومية');
const ACCOUNT = words('Account number', 'رقم الحساب');

/**
 * Ids must differ from those in `GOVERNMENT_BILLERS` too, because `findBiller` searches both lists
 * and takes the first match.
 */
const BILLERS: Biller[] = [
  {
    id: '002',
    name: words('Najd Electricity', 'كهرباء نجد'),
    category: UTILITIES,
    services: [
      {
        id: '0021',
        name: words('Electricity consumption', 'استهلاك الكهرباء'),
        idType: 'ACCT',
        payment: 'POST',
        idLabel: ACCOUNT,
        idHint: words(
          'The account number stands at the top of your bill',
          'تجد رقم الحساب في أعلى فاتورتك',
        ),
      },
      {
        id: '0022',
        name: words('New meter', 'عداد جديد'),
        idType: 'ORDR',
        payment: 'PRE',
        idLabel: words('Order number', 'رقم الطلب'),
      },
    ],
  },
  {
    id: '005',
    name: words('Oasis Water', 'مياه الواحة'),
    category: UTILITIES,
    services: [
      {
        id: '0051',
        name: words('Water consumption', 'استهلاك المياه'),
        idType: 'ACCT',
        payment: 'POST',
        idLabel: ACCOUNT,
      },
    ],
  },
  {
    id: '014',
    name: words('Sahra Telecom', 'اتصالات الصحراء'),
    category: TELECOM,
    services: [
      {
        id: '0141',
        name: words('Mobile bill', 'فاتورة الجوال'),
        idType: 'MSISDN',
        payment: 'POST',
        idLabel: words('Mobile number', 'رقم الجوال'),
      },
      {
        id: '0142',
        name: words('Prepaid top-up', 'شحن مسبق الدفع'),
        idType: 'MSISDN',
        payment: 'PRE',
      },
    ],
  },
  {
    id: '027',
    name: words('Tuwaiq Fibre 5', 'ألياف طويق ٥'),
    category: TELECOM,
    services: [
      {
        id: '0271',
        name: words('Home internet', 'إنترنت المنزل'),
        idType: 'ACCT',
        payment: 'POST',
        idLabel: ACCOUNT,
      },
    ],
  },
];

const fee = (id: string, name: Words): Service => ({ id, name, idType: '', payment: 'POST' });

/** The last two share their name, as some fees do; only the number tells them apart. */
const GOVERNMENT_SERVICES = [
  fee('701', words('Driving licence', 'رخصة القيادة')),
  fee('702', words('Residence permit', 'رخصة الإقامة')),
  fee('703', words('Residence permit', 'رخصة الإقامة')),
];

/**
 * All three share one array of services, so `702` occurs under each of them and names a service
 * only together with the biller's id. `as const` keeps every row a pair, so that `id` is typed as
 * text and `name` as words.
 */
const GOVERNMENT_BILLERS: Biller[] = [
  ['090', words('Traffic', 'المرور')] as const,
  ['091', words('Passports', 'الجوازات')] as const,
  ['092', words('Civil status', 'الأحوال المدنية')] as const,
].map(([id, name]) => ({ id, name, category: GOVERNMENT, services: GOVERNMENT_SERVICES }));

/** A code for one kind of payment does for no other. */
const PAYMENT_TYPES = ['multi-payment', 'one-time', 'moi', 'moi-refund'];

const family: Family = [
  {
    method: 'GET',
    path: 'bills-management/v1/billers/biller-categories',
    // The code is the position in this array: 0 for all, 1 for utilities, 2 for telecom.
    // Reordering the array changes the codes that clients get.
    answer: ({ language }) =>
      ok({
        billerCategoryList: [ALL, UTILITIES, TELECOM].map((category, index) => ({
          code: String(index),
          desc: category[language],
        })),
      }),
  },
  {
    method: 'POST',
    path: 'bills-management/v1/quorvinPay/billers',
    answer: ({ body, language }) => {
      // Compared as text: the number 7, like any other value or none, gives the ordinary billers.
      const billers = body['billerType'] === '7' ? GOVERNMENT_BILLERS : BILLERS;
      return ok({
        billersList: billers.map(({ id, name, category }) => ({
          billerId: id,
          billerDesc: name[language],
          billerTypeDesc: category[language],
        })),
      });
    },
  },
  {
    method: 'GET',
    path: 'bills-management/v1/quorvin-payments/billers/:billerId/services',
    answer: ({ params, language }) => {
      // Covers ordinary and government billers alike, so one path serves both.
      const biller = findBiller(params['billerId']);
      if (!biller) throw new Refusal(CODES.invalidData);
      return ok({ servicesList: biller.services.map((service) => onTheWire(service, language)) });
    },
  },
  {
    method: 'POST',
    path: 'bills-management/v1/quorvinPay/:paymentType/prepare/bill',
    answer: ({ customer, params }) => {
      // Checked before anything is sent, because the part of the path becomes the purpose under
      // which `sendCode` issues the code.
      if (!PAYMENT_TYPES.includes(params['paymentType'])) throw new Refusal(CODES.invalidData);
      return ok({ otpRef: sendCode(params['paymentType'], customer) });
    },
  },
];

/**
 * The comparison is strict, so leading zeros matter: neither `2` nor the number 2 finds the biller
 * `002`.
 */
export const findBiller = (id: unknown): Biller | undefined =>
  [...BILLERS, ...GOVERNMENT_BILLERS].find((biller) => biller.id === id);

/**
 * Label and hint are always present, as empty text where a service has none: `0022` has a label
 * but no hint, `0142` has neither.
 */
const onTheWire = (service: Service, language: Language): object => ({
  serviceId: service.id,
  serviceDesc: service.name[language],
  billIdTypes: service.idType,
  applyTax: 'Y',
  typeOfPayment: service.payment,
  mainBillIdLabel: service.idLabel?.[language] ?? '',
  mainBillIdHint: service.idHint?.[language] ?? '',
});

export default family;
