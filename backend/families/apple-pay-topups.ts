import type { Family } from '../bank/family.ts';
import { book } from '../bank/ledger.ts';
import { CODES, ok, Refusal } from '../bank/reply.ts';
import { feesFor, gatewayFor } from './card-topups.ts';

const PATH = 'cards-management/v1/:walletNumber';

const family: Family = [
  {
    method: 'GET',
    path: `${PATH}/fees/applepay-topup`,
    answer: ({ query }) =>
      ok({ ...feesFor(query['card-brand']), paymentGateway: gatewayFor(query['amount']) }),
  },
  {
    method: 'POST',
    path: `${PATH}/applepay-topup/check-out`,
    answer: ({ customer, body }) => {
      const { amount, cardBrand, applePayToken, clickPayApplePayToken } = body as Record<
        string,
        string
      >;
      const hasToken =
        gatewayFor(amount) === 'CLICKPAY'
          ? typeof clickPayApplePayToken === 'object'
          : typeof applePayToken === 'string';
      if (!hasToken) throw new Refusal(CODES.invalidData);
      const { feeAmount, vatAmount } = feesFor(cardBrand);
      const { transactionRefNumber } = book(customer, {
        transactionType: 'CR',
        transactionRequestType: `CIN_CARD_${cardBrand.toUpperCase()}`,
        amount,
        fees: feeAmount,
        vat: vatAmount,
      });
      return ok({ transactionRefNumber });
    },
  },
];

export default family;
