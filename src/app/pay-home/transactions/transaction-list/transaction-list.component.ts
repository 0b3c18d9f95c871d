import { Component, computed, DestroyRef, inject, signal } from '@angular/core';
import { ActivatedRoute, Router } from '@angular/router';
import { ListFaceComponent } from '@quorvin-mobile/ui';
import { succeeded } from '@quorvin-mobile/utility';
import { filter, map, Observable, of, Subscription, switchMap } from 'rxjs';
import { PayCardListService } from '../../../pay-cards/services/pay-card-list.service';
import type { ActiveFilters } from '../../../pay-shared/components/filter-btn/filter-btn.component';
import { PaySharedModule } from '../../../pay-shared/pay-shared.module';
import { address, PAGES } from '../../../pay-utility/constants/pay-routing-enums';
import {
  matchedRecordsOf,
  PayTrxsService,
  TransactionReply,
} from '../../services/pay-trxs.service';
import { newestFirst, TransactionRecord } from '../../services/transaction-record';
import { TransactionRowComponent } from '../transaction-row/transaction-row.component';

const PAGE = 50;
const PART = 25;
const CARD_TYPES = new Set([
  'PAY_VCARD',
  'PAY_VCARD_ECOM',
  'PAY_VCARD_POS',
  'PAY_VCARD_SETTLE',
  'PAY_VCARD_ECOM_MADA',
  'PAY_VCARD_ECOM_VISA',
  'PAY_VCARD_POS_MADA',
  'PAY_VCARD_POS_VISA',
  'PAY_VCARD_REFUND',
  'PAY_VCARD_REFUND_REV',
  'PAY_VCARD_POS_NAQD_MADA',
  'PAY_VCARD_POS_NAQD_VISA',
  'PAY_VCARD_POS_NAQD',
  'PAY_VCARD_CAPTURE',
  'PAY_VCARD_CAPTURE_REV',
]);

/** All transactions of the wallet, page by page, or those of its virtual cards at once. */
@Component({
  selector: 'orva-pay-transaction',
  imports: [ListFaceComponent, PaySharedModule, TransactionRowComponent],
  templateUrl: './transaction-list.component.html',
  styleUrl: './transaction-list.component.scss',
})
export class TransactionListComponent {
  private readonly trxs = inject(PayTrxsService);
  private readonly cards = inject(PayCardListService);
  private readonly router = inject(Router);

  protected readonly fromCards =
    inject(ActivatedRoute).snapshot.paramMap.get('fromCards') === 'true';
  protected readonly title = this.fromCards
    ? 'Cards.CardList.CardTransactions'
    : 'Home.latest-trx.all-trx';
  protected readonly currentFilters = this.trxs.currentFilters;
  protected readonly trxList = signal<TransactionRecord[]>([]);
  /** The browser passes over whole parts that are out of view: thousands of single rows would slow it down. */
  protected readonly parts = computed(() =>
    this.trxList().flatMap((_, index, list) =>
      index % PART ? [] : [list.slice(index, index + PART)],
    ),
  );
  protected readonly loading = signal(false);
  private readonly failed = signal(false);
  protected readonly face = {
    isLoading: this.loading,
    error: computed(() => (this.failed() ? new Error() : undefined)),
    reload: () => this.load(),
  };
  protected readonly hasFace = computed(
    () => this.loading() || this.failed() || !this.trxList().length,
  );

  private query?: Subscription;
  private offset = 1;
  private matchedRecords = 1;
  private lastPosition = 0;

  constructor() {
    this.load();
    inject(DestroyRef).onDestroy(() => this.query?.unsubscribe());
  }

  /** The next page is asked for one screen before the end. Only on the way down: rows that go away also move the list. */
  protected getDataWithScroll({ scrollTop, clientHeight, scrollHeight }: HTMLElement): void {
    const goesDown = scrollTop > this.lastPosition;
    this.lastPosition = scrollTop;
    if (goesDown && scrollHeight - clientHeight - scrollTop <= clientHeight) this.load();
  }

  protected filterResults(): void {
    this.currentFilters.set({});
    const filter = address(PAGES.HOME, PAGES.ALL_TRXS_FILTER);
    void this.router.navigate([filter, { fromCards: this.fromCards }]);
  }

  protected removeFilter(remaining: ActiveFilters): void {
    this.currentFilters.set({ ...remaining });
    this.query?.unsubscribe();
    this.trxList.set([]);
    this.offset = this.matchedRecords = 1;
    this.load();
  }

  /** After a failure this asks for the same page again. */
  private load(): void {
    if (this.loading() || this.offset > this.matchedRecords) return;
    this.loading.set(true);
    this.failed.set(true);
    this.query = (this.fromCards ? this.getCardsTransaction() : this.getAllTrx()).subscribe({
      next: (reply) => {
        this.failed.set(!succeeded(reply));
        if (succeeded(reply)) this.take(reply);
      },
      error: () => undefined,
    });
    this.query.add(() => this.loading.set(false));
  }

  private take(reply: TransactionReply): void {
    const transactions = reply.response?.transactions ?? [];
    if (this.fromCards) {
      this.trxList.set(
        transactions.filter(({ transactionRequestType: type = '' }) => CARD_TYPES.has(type)),
      );
      this.matchedRecords = 0;
      return;
    }
    this.matchedRecords = matchedRecordsOf(reply);
    this.offset += PAGE;
    this.trxList.update((shown) => newestFirst([...shown, ...transactions]));
  }

  private getAllTrx(): Observable<TransactionReply> {
    const [offset, filters] = [this.offset, this.currentFilters()];
    return this.trxs.getAllTrx({ records: PAGE, offset, filters });
  }

  /** The bank cannot choose by card, so the phone does: among all transactions of the wallet. */
  private getCardsTransaction(): Observable<TransactionReply> {
    const known = this.cards.getMaxTransactionRecords();
    const count = known
      ? of(known)
      : this.trxs.getAllTrx({ records: 1, offset: 1 }).pipe(
          filter((reply) => succeeded(reply)),
          map(matchedRecordsOf),
        );
    const filters = this.currentFilters();
    return count.pipe(
      switchMap((records) => this.trxs.getAllTrx({ records: records || 1, offset: 1, filters })),
    );
  }
}
