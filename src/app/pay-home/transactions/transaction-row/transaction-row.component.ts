import { Component, computed, inject, input } from '@angular/core';
import { Router } from '@angular/router';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { IconComponent } from '@quorvin-mobile/ui';
import { PayHelperService } from '../../../pay-shared/services/helper.service';
import { address, PAGES } from '../../../pay-utility/constants/pay-routing-enums';
import { PayTrxsService } from '../../services/pay-trxs.service';
import {
  directionOf,
  isAuthorized,
  isReceivedGift,
  signedAmountOf,
  TransactionRecord,
} from '../../services/transaction-record';
import { TrxFilterMapProvider } from '../../services/trx-filter-map.provider';
import { rowLine, RowPlace } from './row-lines';

/** One transaction in a list. A tap opens it. */
@Component({
  selector: 'orva-transaction-row',
  imports: [IconComponent, TranslatePipe],
  templateUrl: './transaction-row.component.html',
  styles: `
    :host {
      display: block;
    }

    /* Enlarged text may need a second line for the time */
    small {
      white-space: normal;
    }
  `,
})
export class TransactionRowComponent {
  private readonly trxs = inject(PayTrxsService);
  private readonly helper = inject(PayHelperService);
  private readonly translate = inject(TranslateService);
  private readonly router = inject(Router);
  private readonly transTypeMap = inject(TrxFilterMapProvider).getTrxTypeMap();

  readonly record = input.required<TransactionRecord>();
  readonly place = input<RowPlace>('list');

  protected readonly isAuthorized = computed(() => isAuthorized(this.record()));
  protected readonly typeKey = computed(() =>
    this.transTypeMap.get(this.record().transactionRequestType ?? ''),
  );
  protected readonly line = computed(() =>
    rowLine(
      this.record(),
      this.place(),
      this.trxs.giftCategoryOf(this.record()),
      (key, values) => this.translate.instant(key, values) as string,
    ),
  );
  protected readonly direction = computed(() => directionOf(this.record()));
  protected readonly amount = computed(() => signedAmountOf(this.record()));
  protected readonly time = computed(() => {
    const { transactionDateTime } = this.record();
    return transactionDateTime && this.helper.getDateTime(transactionDateTime);
  });

  protected openTrxDetails(): void {
    this.trxs.transactionDetails.set(this.record());
    const screen = isReceivedGift(this.record()) ? PAGES.RECEIVED_GIFT : PAGES.TRXS_DETAILS;
    void this.router.navigateByUrl(address(PAGES.HOME, screen));
  }
}
