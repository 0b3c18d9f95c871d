import { Service } from '@angular/core';
import { onPhone } from './host';

export type PaymentSheetRequest = {
  merchantId: string;
  /** The words on the lines of the three amounts. */
  purpose: string;
  purposeFees: string;
  totalLbl: string;
  amount: number;
  fees: number;
  /** What is charged. */
  total: number;
  countryCode: string;
  currencyCode: string;
  /** "mada", "visa" or "master". */
  selectedNetwork: string;
};

/** What the customer's yes is worth to a payment gateway. */
export type PaymentToken = { paymentData?: object };

/** The payment sheet, as the iOS project puts it on the window. Both fail with the phone's own words. */
export type PaymentSheetKit = {
  /** Whether the phone can pay at all. */
  check(): Promise<unknown>;
  /** Answers the token as JSON text. */
  pay(request: PaymentSheetRequest): Promise<string>;
};

const CANCELLED = 'Payment cancelled';

/** Has the customer allow a payment by Apple Pay. No money moves before the token is with the gateway. */
@Service()
export class PaymentSheet {
  /** No token: the customer has cancelled. `standIn` takes the place of the sheet in a browser. */
  async pay(
    request: PaymentSheetRequest,
    standIn?: PaymentSheetKit,
  ): Promise<PaymentToken | undefined> {
    const { paymentSheet } = window as { paymentSheet?: PaymentSheetKit };
    const sheet = onPhone() ? paymentSheet : standIn;
    if (!sheet) throw new Error('no payment sheet');
    await sheet.check();
    try {
      return JSON.parse(await sheet.pay(request)) as PaymentToken;
    } catch (failure) {
      if (failure === CANCELLED) return undefined;
      throw failure;
    }
  }
}
