import { DestroyRef, inject, Service } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import {
  CustomerSession,
  DEBUG_LOG,
  endpoint,
  isAccepted,
  oneAtATime,
  PaymentSheet,
  PaymentSheetRequest,
  PaymentToken,
  PayXhrService,
  Reply,
  RouteService,
  whenAnswered,
  whenDone,
} from '@quorvin-mobile/utility';
import { filter, from, Observable, switchMap, takeUntil } from 'rxjs';
import { Charges, chargesOf } from '../../pay-shared/components/rows/charges';
import { environment } from '../../../environments/environment';
import { CustomerMessages } from '../../pay-shared/services/customer-messages.service';
import { PayHelperService } from '../../pay-shared/services/helper.service';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { topUpTotal } from '../top-up-rows';
import { isSecondGateway } from './hyper-pay-add-balance.service';

/** A top-up as the customer wants it, with the bank's quote for it. */
export type ApplePayTopUp = Charges & {
  cardBrand: string;
  amount: number;
  paymentGateway?: string;
};

/** The last top-up that the bank has taken. */
export type ApplePayReceipt = ApplePayTopUp & {
  transactionRefNumber?: string;
  time: string;
};

/** Cards that pay by Apple Pay have names of their own at the bank, such as "mada_apay". */
const codeOf = ({ cardBrand }: ApplePayTopUp): string => `${cardBrand.toLowerCase()}_apay`;

/** The top-up by Apple Pay. It goes on when its screen is left. */
@Service()
export class ApplePayAddBalanceService {
  private readonly xhr = inject(PayXhrService);
  private readonly session = inject(CustomerSession);
  private readonly sheet = inject(PaymentSheet);
  private readonly shared = inject(PaySharedDataService);
  private readonly messages = inject(CustomerMessages);
  private readonly helper = inject(PayHelperService);
  private readonly translate = inject(TranslateService);
  private readonly router = inject(Router);
  private readonly route = inject(RouteService);
  private readonly log = inject(DEBUG_LOG);
  private readonly once = oneAtATime();

  /** What waits for the customer's confirmation. */
  readonly topUp = this.session.state<ApplePayTopUp | undefined>(() => undefined);
  readonly receipt = this.session.state<ApplePayReceipt | undefined>(() => undefined);

  /** Leads on to the confirmation once the bank has named its fees, unless the screen has been left. */
  getQuote(order: ApplePayTopUp, screen: DestroyRef): void {
    const quote = this.once(() => this.getapplePayFees(order));
    quote.pipe(takeUntilDestroyed(screen)).subscribe(
      whenDone((reply) => {
        const { paymentGateway, ...fees } = reply.response ?? {};
        // A mada card is charged the bare amount, whatever the quote says.
        this.topUp.set({ paymentGateway, ...(order.cardBrand !== 'MADA' && fees), ...order });
        void this.router.navigateByUrl(address(PAGES.ADDBALANCE, PAGES.APPLEPAY_CONFIRM));
      }),
    );
  }

  pay(topUp: ApplePayTopUp): void {
    // Paid already: the button stands until the next screen does.
    if (this.topUp() !== topUp) return;
    this.once(() =>
      from(this.askCustomer(topUp)).pipe(
        takeUntil(this.session.ended),
        filter((token) => !!token),
        switchMap((token) => this.applePayCheckOutId(topUp, token)),
      ),
    ).subscribe(
      whenAnswered(
        (reply) => {
          if (!isAccepted(reply)) return;
          const { transactionRefNumber } = reply.response ?? {};
          this.receipt.set({ ...topUp, transactionRefNumber, time: this.helper.getFullDate() });
          this.topUp.set(undefined);
          void this.route.openReceipt(address(PAGES.ADDBALANCE, PAGES.APPLEPAY_RESULT));
        },
        () => this.topUp.set(undefined),
      ),
    );
  }

  /** Without a token nothing is paid; the customer has cancelled, or been told. */
  private async askCustomer(topUp: ApplePayTopUp): Promise<PaymentToken | undefined> {
    try {
      return await this.sheet.pay(this.requestFor(topUp), environment.SAMPLE_PAYMENT_SHEET);
    } catch (failure) {
      this.log(failure);
      this.messages.tell('error', 'API_ERRORS.ERR_E430210');
      return undefined;
    }
  }

  private requestFor(topUp: ApplePayTopUp): PaymentSheetRequest {
    const text = (key: string): string => this.translate.instant(key) as string;
    const { APPLE_PAY_MERCHANT, APPLE_PAY_MERCHANT_CLICKPAY } = environment;
    return {
      merchantId: isSecondGateway(topUp) ? APPLE_PAY_MERCHANT_CLICKPAY : APPLE_PAY_MERCHANT,
      purpose: text('Home.balance.add'),
      purposeFees: text('Apple-Pay.FND_CARD_VISA_FEES'),
      totalLbl: text('Apple-Pay.FND_CARD_TOTAL_AMT_APPLE'),
      amount: topUp.amount,
      fees: chargesOf(topUp).round(2).toNumber(),
      total: topUpTotal(topUp).round(2).toNumber(),
      countryCode: 'SA',
      currencyCode: 'SAR',
      selectedNetwork: topUp.cardBrand.toLowerCase(),
    };
  }

  private getapplePayFees(
    order: ApplePayTopUp,
  ): Observable<Reply<Charges & { paymentGateway?: string }>> {
    const query = endpoint`fees/applepay-topup?amount=${order.amount}&card-brand=${codeOf(order)}`;
    return this.xhr.call({ method: 'GET', endPoint: this.shared.cardsPath() + query });
  }

  private applePayCheckOutId(
    topUp: ApplePayTopUp,
    token: PaymentToken,
  ): Observable<Reply<{ transactionRefNumber: string }>> {
    return this.xhr.call({
      endPoint: this.shared.cardsPath() + 'applepay-topup/check-out',
      body: {
        ...(isSecondGateway(topUp)
          ? { clickPayApplePayToken: token }
          : { applePayToken: JSON.stringify(token.paymentData) }),
        amount: topUp.amount,
        cardBrand: codeOf(topUp),
        deviceInfo: this.shared.deviceInfo(),
      },
      success: isAccepted,
      movesMoney: true,
    });
  }
}
