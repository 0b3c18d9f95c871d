import { DestroyRef, inject, Service } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import {
  Amount,
  CustomerSession,
  endpoint,
  oneAtATime,
  PayXhrService,
  Reply,
  RouteService,
  succeeded,
  whenAnswered,
  whenDone,
} from '@quorvin-mobile/utility';
import { map, Observable, switchMap } from 'rxjs';
import { PayHelperService } from '../../pay-shared/services/helper.service';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { AtmScanner } from './atm-scanner.service';

/** The bank's charges. */
export type CashWithdrawalFeeQuote = { vatAmount?: Amount; feeAmount?: Amount };

/** The amount stands as it was typed, fee and VAT as they came. */
export type CashWithdrawal = CashWithdrawalFeeQuote & { terminal: string; amount: string };

/** The last withdrawal. */
export type CashWithdrawalReceipt = CashWithdrawal & { referenceNumber?: string; time: string };

/** Cash from one of the bank's ATMs, without a card. */
@Service()
export class CashWithdrawalService {
  private readonly xhr = inject(PayXhrService);
  private readonly session = inject(CustomerSession);
  private readonly shared = inject(PaySharedDataService);
  private readonly helper = inject(PayHelperService);
  private readonly scanner = inject(AtmScanner);
  private readonly router = inject(Router);
  private readonly route = inject(RouteService);
  private readonly once = oneAtATime();

  /** What the customer can confirm. The ATM pays whoever stands before it, so this is gone once the screen closes. */
  readonly quote = this.session.state<CashWithdrawal | undefined>(() => undefined);
  readonly receipt = this.session.state<CashWithdrawalReceipt | undefined>(() => undefined);

  /** Leads on to the confirmation once the ATM and its fees are known, unless the customer has left the screen. */
  startScanning(amount: string, screen: DestroyRef): void {
    const quotes = this.once(() =>
      this.scanner.scan().pipe(
        switchMap((terminal) =>
          this.getCashWithdrawalFees(amount).pipe(map((reply) => ({ reply, terminal }))),
        ),
        takeUntilDestroyed(screen),
      ),
    );
    quotes.subscribe(
      whenAnswered(({ reply, terminal }) => {
        if (!succeeded(reply) || !reply.response) return;
        const { vatAmount, feeAmount } = reply.response;
        this.quote.set({ terminal, vatAmount, feeAmount, amount });
        void this.router.navigateByUrl(address(PAGES.ATM_SERVICES, PAGES.CASH_WITHDRAWAL_CONFIRM));
      }),
    );
  }

  /** After a refusal the customer may try again; what nobody knows the end of is not sent twice. */
  withdraw(quote: CashWithdrawal): void {
    if (!this.quote()) return;
    this.once(() => this.cashWithdraw(quote)).subscribe(
      whenDone(
        (reply) => {
          const { referenceNumber } = reply.response ?? {};
          this.receipt.set({ ...quote, referenceNumber, time: this.helper.getFullDate() });
          this.quote.set(undefined);
          void this.route.openReceipt(address(PAGES.ATM_SERVICES, PAGES.CASH_WITHDRAWAL_RESULT));
        },
        () => this.quote.set(undefined),
      ),
    );
  }

  private getCashWithdrawalFees(amount: string): Observable<Reply<CashWithdrawalFeeQuote>> {
    return this.xhr.call({
      method: 'GET',
      endPoint: this.shared.cardsPath() + endpoint`fees/cash-withdraw?amount=${amount}`,
    });
  }

  private cashWithdraw(quote: CashWithdrawal): Observable<Reply<{ referenceNumber?: string }>> {
    const { terminal, vatAmount, feeAmount, amount } = quote;
    return this.xhr.call({
      endPoint: this.shared.cardsPath() + 'atm/withdraw',
      body: { terminal, vatAmount, feeAmount, amount, deviceInfo: this.shared.deviceInfo() },
      movesMoney: true,
    });
  }
}
