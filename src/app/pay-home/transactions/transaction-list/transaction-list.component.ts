import { Component, computed, inject } from '@angular/core';
import { ActivatedRoute, Router } from '@angular/router';
import { ListFaceComponent } from '@quorvin-mobile/ui';
import { CallManner, succeeded } from '@quorvin-mobile/utility';
import { filter, map, Observable, of, switchMap, tap } from 'rxjs';
import { PayCardListService } from '../../../pay-cards/services/pay-card-list.service';
import type { ActiveFilters } from '../../../pay-shared/components/filter-btn/filter-btn.component';
import {
  matchedRecordsOf,
  Page,
  PagedList,
} from '../../../pay-shared/components/paged-list/paged-list';
import { rowParts } from '../../../pay-shared/components/paged-list/row-parts';
import { PaySharedModule } from '../../../pay-shared/pay-shared.module';
import { address, PAGES } from '../../../pay-utility/constants/pay-routing-enums';
import { PayTrxsService, TransactionReply } from '../../services/pay-trxs.service';
import { newestFirst, TransactionRecord } from '../../services/transaction-record';
import { TransactionRowComponent } from '../transaction-row/transaction-row.component';

const PAGE = 50;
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
  styles: 'pay-filter-btn { border-block-end: 1px solid var(--line); }',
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
  /** All of them are there at once, but a phone that draws thousands of rows stands still meanwhile. */
  private ofCards: TransactionRecord[] = [];
  protected readonly list = new PagedList(
    PAGE,
    (offset, manner) => this.pageFrom(offset, manner),
    ({ transactionRefNumber }: TransactionRecord) => transactionRefNumber,
  );
  private readonly trxList = computed(() =>
    this.fromCards ? this.list.rows() : newestFirst(this.list.rows()),
  );
  protected readonly parts = rowParts(this.trxList);

  constructor() {
    this.list.restart();
  }

  protected filterResults(): void {
    this.currentFilters.set({});
    const filter = address(PAGES.HOME, PAGES.ALL_TRXS_FILTER);
    void this.router.navigate([filter, { fromCards: this.fromCards }]);
  }

  protected removeFilter(remaining: ActiveFilters): void {
    this.currentFilters.set({ ...remaining });
    this.list.restart();
  }

  private pageFrom(offset: number, manner?: CallManner): Observable<Page<TransactionRecord>> {
    if (!this.fromCards) return this.getAllTrx(offset, manner);
    const ofCards = offset === 1 ? this.getCardsTransaction() : of(this.ofCards);
    return ofCards.pipe(
      tap((rows) => (this.ofCards = rows)),
      map((rows) => ({ rows: rows.slice(offset - 1, offset - 1 + PAGE), total: rows.length })),
    );
  }

  private getAllTrx(offset: number, manner?: CallManner): Observable<Page<TransactionRecord>> {
    const query = { records: PAGE, offset, filters: this.currentFilters() };
    return this.trxs.getAllTrx(query, manner).pipe(
      filter((reply) => succeeded(reply)),
      map((reply) => ({ rows: transactionsOf(reply), total: matchedRecordsOf(reply) })),
    );
  }

  /** The bank cannot choose by card, so the phone does: among all transactions of the wallet. */
  private getCardsTransaction(): Observable<TransactionRecord[]> {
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
      filter((reply) => succeeded(reply)),
      map((reply) => transactionsOf(reply).filter(isOfCard)),
    );
  }
}

const transactionsOf = ({ response }: TransactionReply): TransactionRecord[] =>
  response?.transactions ?? [];

const isOfCard = ({ transactionRequestType: type = '' }: TransactionRecord): boolean =>
  CARD_TYPES.has(type);
