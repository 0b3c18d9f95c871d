import { HttpErrorResponse } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import {
  CallManner,
  CustomerSession,
  endpoint,
  IN_BACKGROUND,
  PayXhrService,
  Reply,
  settles,
  STATUSTYPE,
  succeeded,
} from '@quorvin-mobile/utility';
import { catchError, EMPTY, filter, map, Observable, of, tap, throwError } from 'rxjs';
import { LOCALSTORAGEENUM } from '../../pay-shared/enums/local-storage.keys.enum';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';

/** A payment card that the card gateway has kept for top-ups. */
export type SavedTopUpCard = {
  registrationId: string;
  cardBrand: string;
  lastDigits: string;
  embossingName: string;
};

/** What a top-up costs besides its amount. What is missing costs nothing. */
export type TopUpFeeQuote = {
  feeAmount?: string | number;
  vatAmount?: string | number;
  bankFeeAmount?: string | number;
  bankVatAmount?: string | number;
};

/** A top-up as the customer wants it, with the bank's quote for it. */
export type CardTopUp = TopUpFeeQuote & {
  cardBrand: string;
  amount: number;
  /** Only a saved card has one. */
  registrationId?: string;
};

/** One payment with three references: see `referenceOf`. */
export type CardCheckOut = {
  paymentGateway?: string;
  /** The card form's check-out, or the address of the second gateway's page. */
  redirectUrl: string;
  transactionRefNumber: string;
  /** Outlives the application as the trace of the payment. */
  checkoutId: string;
};

/** The last check-out of this run. */
export type CardPaymentUnderWay = CardCheckOut & {
  cardBrand: string;
  /** Its card form has been shown. */
  isFormOpen?: boolean;
};

export type CardTopUpStatus = {
  transactionId: string;
  totalTransactionAmount: string | number;
  feeAmount?: string | number;
  vatAmount?: string | number;
};

export type CardPayment = { isPaid: boolean; status?: CardTopUpStatus };

const { REQUEST_ID, REQUEST_WALLET } = LOCALSTORAGEENUM;
const NOT_FOUND = 404;

/** Its page opens in a browser of its own, in place of the card form. */
export const isSecondGateway = (payment?: { paymentGateway?: string }): boolean =>
  payment?.paymentGateway === 'CLICKPAY';

const referenceOf = (checkOut: CardCheckOut): string =>
  isSecondGateway(checkOut) ? checkOut.transactionRefNumber : checkOut.redirectUrl;

/** The top-up by debit or credit card. */
@Service()
export class HyperPayAddBalanceService {
  private readonly xhr = inject(PayXhrService);
  private readonly session = inject(CustomerSession);
  private readonly shared = inject(PaySharedDataService);

  /** What waits for the customer's confirmation. */
  readonly topUp = this.session.state<CardTopUp | undefined>(() => undefined);
  /** The payment whose outcome the bank has not told yet. */
  readonly checkOut = this.session.state<CardPaymentUnderWay | undefined>(() => undefined);

  /** The customer's check-out that nobody knows the end of, also from before the last start. */
  get pending(): string | null {
    const { walletNumber } = this.shared.walletInfo();
    const owner = localStorage.getItem(REQUEST_WALLET) ?? walletNumber;
    const stored = owner === walletNumber ? localStorage.getItem(REQUEST_ID) : null;
    return this.checkOut()?.checkoutId ?? stored;
  }

  getListSavedCards(): Observable<Reply<{ cardList?: SavedTopUpCard[] }>> {
    return this.xhr.call({
      method: 'GET',
      endPoint: this.shared.cardsPath() + 'topup-cards',
      ...IN_BACKGROUND,
    });
  }

  deleteSavedCard(registrationId: string): Observable<Reply> {
    const card = endpoint`topup-cards/${registrationId}`;
    return this.xhr.call({
      method: 'DELETE',
      endPoint: this.shared.cardsPath() + card,
      whenLost: 'Hyper-Pay.unconfirmed',
      movesMoney: false,
    });
  }

  getFees(amount: number, cardBrand: string): Observable<Reply<TopUpFeeQuote>> {
    const query = endpoint`fees/hyperpay-topup?amount=${amount}&card-brand=${cardBrand.toLowerCase()}`;
    return this.xhr.call({ method: 'GET', endPoint: this.shared.cardsPath() + query });
  }

  /** No money moves before the customer pays at the gateway. */
  checkOutId({
    cardBrand,
    amount,
    registrationId,
  }: CardTopUp): Observable<CardCheckOut | undefined> {
    const request = this.xhr.call<CardCheckOut>({
      endPoint: this.shared.cardsPath() + 'credit-topup/check-out',
      body: {
        cardBrand: cardBrand.toLowerCase(),
        amount,
        ...(registrationId && { cardRegistrationId: registrationId }),
        deviceInfo: this.shared.deviceInfo(),
        paymentDescription: 'nothing',
      },
      movesMoney: false,
    });
    return request.pipe(
      map((reply) => (succeeded(reply) ? reply.response : undefined)),
      tap((checkOut) => {
        if (!checkOut) return;
        localStorage.setItem(REQUEST_ID, checkOut.checkoutId);
        localStorage.setItem(REQUEST_WALLET, this.shared.walletInfo().walletNumber!);
        this.checkOut.set({ ...checkOut, cardBrand });
      }),
    );
  }

  /**
   * What has become of the last check-out; ends without a value when there is none, and while the card
   * is being charged. Once the bank has told the end, nobody asks again.
   */
  paymentStatus(options: CallManner & { movesMoney?: boolean }): Observable<CardPayment> {
    const checkOut = this.checkOut();
    const id = this.pending;
    if (!id) return EMPTY;
    const status = endpoint`credit-topup/${checkOut ? referenceOf(checkOut) : id}/status`;
    return this.xhr
      .call<CardTopUpStatus>({
        method: 'GET',
        endPoint: this.shared.cardsPath() + status,
        mayBeUnknown: true,
        ...options,
      })
      .pipe(
        filter((reply) => settles(reply)),
        map((reply) => ({
          isPaid:
            succeeded(reply) ||
            (isSecondGateway(checkOut) && reply.status.type === STATUSTYPE.WARNING),
          status: reply.response,
        })),
        catchError((failure: unknown) =>
          failure instanceof HttpErrorResponse && failure.status === NOT_FOUND
            ? of({ isPaid: false })
            : throwError(() => failure),
        ),
        tap(() => this.forget(id)),
      );
  }

  private forget(id: string): void {
    if (localStorage.getItem(REQUEST_ID) === id)
      for (const key of [REQUEST_ID, REQUEST_WALLET]) localStorage.removeItem(key);
    if (this.checkOut()?.checkoutId === id) this.checkOut.set(undefined);
  }
}
