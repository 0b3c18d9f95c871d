import { fullName, type Customer } from '../bank/customer.ts';
import { findCustomer } from '../bank/customers.ts';
import type { Call, Family } from '../bank/family.ts';
import { newReference, transfer } from '../bank/ledger.ts';
import { CODES, ok, Refusal, type Reply } from '../bank/reply.ts';

type State = 'initiated' | 'cancelled' | 'rejected' | 'executed';
type MoneyRequest = {
  id: string;
  /** Who asks for money. */
  from: Customer;
  /** Who is asked; the number may belong to no wallet yet. */
  to: string;
  state: State;
  time: string;
  amount: number;
  note?: string;
};
type Person = { mobileNumber: string; amount: number; note?: string };

const PATH = 'transfer-management/v1/:walletNumber';
const requests: MoneyRequest[] = [];

const family: Family = [
  { method: 'GET', path: `${PATH}/money-requests`, answer: list },
  { method: 'POST', path: `${PATH}/money-requests/:id/manage`, answer: manage },
  {
    method: 'POST',
    path: `${PATH}/money-request`,
    answer: (call) => ok({ moneyRequestsResult: people(call).map((person) => ask(call, person)) }),
  },
  {
    method: 'POST',
    path: `${PATH}/split-bill`,
    answer: (call) => {
      people(call).forEach((person) => ask(call, person));
      return ok();
    },
  },
];

function list({ customer, query }: Call): Reply {
  const incoming = query['mode'] === 'TO';
  const matching = requests.filter((request) => {
    const other = incoming ? request.from.mobileNumber : request.to;
    const day = request.time.slice(0, 10);
    return (
      (incoming ? request.to === customer.mobileNumber : request.from === customer) &&
      (!query['state'] || request.state === query['state']) &&
      (!query['mobile-number'] || other === query['mobile-number']) &&
      (!query['from-date'] || day >= query['from-date']) &&
      (!query['to-date'] || day <= query['to-date'])
    );
  });
  const first = Number(query['offset'] ?? 1) - 1;
  const page = matching.slice(first, first + Number(query['max-records'] ?? 300));
  const paginationInfo = { matchedRecords: matching.length };
  return ok({ requests: page.map((request) => row(request, incoming)) }, { paginationInfo });
}

function row({ id, from, to, state, time, amount, note }: MoneyRequest, incoming: boolean): object {
  const other = incoming ? from : findCustomer({ mobileNumber: to });
  return {
    transactionId: id,
    transactionState: state,
    transactionTime: time,
    targetMobileNumber: incoming ? from.mobileNumber : to,
    targetFullName: other ? fullName(other) : to,
    targetAmount: amount,
    transactionDescription: note,
  };
}

function manage({ customer, params, query }: Call): Reply {
  const request = requests.find(({ id }) => id === params['id']);
  const wanted = query['function'];
  const own =
    wanted === 'cancel' ? request?.from === customer : request?.to === customer.mobileNumber;
  if (!request || !own || request.state !== 'initiated') throw new Refusal(CODES.invalidData);
  if (wanted === 'cancel') request.state = 'cancelled';
  else if (wanted === 'reject') request.state = 'rejected';
  else if (wanted === 'execute') return pay(customer, request);
  else throw new Refusal(CODES.invalidData);
  return ok();
}

function pay(payer: Customer, request: MoneyRequest): Reply {
  const { transactionRefNumber } = transfer(payer, request.from, {
    transactionRequestType: 'PAYMENT_REQUEST',
    amount: request.amount,
    transactionDescription: request.note,
  });
  request.state = 'executed';
  return ok({ transctionRefNumber: transactionRefNumber });
}

function people({ body }: Call): Person[] {
  const named = body['requests'];
  if (!Array.isArray(named) || !named.length) throw new Refusal(CODES.invalidData);
  return named as Person[];
}

/** One person's refusal does not stop the others. */
function ask({ customer }: Call, { mobileNumber, amount, note }: Person): object {
  const possible = mobileNumber !== customer.mobileNumber && amount > 0;
  const time = new Date().toISOString();
  const request = { id: newReference(), from: customer, to: mobileNumber, amount, note, time };
  if (possible) requests.unshift({ ...request, state: 'initiated' });
  const person = findCustomer({ mobileNumber });
  const name = person ? fullName(person) : '';
  const status = possible ? 'I000000' : CODES.invalidData;
  return { status, name, nickName: name, mobileNumber, amount, note, fees: '', vat: '' };
}

export default family;
