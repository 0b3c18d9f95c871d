import type { PaymentSheetKit } from '@quorvin-mobile/utility';

/** Asks in a browser what the customer would do on an iPhone's payment sheet. */
export const SAMPLE_PAYMENT_SHEET: PaymentSheetKit = {
  check: () => Promise.resolve(),
  pay: ({ totalLbl, total, currencyCode }) =>
    confirm(`${totalLbl}: ${total} ${currencyCode}`)
      ? Promise.resolve('{"paymentData":{}}')
      : Promise.reject('Payment cancelled'),
};
