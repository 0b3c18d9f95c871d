import { DestroyRef, inject, Service } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import {
  CustomerSession,
  EmbeddedBrowser,
  oneAtATime,
  succeeded,
  UnconfirmedPayment,
} from '@quorvin-mobile/utility';
import {
  catchError,
  defaultIfEmpty,
  EMPTY,
  filter,
  from,
  ignoreElements,
  Observable,
  of,
  switchMap,
  take,
  takeUntil,
} from 'rxjs';
import { environment } from '../../../environments/environment';
import { Outcome } from '../../pay-shared/components/rows/detail-row';
import { CustomerMessages } from '../../pay-shared/services/customer-messages.service';
import { PayHelperService } from '../../pay-shared/services/helper.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import {
  CardCheckOut,
  CardPayment,
  CardTopUp,
  CardTopUpStatus,
  HyperPayAddBalanceService,
  isSecondGateway,
} from './hyper-pay-add-balance.service';

/** The last payment by card, whatever has become of it. */
export type CardTopUpReceipt = { outcome: Outcome; status?: CardTopUpStatus; time: string };

/** The steps of a top-up by card. A payment goes on when its screen is left. */
@Service()
export class CardTopUpService {
  private readonly cards = inject(HyperPayAddBalanceService);
  private readonly session = inject(CustomerSession);
  private readonly browser = inject(EmbeddedBrowser);
  private readonly messages = inject(CustomerMessages);
  private readonly helper = inject(PayHelperService);
  private readonly translate = inject(TranslateService);
  private readonly router = inject(Router);
  private readonly once = oneAtATime();

  readonly receipt = this.session.state<CardTopUpReceipt | undefined>(() => undefined);
  /** The check-out of which the customer has read that nobody knows its end. It holds up no other. */
  private readonly toldAbout = this.session.state<string | null>(() => null);

  /** What has been quoted before no longer counts. */
  begin(): void {
    this.cards.topUp.set(undefined);
  }

  /** Leads on to the confirmation once the bank has named its fees, unless the screen has been left. */
  getQuote(order: CardTopUp, screen: DestroyRef): void {
    const quote = this.once(() => this.cards.getFees(order.amount, order.cardBrand));
    quote.pipe(takeUntilDestroyed(screen)).subscribe({
      next: (reply) => {
        if (!succeeded(reply)) return;
        this.cards.topUp.set({ ...reply.response, ...order });
        void this.router.navigateByUrl(address(PAGES.ADDBALANCE, PAGES.HYPERPAY_CONFIRM));
      },
      error: () => undefined,
    });
  }

  /** A payment that went through meanwhile takes the place of a new one. */
  confirmAddBalance(topUp: CardTopUp): void {
    this.once(() =>
      this.lastPayment().pipe(
        switchMap((last) => (last?.isPaid ? of(last) : this.pay(topUp))),
        catchError((failure: unknown) => this.endWithout(failure)),
      ),
    ).subscribe((payment) => {
      if (!payment.isPaid) return;
      this.finish(payment);
      void this.router.navigateByUrl(address(PAGES.ADDBALANCE, PAGES.HYPERPAY_RESULT));
    });
  }

  /** The card form has ended; only the bank knows how. */
  askForResult(): void {
    if (this.receipt()) return;
    this.once(() =>
      this.cards.paymentStatus({ movesMoney: true }).pipe(
        catchError((failure: unknown) => this.endWithout(failure)),
        defaultIfEmpty(undefined),
      ),
    ).subscribe((payment) => this.finish(payment));
  }

  private lastPayment(): Observable<CardPayment | undefined> {
    const { pending } = this.cards;
    if (!pending || pending === this.toldAbout()) return of(undefined);
    return this.cards.paymentStatus({ movesMoney: true, showErrorsMsg: false });
  }

  /** Tells the outcome at the second gateway. The card form has a screen of its own, which asks for it. */
  private pay(topUp: CardTopUp): Observable<CardPayment> {
    return this.cards.checkOutId(topUp).pipe(
      switchMap((checkOut) => {
        // Whoever has gone back meanwhile may want another amount, which the card form does not name.
        if (!checkOut || this.cards.topUp() !== topUp) return EMPTY;
        this.receipt.set(undefined);
        if (isSecondGateway(checkOut)) return this.openClickPay(checkOut);
        // One more tap on Confirm would take the check-out away from its form.
        const form = address(PAGES.ADDBALANCE, PAGES.HYPERPAY_CARD);
        return from(this.router.navigateByUrl(form)).pipe(ignoreElements());
      }),
    );
  }

  private openClickPay({ redirectUrl }: CardCheckOut): Observable<CardPayment> {
    const { origin, protocol } = new URL(redirectUrl, document.baseURI);
    if (protocol !== 'https:' && origin !== location.origin) {
      this.messages.tell('error', 'API_ERRORS.ERR_E430210');
      return EMPTY;
    }
    const closeCaption = this.translate.instant('General_Text.close-btn') as string;
    const look = { closeCaption, withAddress: !environment.production };
    return this.browser.open(redirectUrl, look).pipe(
      filter((page) => page.includes('result')),
      take(1),
      takeUntil(this.session.ended),
      switchMap(() => this.cards.paymentStatus({ movesMoney: true })),
    );
  }

  private finish(payment?: CardPayment): void {
    const outcome = payment ? (payment.isPaid ? 'success' : 'failure') : 'unconfirmed';
    this.cards.topUp.set(undefined);
    this.receipt.set({ outcome, status: payment?.status, time: this.helper.getFullDate() });
  }

  /** The customer has been told. */
  private endWithout(failure: unknown): Observable<never> {
    if (failure instanceof UnconfirmedPayment) {
      this.toldAbout.set(this.cards.pending);
      this.cards.topUp.set(undefined);
    }
    return EMPTY;
  }
}
