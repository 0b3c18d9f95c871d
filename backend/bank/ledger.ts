import Big from 'big.js';
import { fullName, type Customer, type Limit } from './customer.ts';
import { CODES, Refusal } from './reply.ts';

/** One row of the transaction history, with the member names of the wire. */
export type Movement = {
  transactionRequestType: string;
  transactionRequestTypeDesc?: string;
  /** "DR" takes money out of the wallet, "CR" brings it in. */
  transactionType: 'DR' | 'CR';
  walletTransactionStatus: string;
  amount: number;
  feesAmount: number;
  vatAmount: number;
  transactionRefNumber: string;
  transactionDateTime: string;
  transactionDescription?: string;
  beneficiaryName?: string;
  nickname?: string;
  mobileNumber?: string;
  iban?: string;
  bankName?: string;
  showSplitBill?: boolean;
  [member: string]: unknown;
};

export type Booking = Pick<Movement, 'transactionRequestType' | 'transactionType'> &
  Partial<Omit<Movement, 'amount' | 'feesAmount' | 'vatAmount'>> & {
    amount: string | number;
    fees?: string | number;
    vat?: string | number;
  };

let references = 40718262;
export const newReference = (): string => String(++references);

const AHEAD_OF_UTC = 3 * 3_600_000;

/** The bank's own time, so that a transaction's day is the one that customers mean. */
export const bankTime = (moment = Date.now()): string =>
  new Date(moment + AHEAD_OF_UTC).toISOString().replace('Z', '+03:00');

type Sum = Pick<Booking, 'transactionType' | 'amount' | 'fees' | 'vat'>;

const limitsOf = ({ limits }: Customer, { transactionType }: Sum): Limit[] =>
  limits.filter(({ name }) =>
    name.endsWith(transactionType === 'DR' ? 'OutgoingLimit' : 'IncomingLimit'),
  );

/** Refuses what `book` would refuse, and changes nothing: for a preparation, before it sends a code. */
export function requireRoom(customer: Customer, sum: Sum): void {
  const value = new Big(sum.amount);
  if (value.lte(0)) throw new Refusal(CODES.invalidData);
  const total = value.plus(sum.fees ?? 0).plus(sum.vat ?? 0);
  if (sum.transactionType === 'DR' && total.gt(customer.balance))
    throw new Refusal(CODES.balanceTooLow);
  if (limitsOf(customer, sum).some(({ remaining }) => value.gt(remaining)))
    throw new Refusal(CODES.limitExceeded);
}

/**
 * The one way in which money moves: balance, limits and history change together.
 * What the customer cannot pay is refused, and nothing changes.
 */
export function book(customer: Customer, booking: Booking): Movement {
  requireRoom(customer, booking);
  const { amount, fees = 0, vat = 0 } = booking;
  const value = new Big(amount);
  for (const limit of limitsOf(customer, booking))
    limit.remaining = new Big(limit.remaining).minus(value).toNumber();
  const goesOut = booking.transactionType === 'DR';
  const total = value.plus(fees).plus(vat);
  const balance = new Big(customer.balance);
  customer.balance = (goesOut ? balance.minus(total) : balance.plus(value)).toFixed(2);
  return note(customer, booking);
}

/** A row of the history alone: for what is free. */
export function note(customer: Customer, booking: Booking): Movement {
  const { amount, fees = 0, vat = 0, ...rest } = booking;
  const movement: Movement = {
    walletTransactionStatus: 'completed',
    transactionRefNumber: newReference(),
    transactionDateTime: bankTime(),
    ...rest,
    amount: Number(amount),
    feesAmount: Number(fees),
    vatAmount: Number(vat),
  };
  customer.movements.unshift(movement);
  return movement;
}

type Payment = Pick<Booking, 'amount' | 'fees' | 'vat'> &
  Pick<
    Movement,
    'transactionRequestType' | 'transactionRequestTypeDesc' | 'transactionDescription'
  >;

/** Money from one wallet to another: on both sides, or not at all. Fees are the payer's. */
export function transfer(payer: Customer, receiver: Customer, payment: Payment): Movement {
  const incoming: Booking = {
    ...payment,
    ...person(payer),
    transactionType: 'CR',
    fees: 0,
    vat: 0,
  };
  if (payer === receiver) throw new Refusal(CODES.invalidData);
  requireRoom(receiver, incoming);
  const paid = book(payer, { ...payment, ...person(receiver), transactionType: 'DR' });
  book(receiver, { ...incoming, transactionRefNumber: paid.transactionRefNumber });
  return paid;
}

const person = (customer: Customer): Pick<Movement, 'beneficiaryName' | 'mobileNumber'> => ({
  beneficiaryName: fullName(customer),
  mobileNumber: customer.mobileNumber,
});
