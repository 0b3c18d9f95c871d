/*
 * Shows the transfers of the direct network by day, with the last day of the reply on top. The
 * period is copied from the shared service when the component is made, and a change to that copy
 * loads the list again. rowParts turns the loaded days into rows, and an opened record goes to the
 * local transfers' detail page by way of their service.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { payload, succeeded } from '@quorvin-mobile/utility';
import { map } from 'rxjs';
import { TransactionRecord } from '../../pay-home/services/transaction-record';
import { LocalTransferService } from '../../pay-local-transfer/services/local-transfer.service';
import { rowParts } from '../../pay-shared/components/paged-list/row-parts';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { PayInternationalTransfersService } from '../services/pay-international-transfers.service';

/** The past transfers through the bank's direct network, day by day. */
@Component({
  selector: 'orvex-direct-transactions',
  standalone: false,
  templateUrl: './orvex-direct-transactions.component.html',
  styles: `
    :host {
      display: contents;
    }

    h2 {
      padding: var(--space-4) var(--space-4) var(--space-2);
      font: var(--type-label);
      color: var(--text-soft);
    }
  `,
})
export class OrvexDirectTransactionsComponent {
  private readonly service = inject(PayInternationalTransfersService);
  private readonly localTransfers = inject(LocalTransferService);
  private readonly router = inject(Router);

  /** A copy: the end of the session empties the service's own, which must not make a list in view load again. */
  protected readonly currentFilters = signal(this.service.orvexDirectTransactionsFilters());
  protected readonly list = rxResource({
    params: () => this.currentFilters(),
    // Without a period both days are undefined. The days are copied before they are turned round,
    // since reverse changes its array in place; a reply without any gives an empty list.
    stream: ({ params: { 'from-date': from, 'to-date': to } }) =>
      this.service.getTransactionsOrvexDirect(from?.value, to?.value).pipe(
        payload(succeeded),
        map((reply) => [...(reply?.transactionsByDate ?? [])].reverse()),
      ),
    defaultValue: [],
  });
  /**
   * A resource that failed has no value to read, so hasValue is asked first.
   */
  protected readonly parts = rowParts(
    computed(() => (this.list.hasValue() ? this.list.value() : [])),
  );

  protected filterResults(): void {
    this.open(PAGES.INTERNATIONAL_TRANSFERS, PAGES.DIRECT_TRANSACTIONS_FILTER);
  }

  /** Both days go together. */
  protected removeFilter(): void {
    // The service's filters are emptied for the next visit, the copy to load the list now.
    this.service.orvexDirectTransactionsFilters.set({});
    this.currentFilters.set({});
  }

  protected viewRequest(record: TransactionRecord): void {
    // Set before the navigation, because the address doesn't say which record is meant.
    this.localTransfers.localTrxObj.set(record);
    this.open(PAGES.LOCAL_TRANSFER, PAGES.LOCAL_TRANSACTIONS_DETAILS);
  }

  private open(feature: string, page: string): void {
    void this.router.navigateByUrl(address(feature, page));
  }
}
