import { Component, computed, DestroyRef, inject, signal } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { payload, RouteService, succeeded } from '@quorvin-mobile/utility';
import { catchError, forkJoin, map, Observable, of } from 'rxjs';
import { newestFirst, TransactionRecord } from '../../pay-home/services/transaction-record';
import type { ActiveFilters } from '../../pay-shared/components/filter-btn/filter-btn.component';
import { rowParts } from '../../pay-shared/components/paged-list/row-parts';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { LocalTransferService, TRANSFER_TYPES } from '../services/local-transfer.service';

/** `isWhole` is false when the bank has not told all. */
type History = { records: TransactionRecord[]; isWhole: boolean };

/** The past transfers to accounts at Saudi banks, newest first. */
@Component({
  selector: 'local-transactions',
  standalone: false,
  templateUrl: './local-transactions.component.html',
  styles: `
    :host {
      display: contents;
    }

    pay-filter-btn {
      border-block-end: 1px solid var(--line);
    }
  `,
  host: { '(window:popstate)': 'onPopState()' },
})
export class LocalTransactionsComponent {
  private readonly service = inject(LocalTransferService);
  private readonly router = inject(Router);
  private readonly route = inject(RouteService);
  private stepsBack = false;

  /** A copy: the end of the session empties the service's own, which must not make a list in view load again. */
  protected readonly currentFilters = signal(this.service.currentFilters());
  private readonly history = rxResource({
    params: () => this.currentFilters(),
    stream: ({ params }) => this.getLocalTransactions(params),
    defaultValue: { records: [], isWhole: true },
  });
  protected readonly parts = rowParts(computed(() => this.history.value().records));
  protected readonly list = {
    isLoading: this.history.isLoading,
    error: computed(() => (this.history.value().isWhole ? undefined : new Error())),
    reload: () => this.history.reload(),
  };

  constructor() {
    inject(DestroyRef).onDestroy(() => {
      if (this.stepsBack) this.service.currentFilters.set({});
    });
  }

  protected filterResults(): void {
    this.open(PAGES.LOCAL_TRANSFER_FILTER);
  }

  protected removeFilter(remaining: ActiveFilters): void {
    const filters = { ...remaining };
    this.service.currentFilters.set(filters);
    this.currentFilters.set(filters);
  }

  protected viewDetails(record: TransactionRecord): void {
    this.service.localTrxObj.set(record);
    this.service.isTrxTab.set(true);
    this.open(PAGES.LOCAL_TRANSACTIONS_DETAILS);
  }

  /** The filter goes with the screen, which is still in view while it slides out. The header's arrow keeps it. */
  protected onPopState(): void {
    this.stepsBack = !this.route.returnsTo;
  }

  private getLocalTransactions(filters: ActiveFilters): Observable<History> {
    const { state, 'from-date': from, 'to-date': to } = filters;
    const types = state?.value ? [state.value] : TRANSFER_TYPES;
    const lists = types.map((type) =>
      this.service.getLocalTransactionsList(from?.value, to?.value, type).pipe(
        payload(succeeded),
        map((page) => page?.transactions ?? []),
        catchError(() => of(undefined)),
      ),
    );
    return forkJoin(lists).pipe(
      map((records) => ({
        records: newestFirst(records.flatMap((list) => list ?? [])),
        isWhole: !records.includes(undefined),
      })),
    );
  }

  private open(page: string): void {
    void this.router.navigateByUrl(address(PAGES.LOCAL_TRANSFER, page));
  }
}
