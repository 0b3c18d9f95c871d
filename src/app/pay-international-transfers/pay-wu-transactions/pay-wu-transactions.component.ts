import { Component, DestroyRef, inject } from '@angular/core';
import { rxResource, takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ActivatedRoute, Router } from '@angular/router';
import { dayOf, whenAnswered, writeDate } from '@quorvin-mobile/utility';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { HUB } from '../hub';
import { PastWuTransfer, WuFilters, WuOperation } from '../services/past-transfer';
import { PayInternationalTransfersService } from '../services/pay-international-transfers.service';
import { REQUEST_PAGES, WuHistoryService } from '../services/wu-history.service';

const TITLES: Record<WuOperation, string> = {
  all: 'Wu_operations_list',
  refund: 'Refunds',
  update: 'Data_updates',
};
/** In milliseconds. */
const THIRTY_DAYS = 30 * 86_400_000;
/** Ahead of UTC, in milliseconds. There is no summer time. */
const RIYADH_AHEAD = 3 * 3_600_000;

/** Past transfers through Western Union, or those with a request for a refund or for new data. */
@Component({
  selector: 'pay-wu-transactions',
  standalone: false,
  templateUrl: './pay-wu-transactions.component.html',
  styles: 'pay-filter-btn { border-block-end: 1px solid var(--line); }',
})
export class PayWuTransactionsComponent {
  private readonly state = inject(PayInternationalTransfersService);
  private readonly history = inject(WuHistoryService);
  private readonly router = inject(Router);
  private readonly destroyed = inject(DestroyRef);
  private readonly filters = filtersOf(inject(ActivatedRoute).snapshot.queryParams);

  /** Read once: the customer may open another list while this one is still in view. */
  protected readonly operation = this.state.currentOperation();
  protected readonly title =
    'International_transfers.Beneficiaries_transactions.' + TITLES[this.operation];
  protected readonly hub = HUB;
  protected readonly list = rxResource({
    stream: () => this.history.load(this.operation, this.filters),
    defaultValue: [],
  });

  protected goToFilteration(): void {
    this.open(PAGES.WU_TRANSACTIONS_FILTER);
  }

  protected goToTransactionDetails({ transfer, request = {} }: PastWuTransfer): void {
    const { operation } = this;
    const { moneyTransferControlNumber: mtcn } = transfer;
    if (operation !== 'all') {
      this.state.selectedRequest.set({ operation, transfer, request });
      this.open(REQUEST_PAGES[operation], { mtcn });
      return;
    }
    this.history
      .loadDetails(transfer)
      .pipe(takeUntilDestroyed(this.destroyed))
      .subscribe(whenAnswered(() => this.open(PAGES.WU_TRANSACTION_DETAILS, { id: mtcn })));
  }

  private open(page: string, queryParams: { id?: string; mtcn?: string } = {}): void {
    void this.router.navigate([address(PAGES.INTERNATIONAL_TRANSFERS, page)], { queryParams });
  }
}

/** Without a whole period and a number, the last thirty days. */
function filtersOf(given: WuFilters): WuFilters {
  if ((given.fromDate && given.toDate) || given.mtcn) return given;
  const now = Date.now();
  const [fromDate, today] = [now - THIRTY_DAYS, now].map((time) =>
    writeDate(dayOf(new Date(time)), 'YYYY-MM-DD'),
  );
  // The bank dates a transfer by its own day, which may have begun before the phone's.
  const atBank = new Date(now + RIYADH_AHEAD).toISOString().slice(0, 10);
  return { fromDate, toDate: atBank > today ? atBank : today };
}
