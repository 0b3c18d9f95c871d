import { inject, Service } from '@angular/core';
import { NavigationStart, Router } from '@angular/router';
import {
  Amount,
  CallManner,
  CustomerSession,
  endpoint,
  endWhenRefused,
  IN_BACKGROUND,
  PayXhrService,
  Reply,
  succeeded,
  whenAnswered,
} from '@quorvin-mobile/utility';
import {
  dematerialize,
  filter,
  map,
  materialize,
  Observable,
  of,
  startWith,
  switchMap,
  takeUntil,
  tap,
} from 'rxjs';
import { WalletDetails } from '../../pay-home/services/wallet-details';
import { CustomerMessages } from './customer-messages.service';
import { PayHelperService } from './helper.service';
import { PaySharedDataService } from './pay-shared-data.service';

/** What the customer can spend, and the IBAN that fills the wallet. */
@Service()
export class BalanceService {
  private readonly xhr = inject(PayXhrService);
  private readonly session = inject(CustomerSession);
  private readonly shared = inject(PaySharedDataService);
  private readonly helper = inject(PayHelperService);
  private readonly messages = inject(CustomerMessages);
  private readonly router = inject(Router);

  /** Both unset until the bank has told them. */
  readonly availableBalance = this.session.state<number | undefined>(() => undefined);
  readonly viban = this.session.state<string | undefined>(() => undefined);
  /** The last request for them has ended without an answer. */
  readonly hasFailed = this.session.state(() => false);

  constructor() {
    // What was there before is no longer true. Whoever shows it next asks for it, or offers to.
    this.xhr.moneyMoved.subscribe(() => {
      this.availableBalance.set(undefined);
      this.hasFailed.set(true);
    });
  }

  /** For every screen that compares an amount with the balance, when it opens. The last one stays until then. */
  refresh(): void {
    this.getWalletDetails().subscribe(whenAnswered());
  }

  /**
   * Has a value only when the wallet holds this much. Before a no the bank is asked again: money may have
   * come in since. Whoever has left the screen by then is led nowhere.
   */
  whenCovered(amount: Amount): Observable<unknown> {
    const isCovered = (): boolean => !this.helper.checkBalance(amount, this.availableBalance());
    if (isCovered()) return of(true);
    const left = this.router.events.pipe(filter((event) => event instanceof NavigationStart));
    return this.getWalletDetails({}).pipe(
      takeUntil(left),
      filter((reply) => succeeded(reply)),
      map(isCovered),
      tap((hasEnough) => hasEnough || this.messages.tell('error', 'API_ERRORS.ERR_E200055')),
      filter(Boolean),
      endWhenRefused,
    );
  }

  /** All that the bank tells together with the balance; `HomeService` spreads the rest. */
  getWalletDetails(manner: CallManner = IN_BACKGROUND): Observable<Reply<WalletDetails>> {
    const { walletNumber } = this.shared.walletInfo();
    const ask = (): Observable<Reply<WalletDetails>> =>
      this.xhr
        .call<WalletDetails>({
          method: 'GET',
          endPoint: endpoint`core-management/v1/wallet/${walletNumber}`,
          ...manner,
        })
        .pipe(
          tap({
            subscribe: () => this.hasFailed.set(false),
            next: (reply) => {
              if (!succeeded(reply) || !reply.response) return;
              this.availableBalance.set(reply.response.availableBalance);
              this.viban.set(reply.response.viban);
            },
            finalize: () => this.hasFailed.set(this.availableBalance() === undefined),
          }),
        );
    // An answer that is still due may name the balance from before: it is asked for anew.
    return this.xhr.moneyMoved.pipe(
      startWith(undefined),
      switchMap(() => ask().pipe(materialize())),
      dematerialize(),
    );
  }
}
