import { HttpErrorResponse } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import {
  CallManner,
  CustomerSession,
  endpoint,
  IN_BACKGROUND,
  PayXhrService,
  Reply,
  ReplyAlerts,
  STATUSTYPE,
  StorageService,
  succeeded,
} from '@quorvin-mobile/utility';
import { map, Observable, tap } from 'rxjs';
import { Charges } from '../../pay-shared/components/rows/charges';
import { LOCALSTORAGEENUM } from '../../pay-shared/enums/local-storage.keys.enum';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';

/** A payment card that the card gateway has kept for top-ups. */
export type SavedTopUpCard = {
  registrationId: string;
  cardBrand: string;
  lastDigits: string;
  embossingName: string;
};

/** A top-up as the customer wants it, with the bank's quote for it. */
export type CardTopUp = Charges & {
  cardBrand: string;
  amount: number;
  /** Only a saved card has one. */
  registrationId?: string;
};

/** The bank's answer to a check-out: one payment with three references. */
type CardCheckOut = {
  paymentGateway?: string;
  /** The card form's check-out, or the address of the second gateway's page. */
  redirectUrl: string;
  transactionRefNumber: string;
  checkoutId: string;
};

/** What stays stored of a check-out until somebody knows its end, or nobody can any more. */
export type OpenCheckOut = {
  walletNumber: string;
  /** By which the bank is asked about it. */
  reference: string;
  /** In milliseconds. */
  begun: number;
  /** The customer has read that nobody knows its end. */
  isTold?: boolean;
  paymentGateway?: string;
  /** As confirmed: the bank's later answers name only half of the fees. */
  quote: Charges & { amount?: number };
};

/** The last check-out of this run. */
export type CardPaymentUnderWay = OpenCheckOut & {
  /** As in `CardCheckOut`. */
  redirectUrl: string;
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

export type CardPayment = Pick<OpenCheckOut, 'quote'> & {
  isPaid: boolean;
  status?: CardTopUpStatus;
};

const { REQUEST_ID } = LOCALSTORAGEENUM;
const NOT_CHARGED = 'E200057';
const UNDER_WAY = 'E200058';
const NOT_FOUND = 404;
/** In milliseconds: 30 days, after which a gateway has settled or dropped every payment. */
const KEPT_FOR = 30 * 86_400_000;

/** Its page opens in a browser of its own, in place of the card form. */
export const isSecondGateway = (payment?: { paymentGateway?: string }): boolean =>
  payment?.paymentGateway === 'CLICKPAY';

/** By a warning the second gateway says that it has taken a payment, and will look at it once more. */
const isPaid = (checkOut: OpenCheckOut, reply: Reply): boolean =>
  succeeded(reply) || (isSecondGateway(checkOut) && reply.status.type === STATUSTYPE.WARNING);

/** The bank knows that the card was not charged, or no such check-out. */
const isUnpaid = ({ status }: Reply, httpStatus: number): boolean =>
  status.code === NOT_CHARGED || httpStatus === NOT_FOUND;

/** Why nobody knows the end yet: the gateway has taken the payment, and is still at it. */
export const isCharging = (failure: unknown): boolean =>
  failure instanceof HttpErrorResponse &&
  (failure.error as Partial<Reply> | null)?.status?.code === UNDER_WAY;

/** The top-up by debit or credit card. */
@Service()
export class HyperPayAddBalanceService {
  private readonly xhr = inject(PayXhrService);
  private readonly session = inject(CustomerSession);
  private readonly shared = inject(PaySharedDataService);
  private readonly storage = inject(StorageService);
  private readonly alerts = inject(ReplyAlerts);

  /** What waits for the customer's confirmation. */
  readonly topUp = this.session.state<CardTopUp | undefined>(() => undefined);
  /** The payment of this run whose outcome the bank has not told yet. */
  readonly checkOut = this.session.state<CardPaymentUnderWay | undefined>(() => undefined);

  /** References of the check-outs whose unknown end this session has told. They hold up no other. */
  private readonly toldAbout = this.session.state<string[]>(() => []);

  /** The customer's check-outs that nobody knows the end of, the last one first, from all tabs and earlier starts. */
  get pending(): OpenCheckOut[] {
    const { walletNumber } = this.shared.walletInfo();
    return this.stored.filter((one) => one.walletNumber === walletNumber);
  }

  private get stored(): OpenCheckOut[] {
    const entry = this.storage.get<OpenCheckOut[] | number>(REQUEST_ID);
    // The application before this one kept a bare check-out id there.
    const kept = Array.isArray(entry) ? entry : [];
    return kept.filter(({ begun }) => Date.now() - begun < KEPT_FOR);
  }

  /** Leads to the transactions, once for each check-out that nobody knows the end of. False when there is nothing new to tell. */
  tellUnknown(checkOuts: OpenCheckOut[]): boolean {
    const isNew = checkOuts.some(
      ({ reference, isTold }) => !isTold && !this.toldAbout().includes(reference),
    );
    if (isNew) this.noteTold(checkOuts, this.alerts.leadToTransactions());
    return isNew;
  }

  /** `read` answers the customer's OK. */
  noteTold(checkOuts: OpenCheckOut[], read: Observable<unknown>): void {
    const references = checkOuts.map(({ reference }) => reference);
    this.toldAbout.update((told) => [...told, ...references]);
    read.subscribe(() => this.keepTold(checkOuts));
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

  getFees(amount: number, cardBrand: string): Observable<Reply<Charges>> {
    const query = endpoint`fees/hyperpay-topup?amount=${amount}&card-brand=${cardBrand.toLowerCase()}`;
    return this.xhr.call({ method: 'GET', endPoint: this.shared.cardsPath() + query });
  }

  /** No money moves before the customer pays at the gateway. */
  checkOutId(topUp: CardTopUp): Observable<CardPaymentUnderWay | undefined> {
    const { cardBrand, amount, registrationId } = topUp;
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
      map((reply) => (succeeded(reply) ? this.keep(reply.response!, topUp) : undefined)),
    );
  }

  /** What has become of a check-out. Fails while nobody knows; once the bank has told the end, nobody asks again. */
  paymentStatus(
    checkOut: OpenCheckOut,
    options: CallManner & { movesMoney?: boolean },
  ): Observable<CardPayment> {
    const status = endpoint`credit-topup/${checkOut.reference}/status`;
    return this.xhr
      .call<CardTopUpStatus>({
        method: 'GET',
        endPoint: this.shared.cardsPath() + status,
        success: (reply) => isPaid(checkOut, reply),
        tellsEnd: (reply, httpStatus) => isPaid(checkOut, reply) || isUnpaid(reply, httpStatus),
        ...options,
      })
      .pipe(
        map((reply) => ({
          isPaid: isPaid(checkOut, reply),
          quote: checkOut.quote,
          status: reply.response,
        })),
        tap(() => this.forget(checkOut)),
      );
  }

  private keep(
    { paymentGateway, redirectUrl, transactionRefNumber }: CardCheckOut,
    { cardBrand, amount, feeAmount, vatAmount, bankFeeAmount, bankVatAmount }: CardTopUp,
  ): CardPaymentUnderWay {
    const open: OpenCheckOut = {
      walletNumber: this.shared.walletInfo().walletNumber!,
      reference: isSecondGateway({ paymentGateway }) ? transactionRefNumber : redirectUrl,
      begun: Date.now(),
      paymentGateway,
      quote: { amount, feeAmount, vatAmount, bankFeeAmount, bankVatAmount },
    };
    this.storage.set(REQUEST_ID, [open, ...this.stored]);
    const checkOut = { ...open, redirectUrl, cardBrand };
    this.checkOut.set(checkOut);
    return checkOut;
  }

  /** Else a payment that its gateway never settles would be told at every start. */
  private keepTold(checkOuts: OpenCheckOut[]): void {
    const isRead = ({ reference }: OpenCheckOut) =>
      checkOuts.some((one) => one.reference === reference);
    const kept = this.stored.map((one) => (isRead(one) ? { ...one, isTold: true } : one));
    if (kept.length) this.storage.set(REQUEST_ID, kept);
  }

  private forget({ reference }: OpenCheckOut): void {
    const others = this.stored.filter((one) => one.reference !== reference);
    if (others.length) this.storage.set(REQUEST_ID, others);
    else this.storage.remove(REQUEST_ID);
    if (this.checkOut()?.reference === reference) this.checkOut.set(undefined);
  }
}
