import { randomUUID } from 'node:crypto';
import { isDeepStrictEqual } from 'node:util';
import Big from 'big.js';
import { sendCode, takeCode } from './codes.ts';
import type { Call } from './family.ts';
import { requireRoom, type Booking } from './ledger.ts';
import { CODES, ok, Refusal, type Reply } from './reply.ts';

/** The wallet's own fee, that of the bank or network behind it, and the VAT on each: numbers and texts. */
export type Charges = {
  feeAmount: string;
  vatAmount: number;
  bankFeeAmount: number;
  bankVatAmount: string;
};

export const chargesOf = (own: Big, others: Big): Charges => ({
  feeAmount: own.toFixed(2),
  vatAmount: own.times('0.15').round(2).toNumber(),
  bankFeeAmount: others.toNumber(),
  bankVatAmount: others.times('0.15').toFixed(2),
});

/** Both parts as one, for the ledger. */
export const sumOf = (charges: Charges): Pick<Booking, 'fees' | 'vat'> => ({
  fees: new Big(charges.feeAmount).plus(charges.bankFeeAmount).toFixed(2),
  vat: new Big(charges.vatAmount).plus(charges.bankVatAmount).toFixed(2),
});

/** An order repeats what has been quoted, and names its fees otherwise. */
export const isAsQuoted = (order: Call['body'], charges: Charges): boolean =>
  order['feesAmount'] === charges.feeAmount &&
  order['vatAmount'] === charges.vatAmount &&
  order['bankFeesAmount'] === charges.bankFeeAmount &&
  order['bankVatAmount'] === charges.bankVatAmount;

type Prepared = { authentication: Reply['authentication']; booking: Booking };

/** Sends a code for the transfer. */
export function prepare(flow: string, { customer }: Call, booking: Booking): Reply {
  requireRoom(customer, booking);
  const authentication = { transactionId: randomUUID(), preferredAuthenticationMethod: 'smsToken' };
  const prepared: Prepared = { authentication, booking };
  return ok({ otpRef: sendCode(flow, customer, prepared) }, { authentication });
}

/** What was prepared, for the code and the whole `authentication` that came with it. */
export function takePrepared(flow: string, { customer, body }: Call): Booking {
  const { authentication, otp, otpRef } = body;
  const prepared = takeCode<Prepared>(flow, customer, otpRef, otp);
  if (!isDeepStrictEqual(authentication, prepared.authentication))
    throw new Refusal(CODES.invalidData);
  return prepared.booking;
}
