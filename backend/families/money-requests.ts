/*
 * Keeps the requests for money between customers: they are made one by one or as the shares of a
 * bill, listed in both directions, and cancelled, rejected or paid. All customers share one array
 * in memory, newest first, which starts with examples. Paying moves the money through the ledger
 * and marks the request only afterwards.
 */
import { SAMPLE_CONTACTS } from '../../src/environments/sample-contacts.ts';
import { fullName, type Customer } from '../bank/customer.ts';
import { findCustomer, freshCustomer } from '../bank/customers.ts';
import type { Call, Family } from '../bank/family.ts';
import { bankTime, newReference, transfer } from '../bank/ledger.ts';
import { CODES, ok, Refusal, type Reply } from '../bank/reply.ts';

type State = 'initiated' | 'cancelled' | 'rejected' | 'executed';
type MoneyRequest = {
  id: string;
  /** Who asks for money. */
  from: Customer;
  /** Who is asked; the number may belong to no wallet yet. */
  to: string;
  /**
   * Only an initiated request can still change; the other three states are final.
   */
  state: State;
  /**
   * Its first ten characters are the day, which the list compares with the dates of the query.
   */
  time: string;
  amount: number;
  note?: string;
};
/** The amount is a text when a customer has typed it as the share of a bill. */
type Person = { mobileNumber: string; amount: number | string; note?: string };

const PATH = 'transfer-management/v1/:walletNumber';
/**
 * Runs while the module loads. The functions declared below can be used by then, but constants
 * such as isPossible cannot yet.
 */
const requests = pastRequests();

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
      const persons = people(call);
      // The answer speaks of the whole bill: everybody is asked, or nobody.
      if (!persons.every((person) => isPossible(call, person)))
        throw new Refusal(CODES.invalidData);
      persons.forEach((person) => ask(call, person));
      return ok();
    },
  },
];

function list({ customer, query }: Call): Reply {
  // TO stands for what others ask of this customer; any other mode, or none, lists what the
  // customer has asked for.
  const incoming = query['mode'] === 'TO';
  const matching = requests.filter((request) => {
    const other = incoming ? request.from.mobileNumber : request.to;
    const day = request.time.slice(0, 10);
    // A filter that is missing or empty lets everything pass. Both dates include their own day and
    // are compared as texts, so they must be written like the start of a request's time.
    return (
      (incoming ? request.to === customer.mobileNumber : request.from === customer) &&
      (!query['state'] || request.state === query['state']) &&
      (!query['mobile-number'] || other === query['mobile-number']) &&
      (!query['from-date'] || day >= query['from-date']) &&
      (!query['to-date'] || day <= query['to-date'])
    );
  });
  // The offset counts records from one, not pages: offset 21 with 20 records skips the first 20
  // and shows the 21st to the 40th.
  const first = Number(query['offset'] ?? 1) - 1;
  const page = matching.slice(first).slice(0, Number(query['max-records'] ?? 300));
  // Counts all that match, not only those on this page.
  const paginationInfo = { matchedRecords: matching.length };
  return ok({ requests: page.map((request) => row(request, incoming)) }, { paginationInfo });
}

function row({ id, from, to, state, time, amount, note }: MoneyRequest, incoming: boolean): object {
  // Somebody who is asked may be no customer; the name is then undefined and only the number is
  // shown.
  const other = incoming ? from : findCustomer({ mobileNumber: to });
  return {
    transactionId: id,
    transactionState: state,
    transactionTime: time,
    targetMobileNumber: incoming ? from.mobileNumber : to,
    targetFullName: other && fullName(other),
    targetAmount: amount,
    transactionDescription: note,
  };
}

function manage({ customer, params, query }: Call): Reply {
  const request = requests.find(({ id }) => id === params['id']);
  const wanted = query['function'];
  // Cancelling is for the one who asks, and all other functions are for the one who is asked.
  const own =
    wanted === 'cancel' ? request?.from === customer : request?.to === customer.mobileNumber;
  // An unknown id, a request of somebody else and one that is already settled get the same
  // refusal.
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
  // Set after the transfer, so that a payment that is refused leaves the request open for another
  // try.
  request.state = 'executed';
  return ok({ transctionRefNumber: transactionRefNumber });
}

function people({ body }: Call): Person[] {
  const named = body['requests'];
  if (!Array.isArray(named) || !named.length) throw new Refusal(CODES.invalidData);
  return named as Person[];
}

/**
 * An amount that is empty counts as zero and an unreadable one as NaN, so both fail, just as a
 * request to oneself does.
 */
const isPossible = ({ customer }: Call, { mobileNumber, amount }: Person): boolean =>
  mobileNumber !== customer.mobileNumber && Number(amount) > 0;

/** One person's refusal does not stop the others. */
function ask(call: Call, person: Person): object {
  const { mobileNumber, note } = person;
  const amount = Number(person.amount);
  const possible = isPossible(call, person);
  // Put at the front, since the list is never sorted and its pages rely on the newest coming
  // first.
  if (possible)
    requests.unshift({
      id: newReference(),
      from: call.customer,
      to: mobileNumber,
      state: 'initiated',
      time: bankTime(),
      amount,
      note,
    });
  const found = findCustomer({ mobileNumber });
  const name = found ? fullName(found) : '';
  // The reply as a whole is a success even then, so a refusal shows only in this status.
  const status = possible ? 'I000000' : CODES.invalidData;
  return { status, name, nickName: name, mobileNumber, amount, note, fees: '', vat: '' };
}

/** The first customer has more of them than a page holds, in both directions and all states. */
function pastRequests(): MoneyRequest[] {
  const customer = findCustomer({ mobileNumber: '0500000001' })!;
  const numbers = SAMPLE_CONTACTS.map((contact) => contact.numbers[0]);
  // Numbers without a customer drop out here but stay in numbers: an example may be addressed to
  // somebody without a wallet, but must come from a customer.
  const friends = numbers.flatMap((mobileNumber) => findCustomer({ mobileNumber }) ?? []);
  const names = { firstName: 'Dana', fatherName: 'Saleh', familyName: 'Alharthi' };
  const stranger = freshCustomer('complete', { mobileNumber: '0550007788', ...names });
  const states: State[] = ['initiated', 'executed', 'initiated', 'rejected', 'cancelled'];
  const amounts = [83.33, 250, 40, 1250.5, 15, 120, 64.9];
  const notes = ['عشاء الخميس', undefined, 'Tickets for the match', undefined];
  // The short lists are repeated by the remainder of the index. Index 3 is an incoming request of
  // the stranger over 1250.5, rejected and without a note. Every third one, from index 2 on, is
  // outgoing: 14 of the 44.
  return Array.from({ length: 44 }, (_, index) => {
    const isOutgoing = index % 3 === 2;
    const asker = index === 3 ? stranger : friends[index % friends.length];
    // Each request is 41.3 hours older than the one before it, and the first about 8 hours old, so
    // the array begins in the order that later requests keep up.
    return {
      id: newReference(),
      from: isOutgoing ? customer : asker,
      to: isOutgoing ? numbers[index % numbers.length] : customer.mobileNumber,
      state: states[index % states.length],
      time: bankTime(Date.now() - (index + 0.2) * 41.3 * 3_600_000),
      amount: amounts[index % amounts.length],
      note: notes[index % notes.length],
    };
  });
}

export default family;
