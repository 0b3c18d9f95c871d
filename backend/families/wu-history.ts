import { COUNTRIES, CURRENCIES } from '../bank/abroad.ts';
import { memory, type Customer } from '../bank/customer.ts';
import type { Call, Family } from '../bank/family.ts';
import { newReference, type Movement } from '../bank/ledger.ts';
import { CODES, ok, Refusal } from '../bank/reply.ts';

type Wish = 'refund' | 'update';
type Request = {
  moneyTransferControlNumber: unknown;
  westernUnionReferenceNumber: string;
  state: keyof typeof REQUEST_STATES;
  [member: string]: unknown;
};

const PATH = 'transfer-management/v1/westernunion-transfer/transactions';
/** Western Union takes neither a refund nor new data for this one. */
const REFUSED_MTCN = '8835526149';

/** What becomes of a transfer, and what can still be done about it. */
const STATES = {
  waiting: { ar: 'بانتظار الاستلام', en: 'Ready for pick-up', refund: true, update: true },
  underWay: { ar: 'قيد التنفيذ', en: 'In progress', refund: true, update: false },
  onHold: {
    ar: 'موقوفة لمراجعة البيانات',
    en: 'On hold: check the name',
    refund: false,
    update: true,
  },
  paidOut: { ar: 'تم الاستلام', en: 'Paid out', refund: false, update: false },
};
const REQUEST_STATES = {
  received: { ar: 'قيد المراجعة', en: 'Under review' },
  done: { ar: 'مكتمل', en: 'Completed' },
};

const family: Family = [
  {
    method: 'GET',
    path: PATH,
    answer: (call) => ok({ transactions: found(call).map((transfer) => rowOf(transfer, call)) }),
  },
  {
    method: 'GET',
    path: `${PATH}/refund-requests`,
    answer: (call) => ok({ refundRequestsList: requestsFor(call, 'refund') }),
  },
  {
    method: 'GET',
    path: `${PATH}/update-requests`,
    answer: (call) => ok({ updateRequestsList: requestsFor(call, 'update') }),
  },
  {
    method: 'GET',
    path: `${PATH}/:mtcn`,
    answer: (call) => ok(detailsOf(transferOf(call), call)),
  },
  {
    method: 'POST',
    path: `${PATH}/:mtcn/refund-requests`,
    answer: (call) => ask(call, 'refund'),
  },
  {
    method: 'POST',
    path: `${PATH}/:mtcn/update-requests`,
    answer: (call) => {
      const { firstName, secondName, thirdName, lastName, phoneNumber: mobileNumber } = call.body;
      const names = [firstName, secondName, thirdName, lastName];
      if (
        !names.every((name) => /^[a-z ]+$/i.test(String(name))) ||
        !/^\d+$/.test(String(mobileNumber))
      )
        throw new Refusal(CODES.invalidData);
      return ask(call, 'update', {
        firstName,
        secondName,
        thirdName,
        lastName,
        mobileNumber,
      });
    },
  },
];

/** Newest first. */
const requestsOf = (customer: Customer) =>
  memory<Record<Wish, Request[]>>(customer, 'wu requests', () => ({
    refund: [
      {
        moneyTransferControlNumber: '4410987263',
        westernUnionReferenceNumber: newReference(),
        state: 'done',
      },
      {
        moneyTransferControlNumber: '6659180432',
        westernUnionReferenceNumber: newReference(),
        state: 'done',
      },
    ],
    update: [
      {
        moneyTransferControlNumber: '1698340572',
        westernUnionReferenceNumber: newReference(),
        state: 'done',
        firstName: 'Amina',
        secondName: 'Noor',
        thirdName: 'Jahan',
        lastName: 'Rahman',
      },
    ],
  }));

const stateOf = ({ wuState = 'waiting' }: Movement) => STATES[wuState as keyof typeof STATES];

const transfersOf = ({ movements }: Customer): Movement[] =>
  movements.filter(({ transactionRequestType }) => transactionRequestType === 'COUT_WU');

/** Days as YYYY-MM-DD, both included. */
function found({ customer, query }: Call): Movement[] {
  const { mtcn, 'from-date': from, 'to-date': to, 'max-records': most } = query;
  return transfersOf(customer)
    .filter(({ transactionDateTime, ...transfer }) => {
      const day = transactionDateTime.slice(0, 10);
      return (!mtcn || transfer['mtcn'] === mtcn) && (!from || day >= from) && (!to || day <= to);
    })
    .slice(0, most ? Number(most) : undefined);
}

function transferOf({ customer, params }: Call): Movement {
  const transfer = transfersOf(customer).find(({ mtcn }) => mtcn === params['mtcn']);
  if (!transfer) throw new Refusal(CODES.invalidData);
  return transfer;
}

const rowOf = (transfer: Movement, { language }: Call) => ({
  moneyTransferControlNumber: transfer['mtcn'],
  fundTransferReferenceNumber: transfer.transactionRefNumber,
  westernUnionReferenceNumber: transfer['remittanceRefNumber'],
  beneficiaryName: transfer.beneficiaryName,
  statusDesc: stateOf(transfer)[language],
  totalAmount: transfer.amount.toFixed(2),
  date: transfer.transactionDateTime.slice(0, 10),
});

function detailsOf(transfer: Movement, { customer, language }: Call) {
  const [firstName, ...otherNames] = (transfer.beneficiaryName ?? '').split(' ');
  const state = stateOf(transfer);
  return {
    transactionStatusDesc: state[language],
    sentAmount: transfer.amount,
    sentAmountCurrencyDesc: CURRENCIES['SAR'][language],
    targetAmount: transfer['receivedAmount'],
    targetAmountCurrencyDesc: CURRENCIES[String(transfer['receivedCurrency'])][language],
    date: transfer.transactionDateTime.slice(0, 19),
    receiverFirstName: firstName,
    receiverLastName: otherNames.join(' '),
    receiverCountryDesc: COUNTRIES[String(transfer['receiverCountry'])][language],
    receiverPhoneNumber: transfer['receiverPhoneNumber'] ?? '',
    refundEnabled: state.refund && !isRefunded(customer, transfer),
    updateEnabled: state.update,
  };
}

const isRefunded = (customer: Customer, { mtcn }: Movement): boolean =>
  requestsOf(customer).refund.some((request) => request.moneyTransferControlNumber === mtcn);

/** Those about the transfers that the same question would find. */
function requestsFor(call: Call, wish: Wish) {
  const numbers = new Set(found(call).map(({ mtcn }) => mtcn));
  return requestsOf(call.customer)
    [wish].filter(({ moneyTransferControlNumber }) => numbers.has(moneyTransferControlNumber))
    .map((request) => describe(request, call));
}

const describe = ({ state, ...request }: Request, { language }: Call) => ({
  ...request,
  statusDesc: REQUEST_STATES[state][language],
});

function ask(call: Call, wish: Wish, more: Partial<Request> = {}) {
  const transfer = transferOf(call);
  const isSecondRefund = wish === 'refund' && isRefunded(call.customer, transfer);
  if (transfer['mtcn'] === REFUSED_MTCN || !stateOf(transfer)[wish] || isSecondRefund)
    throw new Refusal(CODES.general);
  const request: Request = {
    ...more,
    moneyTransferControlNumber: transfer['mtcn'],
    westernUnionReferenceNumber: newReference(),
    state: 'received',
  };
  requestsOf(call.customer)[wish].unshift(request);
  return ok(describe(request, call));
}

export default family;
