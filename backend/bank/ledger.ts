import Big from 'big.js';
import type { Customer } from './customer.ts';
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

/**
 * The one way in which money moves: balance, limits and history change together.
 * What the customer cannot pay is refused, and nothing changes.
 */
export function book(customer: Customer, booking: Booking): Movement {
  const { amount, fees = 0, vat = 0, ...rest } = booking;
  const value = new Big(amount);
  const total = value.plus(fees).plus(vat);
  if (value.lte(0)) throw new Refusal(CODES.invalidData);
  const goesOut = booking.transactionType === 'DR';
  const limits = customer.limits.filter(({ name }) =>
    name.endsWith(goesOut ? 'OutgoingLimit' : 'IncomingLimit'),
  );
  if (goesOut && total.gt(customer.balance)) throw new Refusal(CODES.balanceTooLow);
  if (limits.some(({ remaining }) => value.gt(remaining))) throw new Refusal(CODES.limitExceeded);

  for (const limit of limits) limit.remaining = new Big(limit.remaining).minus(value).toNumber();
  const balance = new Big(customer.balance);
  customer.balance = (goesOut ? balance.minus(total) : balance.plus(value)).toFixed(2);
  const movement: Movement = {
    walletTransactionStatus: 'completed',
    transactionRefNumber: newReference(),
    transactionDateTime: bankTime(),
    ...rest,
    amount: value.toNumber(),
    feesAmount: Number(fees),
    vatAmount: Number(vat),
  };
  customer.movements.unshift(movement);
  return movement;
}
