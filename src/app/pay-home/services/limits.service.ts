import { computed, inject, Service } from '@angular/core';
import {
  Amount,
  CustomerSession,
  endpoint,
  IN_BACKGROUND,
  isAccepted,
  PayXhrService,
  readAmount,
  Reply,
} from '@quorvin-mobile/utility';
import { filter, map, Observable, tap } from 'rxjs';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';

export type Limit = { title: string; limitAmount: Amount; remainingAmount: Amount };

/** What may still be topped up is no limit on spending, and is never shown. */
const INCOMING = new Set(['monthlyIncomingLimit', 'dailyIncomingLimit']);
const BARS = 4;
const ROWS = 10;

/** How much the wallet may still spend. */
@Service()
export class PayLimitsService {
  private readonly xhr = inject(PayXhrService);
  private readonly session = inject(CustomerSession);
  private readonly shared = inject(PaySharedDataService);
  private readonly received = this.session.state<Limit[]>(() => []);

  /** For the dashboard. */
  readonly spendingData = computed(() => outgoing(this.received().slice(0, BARS)));
  /** For the screen that lists them. */
  readonly limitsData = computed(() => outgoing(this.received().slice(0, ROWS)));

  /** Asks the bank anew; the last limits stay until it has answered. Ends without a value when it refuses. */
  showLimits(): Observable<Limit[]> {
    const { walletNumber } = this.shared.walletInfo();
    return this.xhr
      .call({
        method: 'GET',
        endPoint: endpoint`core-management/v1/wallet/${walletNumber}/limits`,
        ...IN_BACKGROUND,
      })
      .pipe(
        filter(isAccepted),
        map(readLimits),
        tap((limits) => this.received.set(limits)),
      );
  }
}

/** The share of a limit that is left, between 0 and 100. */
export function shareLeft({ limitAmount, remainingAmount }: Limit): number {
  const [limit, remaining] = [readAmount(limitAmount), readAmount(remainingAmount)];
  if (!limit?.gt(0) || !remaining) return 0;
  return Math.min(100, Math.max(0, remaining.times(100).div(limit).toNumber()));
}

/** The bank promises the order of the members, not their names. */
function readLimits({ response }: Reply): Limit[] {
  const [entries] = Object.values(response ?? {}) as unknown[];
  if (!Array.isArray(entries)) return [];
  return entries.map((entry: object) => {
    const [title, limitAmount, remainingAmount] = Object.values(entry) as [string, Amount, Amount];
    return { title, limitAmount, remainingAmount };
  });
}

const outgoing = (limits: Limit[]): Limit[] => limits.filter(({ title }) => !INCOMING.has(title));
