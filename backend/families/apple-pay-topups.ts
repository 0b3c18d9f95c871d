/*
 * Quotes and books wallet top-ups paid with Apple Pay; the quote, the choice of gateway and the
 * booking itself come from `card-topups.ts`.
 */
import type { Family } from '../bank/family.ts';
import { CODES, ok, Refusal } from '../bank/reply.ts';
import { gatewayFor, quote, topUp } from './card-topups.ts';

const PATH = 'cards-management/v1/:walletNumber';

const family: Family = [
  { method: 'GET', path: `${PATH}/fees/applepay-topup`, answer: quote },
  {
    method: 'POST',
    path: `${PATH}/applepay-topup/check-out`,
    answer: ({ customer, body }) => {
      const { amount, cardBrand, applePayToken, clickPayApplePayToken } = body as Record<
        string,
        string
      >;
      // The amount decides the gateway, and the gateway decides which field counts: an object for
      // CLICKPAY, a string otherwise. A token in the other field is ignored.
      const hasToken =
        gatewayFor(amount) === 'CLICKPAY'
          ? typeof clickPayApplePayToken === 'object'
          : typeof applePayToken === 'string';
      if (!hasToken) throw new Refusal(CODES.invalidData);
      const { transactionRefNumber } = topUp(customer, cardBrand, amount);
      return ok({ transactionRefNumber });
    },
  },
];

export default family;
