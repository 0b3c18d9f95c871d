import { Component, computed, inject } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { ListFaceComponent } from '@quorvin-mobile/ui';
import { payload } from '@quorvin-mobile/utility';
import { map, tap } from 'rxjs';
import { PayCardListService } from '../../../pay-cards/services/pay-card-list.service';
import { matchedRecordsOf } from '../../../pay-shared/components/paged-list/paged-list';
import { address, PAGES } from '../../../pay-utility/constants/pay-routing-enums';
import { PayTrxsService } from '../../services/pay-trxs.service';
import { TransactionRowComponent } from '../transaction-row/transaction-row.component';

const LATEST = { records: 6, offset: 1 };

/** The wallet's last transactions, on the dashboard. */
@Component({
  selector: 'orva-pay-latest-trx',
  imports: [ListFaceComponent, RouterLink, TransactionRowComponent, TranslatePipe],
  templateUrl: './latest-transactions.component.html',
  styles: ':host { display: block; }',
})
export class LatestTransactionsComponent {
  private readonly trxs = inject(PayTrxsService);
  private readonly cards = inject(PayCardListService);
  protected readonly all = address(PAGES.HOME, PAGES.ALL_TRXS);

  protected readonly latest = rxResource({
    stream: () =>
      this.trxs.getAllTrx(LATEST).pipe(
        tap((reply) => {
          if (reply.response) this.cards.setMaxTransactionRecords(matchedRecordsOf(reply));
        }),
        payload(),
        map((page) => page?.transactions ?? []),
        tap((transactions) => this.trxs.latestTransactions.set(transactions)),
      ),
  });
  /** The list of the last visit until the new one is there: whoever comes back finds the same place. */
  protected readonly shown = computed(() =>
    this.latest.error() ? [] : this.trxs.latestTransactions(),
  );
}
