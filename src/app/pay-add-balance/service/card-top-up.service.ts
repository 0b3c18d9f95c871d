import { DestroyRef, inject, Service } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import {
  CustomerSession,
  EmbeddedBrowser,
  NetworkService,
  oneAtATime,
  PayXhrService,
  RouteService,
  UnconfirmedPayment,
  whenAnswered,
  whenDone,
} from '@quorvin-mobile/utility';
import {
  catchError,
  defaultIfEmpty,
  EMPTY,
  filter,
  forkJoin,
  from,
  ignoreElements,
  map,
  Observable,
  of,
  switchMap,
  take,
  takeUntil,
  tap,
} from 'rxjs';
import { environment } from '../../../environments/environment';
import { Outcome } from '../../pay-shared/components/rows/detail-row';
import { CustomerMessages } from '../../pay-shared/services/customer-messages.service';
import { PayHelperService } from '../../pay-shared/services/helper.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import {
  CardPayment,
  CardPaymentUnderWay,
  CardTopUp,
  HyperPayAddBalanceService,
  isSecondGateway,
  OpenCheckOut,
} from './hyper-pay-add-balance.service';

/** The last payment by card, whatever has become of it. */
export type CardTopUpReceipt = Partial<CardPayment> & { outcome: Outcome; time: string };

/** The steps of a top-up by card. A payment goes on when its screen is left. */
@Service()
export class CardTopUpService {
  private readonly cards = inject(HyperPayAddBalanceService);
  private readonly xhr = inject(PayXhrService);
  private readonly network = inject(NetworkService);
  private readonly session = inject(CustomerSession);
  private readonly browser = inject(EmbeddedBrowser);
  private readonly messages = inject(CustomerMessages);
  private readonly helper = inject(PayHelperService);
  private readonly translate = inject(TranslateService);
  private readonly router = inject(Router);
  private readonly route = inject(RouteService);
  private readonly once = oneAtATime();

  readonly receipt = this.session.state<CardTopUpReceipt | undefined>(() => undefined);

  /** What has been quoted before no longer counts. */
  begin(): void {
    this.cards.topUp.set(undefined);
  }

  /** Leads on to the confirmation once the bank has named its fees, unless the screen has been left. */
  getQuote(order: CardTopUp, screen: DestroyRef): void {
    const quote = this.once(() => this.cards.getFees(order.amount, order.cardBrand));
    quote.pipe(takeUntilDestroyed(screen)).subscribe(
      whenDone((reply) => {
        this.cards.topUp.set({ ...reply.response, ...order });
        void this.router.navigateByUrl(address(PAGES.ADDBALANCE, PAGES.HYPERPAY_CONFIRM));
      }),
    );
  }

  /** A payment that went through meanwhile takes the place of a new one. */
  confirmAddBalance(topUp: CardTopUp): void {
    // Without a line nobody could say anything about an earlier payment either.
    if (this.cards.topUp() !== topUp || this.network.checkOfflineRejection()) return;
    this.once(() =>
      this.lastPayment().pipe(
        switchMap((last) => {
          if (last) return of(last);
          return this.tellUnknown() ? EMPTY : this.pay(topUp);
        }),
        takeUntil(this.session.ended),
      ),
    ).subscribe(
      whenAnswered((payment) => {
        if (!payment.isPaid) return;
        this.finish(payment);
        void this.route.openReceipt(address(PAGES.ADDBALANCE, PAGES.HYPERPAY_RESULT));
      }),
    );
  }

  /** The card form has ended; only the bank knows how. Whoever leaves the screen learns it from the balance. */
  askForResult(screen: DestroyRef): void {
    const checkOut = this.cards.checkOut();
    if (this.receipt() || !checkOut) return;
    const result = this.once(() =>
      this.askAbout(checkOut).pipe(
        catchError(() => EMPTY),
        defaultIfEmpty(undefined),
      ),
    );
    result
      .pipe(takeUntil(this.session.ended), takeUntilDestroyed(screen))
      .subscribe((payment) => this.finish(payment));
  }

  /** Always asks: what nobody knew a moment ago may be paid by now. */
  private lastPayment(): Observable<CardPayment | undefined> {
    const { pending } = this.cards;
    if (!pending.length) return of(undefined);
    const answers = pending.map((checkOut) =>
      this.cards
        .paymentStatus(checkOut, { showErrorsMsg: false })
        .pipe(catchError(() => of(undefined))),
    );
    return forkJoin(answers).pipe(map((payments) => payments.find((payment) => payment?.isPaid)));
  }

  /** An earlier payment may still be charged: the customer begins anew. False when there is nothing new to tell. */
  private tellUnknown(): boolean {
    if (!this.cards.tellUnknown(this.cards.pending)) return false;
    this.xhr.moneyMoved.next();
    this.cards.topUp.set(undefined);
    return true;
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

  private openClickPay(checkOut: CardPaymentUnderWay): Observable<CardPayment> {
    const { redirectUrl } = checkOut;
    const { origin, protocol } = new URL(redirectUrl, document.baseURI);
    if (protocol !== 'https:' && origin !== location.origin) {
      this.messages.tell('error', 'API_ERRORS.ERR_E430210');
      return EMPTY;
    }
    const closeCaption = this.translate.instant('General_Text.close-btn') as string;
    const look = { closeCaption, withAddress: !environment.production };
    return this.browser.open(redirectUrl, look).pipe(
      filter((page) => !page || page.includes('result')),
      take(1),
      switchMap(() => this.askAbout(checkOut)),
    );
  }

  /** The card may have been charged: a lost answer is told. */
  private askAbout(checkOut: OpenCheckOut): Observable<CardPayment> {
    return this.cards.paymentStatus(checkOut, { movesMoney: true }).pipe(
      tap({
        error: (failure) => {
          if (!(failure instanceof UnconfirmedPayment)) return;
          this.cards.noteTold([checkOut], failure.read);
          this.cards.topUp.set(undefined);
        },
      }),
    );
  }

  private finish(payment?: CardPayment): void {
    const outcome = payment ? (payment.isPaid ? 'success' : 'failure') : 'unconfirmed';
    this.cards.topUp.set(undefined);
    this.receipt.set({ ...payment, outcome, time: this.helper.getFullDate() });
  }
}
