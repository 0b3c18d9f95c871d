/*
 * Serves government payments in three steps: the fields that a service asks for, the check of the
 * filled fields, and the payment or refund itself. The check leaves two new references and the
 * amount in the customer's memory, and the payment must repeat them, so the check has to come
 * first. Fields and lists are constant tables; a list that hangs on an earlier choice is fetched
 * by a call of its own.
 */
import { takeCode } from '../bank/codes.ts';
import { memory, type Customer } from '../bank/customer.ts';
import type { Call, Family } from '../bank/family.ts';
import { book, newReference, requireRoom } from '../bank/ledger.ts';
import { CODES, ok, Refusal, type Reply } from '../bank/reply.ts';
import { listed, type Language, type Words } from '../bank/words.ts';
import { findBiller } from './billers.ts';
import { entries } from './lists-of-values.ts';

type Field = {
  tag: string;
  label: Words;
  type: 'number' | 'listOfValue' | 'text' | 'signature';
  /**
   * Left out when the field belongs to both; the answer then says 'both'.
   */
  mode?: 'payment' | 'refund';
  optional?: boolean;
  /**
   * The least and the most characters, sent as minWidth and maxWidth.
   */
  lengths?: [number, number];
  /** The number of its list, and the field that decides what that offers. */
  list?: string;
  parent?: string;
};
/** What the last enquiry has named: the next payment must fit. */
type Named = { groupPaymentId: string; paymentId: string; amount: string };

const ROOT = 'bills-management/v1';
const PRICE = 1234.5;
/** As the value of a field: refused, or answered without a price. */
const REFUSED = '2000000001';
const UNPRICED = '2000000002';

const words = (en: string, ar: string): Words => ({ en, ar });

const identity = (tag: string): Field => ({
  tag,
  label: words('ID or Iqama number', 'رقم الهوية أو الإقامة'),
  type: 'number',
  lengths: [10, 10],
});

/**
 * Shared by the services 701 and 702; 703 has no field that is for refunds only.
 */
const RECEIPT: Field = {
  tag: 'Payment.Number',
  label: words('Number of the payment', 'رقم عملية السداد'),
  type: 'number',
  mode: 'refund',
  lengths: [4, 12],
};

/** By the number of the service. The first has lists that hang on each other, and a field that no wallet knows. */
const FIELDS: Record<string, Field[]> = {
  '701': [
    identity('BeneficiaryId.OfficialId'),
    {
      tag: 'Region',
      label: words('Region', 'المنطقة'),
      type: 'listOfValue',
      mode: 'payment',
      list: 'REGION',
    },
    {
      tag: 'City',
      label: words('City', 'المدينة'),
      type: 'listOfValue',
      mode: 'payment',
      list: 'CITY',
      parent: 'Region',
    },
    {
      tag: 'School',
      label: words('Driving school', 'مدرسة القيادة'),
      type: 'listOfValue',
      mode: 'payment',
      optional: true,
      list: 'SCHOOL',
      parent: 'Region',
    },
    {
      tag: 'Office',
      label: words('Traffic office', 'مكتب المرور'),
      type: 'listOfValue',
      mode: 'payment',
      list: 'OFFICE',
      parent: 'City',
    },
    {
      tag: 'Remark',
      label: words('Remark', 'ملاحظة'),
      type: 'text',
      mode: 'payment',
      optional: true,
    },
    { tag: 'Signature', label: words('Signature', 'التوقيع'), type: 'signature' },
    RECEIPT,
  ],
  '702': [
    identity('Beneficiary.OfficialId'),
    {
      tag: 'Duration',
      label: words('Duration in months', 'المدة بالأشهر'),
      type: 'number',
      mode: 'payment',
      lengths: [1, 2],
    },
    RECEIPT,
  ],
  '703': [
    {
      tag: 'BorderNumber',
      label: words('Border number', 'رقم الحدود'),
      type: 'number',
      lengths: [10, 10],
    },
  ],
};

/** By the number of the list; those below the first also by the choice that they hang on. */
const LISTS: Record<string, string[]> = {
  REGION: ['1 | Riyadh | الرياض', '2 | Makkah | مكة المكرمة'],
  'CITY 1': ['11 | Riyadh | الرياض', '12 | Al Kharj | الخرج'],
  'CITY 2': ['21 | Jeddah | جدة', '22 | Taif | الطائف'],
  'SCHOOL 1': ['101 | Najd School | مدرسة نجد', '102 | Wadi School | مدرسة الوادي'],
  'SCHOOL 2': ['201 | Coast School | مدرسة الساحل'],
  'OFFICE 11': ['111 | Olaya | العليا', '112 | Nasim | النسيم'],
  'OFFICE 12': ['121 | Al Kharj centre | وسط الخرج'],
  'OFFICE 21': ['211 | Corniche | الكورنيش', '212 | Airport | المطار'],
  'OFFICE 22': ['221 | Taif centre | وسط الطائف'],
};

const family: Family = [
  {
    method: 'GET',
    path: `${ROOT}/quorvin-payments/billers/:billerId/services/:serviceId/dynamic-fields/wallet/:walletNumber`,
    answer: ({ customer, params, language }) => {
      const fields = FIELDS[params['serviceId']];
      if (!fields) throw new Refusal(CODES.invalidData);
      // The first field is split off because it alone is answered with a value, the customer's own
      // poiNumber. The order within FIELDS therefore matters: whatever stands first gets that
      // value.
      const [first, ...others] = fields.map((field) => onTheWire(field, fields, language));
      return ok({ dynamicFields: [{ ...first, value: customer.poiNumber }, ...others] });
    },
  },
  {
    method: 'GET',
    path: `${ROOT}/billers/services/dynamic-fields/lov-list/:lovId`,
    // The key is the list and the chosen code with a space between them: lovId CITY with filter1 2
    // gives 'CITY 2', the rows of Jeddah and Taif. A key that is not in the table gives no rows
    // instead of a refusal.
    answer: ({ params, query, language }) =>
      ok({ lovList: listOf(`${params['lovId']} ${query['filter1']}`, language) }),
  },
  {
    method: 'POST',
    path: `${ROOT}/moi/billers/:billerId/services/:serviceId/payment/validate`,
    answer: ({ customer, body }) => {
      // Only the values count from here on, whichever field they were typed into.
      const values = (body['dynamicFields'] as { value?: string }[]).map(({ value }) => value);
      if (values.includes(REFUSED)) throw new Refusal(CODES.invalidData);
      const ids = { groupPaymentId: newReference(), paymentId: newReference() };
      // Replaces what an earlier check has left, so only the latest one can be paid. The amount is
      // kept as the text '1234.5', because the payment compares texts.
      named(customer).last = { ...ids, amount: String(PRICE) };
      // Without a price in the answer the amount is remembered all the same, and the payment must
      // still bring it.
      return ok({ ...ids, ...(!values.includes(UNPRICED) && { totalFeeAmount: PRICE }) });
    },
  },
  { method: 'POST', path: `${ROOT}/quorvinPay/moi/payment`, answer: pay },
];

function pay({ customer, body, language }: Call): Reply {
  const { last } = named(customer);
  const biller = findBiller(body['billerId']);
  const isRefund = body['moiBillPaymentType'] === 'REFUND';
  // A payment must bring the remembered amount, as a number or a text, while a refund must bring
  // an empty one. The test of last below is needed besides: with no check before it, a refund
  // without any references would match here, undefined against undefined.
  const isNamed =
    last?.paymentId === body['paymentId'] &&
    last?.groupPaymentId === body['groupPaymentId'] &&
    String(body['amount']) === (isRefund ? '' : last?.amount);
  if (!last || !biller || !isNamed) throw new Refusal(CODES.invalidData);
  // The amount comes from the check and not from the request, which is empty for a refund. A
  // refund is a credit, a payment a debit.
  const sum = { transactionType: isRefund ? 'CR' : 'DR', amount: last.amount } as const;
  // A refused payment leaves its code as it was.
  requireRoom(customer, sum);
  takeCode(isRefund ? 'moi-refund' : 'moi', customer, body['otpRef'], body['otp']);
  // Forgotten once the steps above have passed, so the same references cannot be used twice. If
  // one of those steps throws, the check stays valid and the customer can try again.
  named(customer).last = undefined;
  const { transactionRefNumber } = book(customer, {
    ...sum,
    transactionRequestType: isRefund ? 'REFUND' : 'PAY_MOI',
    transactionRequestTypeDesc: `${biller.name[language]} - ${last.paymentId}`,
    nickname: isRefund ? biller.name[language] : undefined,
  });
  return ok({
    totalAmount: last.amount,
    [isRefund ? 'refundId' : 'payemntRefrenceInfo']: transactionRefNumber,
  });
}

/**
 * The check and the payment must get the same object here, since one writes last into it and the
 * other reads and clears it.
 */
const named = (customer: Customer): { last?: Named } =>
  memory(customer, 'government enquiry', () => ({}));

const listOf = (key: string, language: Language): object[] =>
  listed(entries(LISTS[key] ?? []), language);

/**
 * Parent and child are given as tags, not as positions. The child is only the first field that
 * hangs on this one: Region names City, although School hangs on Region too. A list comes along at
 * once only if it has no parent, because the others cannot be known before the choice is made.
 */
function onTheWire(field: Field, fields: Field[], language: Language): object {
  const { tag, label, type, mode, optional, lengths, list, parent } = field;
  return {
    label: label[language],
    integrationTagName: tag,
    type,
    requiredInPaymentOrRefund: mode ?? 'both',
    required: !optional,
    minWidth: lengths?.[0],
    maxWidth: lengths?.[1],
    lOVType: list ?? '',
    parentIndex: parent ?? '',
    childIndex: fields.find((other) => other.parent === tag)?.tag ?? '',
    ...(list && !parent && { lovList: listOf(list, language) }),
  };
}

export default family;
