import { randomUUID } from 'node:crypto';
import Big from 'big.js';
import { sendCode, takeCode } from '../bank/codes.ts';
import type { Customer } from '../bank/customer.ts';
import { findCustomer } from '../bank/customers.ts';
import type { Call, Family } from '../bank/family.ts';
import { book, requireRoom, transfer, type Movement } from '../bank/ledger.ts';
import { CODES, ok, Refusal } from '../bank/reply.ts';

type Order = {
  mobileNumber: string;
  amount: string | number;
  note?: string;
  /** The id of a gift's envelope. */
  giftCategory?: string;
};
type Result = { mobileNumber?: string; status: string; transactionId?: string };
type Prepared = { transactionId: string; orders: Order[] };

const PATH = 'transfer-management/v1/w2w/:walletNumber/transfer';
/** Refused with a code that the wallet has no text for. */
const REFUSED = '0590000001';
/** Paid, but missing in the answer. */
const UNTOLD = '0590000002';

const family: Family = [
  {
    method: 'POST',
    path: 'cards-management/v1/:walletNumber/fees/wallet-to-wallet',
    // In another order than asked: quotes belong to persons by their number.
    answer: (call) => ok({ requests: ordersOf(call).map(quote).reverse() }),
  },
  {
    method: 'POST',
    path: `${PATH}/prepare`,
    answer: (call) => {
      const orders = ordersOf(call);
      const total = (of: (order: Order) => string | number): string =>
        orders.reduce((sum, order) => sum.plus(of(order)), new Big(0)).toFixed(2);
      requireRoom(call.customer, {
        transactionType: 'DR',
        amount: total(({ amount }) => amount),
        fees: total((order) => chargesOf(order).fees),
        vat: total((order) => chargesOf(order).vat),
      });
      const prepared: Prepared = { transactionId: randomUUID(), orders };
      const otpRef = sendCode('wallet transfer', call.customer, prepared);
      return ok({ otpRef }, { authentication: { transactionId: prepared.transactionId } });
    },
  },
  {
    method: 'POST',
    path: `${PATH}/confirm`,
    answer: ({ customer, body }) => {
      const { otpRef, otp, authentication } = body;
      const prepared = takeCode<Prepared>('wallet transfer', customer, otpRef, otp);
      const { transactionId } = authentication as Partial<Prepared>;
      if (transactionId !== prepared.transactionId) throw new Refusal(CODES.invalidData);
      const results = prepared.orders.map((order) => ({ order, result: pay(customer, order) }));
      const told = results.filter(({ order }) => order.mobileNumber !== UNTOLD);
      // Those of gifts name their receivers, and come in another order than sent.
      if (told.some(({ order }) => order.giftCategory)) told.reverse();
      return ok({ transferRequestsResult: told.map(({ result }) => result) });
    },
  },
];

function ordersOf({ body }: Call): Order[] {
  const orders = body['requests'];
  if (!Array.isArray(orders) || !orders.length) throw new Refusal(CODES.invalidData);
  return orders as Order[];
}

/** One per cent, at least a riyal, and the VAT on it. Gifts are free. */
function chargesOf({ amount, giftCategory }: Order): { fees: string; vat: string } {
  if (giftCategory) return { fees: '0.00', vat: '0.00' };
  const share = new Big(amount).times('0.01').round(2);
  const fees = share.lt(1) ? new Big(1) : share;
  return { fees: fees.toFixed(2), vat: fees.times('0.15').toFixed(2) };
}

function quote(order: Order): object {
  const { fees, vat } = chargesOf(order);
  const amount = new Big(order.amount).toFixed(2);
  return { ...order, amount, feesAmount: fees, vatAmount: vat };
}

/** One person's refusal does not stop the others. */
function pay(customer: Customer, order: Order): Result {
  const { mobileNumber, giftCategory } = order;
  const receiver = giftCategory ? { mobileNumber } : {};
  try {
    if (mobileNumber === REFUSED) throw new Refusal('E200999');
    const { transactionRefNumber } = send(customer, order);
    return { ...receiver, status: 'I000000', transactionId: transactionRefNumber };
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    return { ...receiver, status: error.code };
  }
}

/** Whoever has no wallet gets an invitation, and the money waits. */
function send(customer: Customer, order: Order): Movement {
  const { mobileNumber, amount, note, giftCategory } = order;
  const payment = { amount, ...chargesOf(order), transactionDescription: note };
  const gift = giftCategory ? giftOf(giftCategory, note) : {};
  const receiver = findCustomer({ mobileNumber, hasWallet: true });
  if (receiver)
    return transfer(customer, receiver, {
      ...payment,
      transactionRequestType: 'PAY_WALLET',
      ...gift,
    });
  return book(customer, {
    ...payment,
    mobileNumber,
    transactionType: 'DR',
    transactionRequestType: 'COUT_MOBILE',
    ...gift,
    walletTransactionStatus: 'initiated',
  });
}

/** The history counts the occasions in its own way: a birthday is 1 there, a newborn 2. */
function giftOf(template: string, message = ''): Partial<Movement> {
  const occasion = { 1: 2, 2: 1 }[template[0]] ?? template[0];
  return {
    transactionRequestType: 'COUT_GIFT',
    transactionRequestTypeDesc: `Gift#${occasion}`,
    transactionDescription: `${message}#${template}`,
  };
}

export default family;
