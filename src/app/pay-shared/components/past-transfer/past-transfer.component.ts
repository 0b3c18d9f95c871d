import { Component, computed, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent } from '@quorvin-mobile/ui';
import { formatAmount } from '@quorvin-mobile/utility';
import {
  directionOf,
  signedAmountOf,
  TransactionRecord,
} from '../../../pay-home/services/transaction-record';
import { TrxFilterMapProvider } from '../../../pay-home/services/trx-filter-map.provider';
import { PayHelperService } from '../../services/helper.service';

/** The transfers to accounts here, each type in a colour of its own. A transfer abroad tells no type. */
const COLOURS = new Map([
  ['COUT_QUORVIN', 'var(--text)'],
  ['COUT_IPS', 'var(--text-link)'],
  ['COUT_SARIE', 'var(--text-soft)'],
]);

/** One transfer in the history of a kind of transfers. */
@Component({
  selector: 'pay-past-transfer',
  imports: [IconComponent, TranslatePipe],
  templateUrl: './past-transfer.component.html',
  styles: `
    :host {
      display: block;
    }

    .row {
      flex-wrap: nowrap;
    }

    /* Amounts and times stay in one column, also where they have a line of their own */
    .line > :last-child {
      margin-inline-start: auto;
      text-align: end;
      white-space: normal;
    }
  `,
})
export class PastTransferComponent {
  private readonly helper = inject(PayHelperService);
  private readonly typeKeys = inject(TrxFilterMapProvider).getTrxTypeMap();

  readonly record = input.required<TransactionRecord>();
  readonly opened = output();

  /** Without a direction nothing tells whose name it is. */
  protected readonly direction = computed(() => {
    const { transactionType } = this.record();
    if (transactionType !== 'DR' && transactionType !== 'CR') return undefined;
    const text = transactionType === 'DR' ? 'Outward-transfer-to' : 'Incoming-transfer-from';
    return { look: directionOf(this.record()), text: `Local_transfers.${text}` };
  });
  protected readonly amount = computed(() =>
    this.direction()
      ? signedAmountOf(this.record())
      : { text: formatAmount(this.record().amount), look: '' },
  );
  protected readonly type = computed(() => {
    const { transactionRequestType: type = '' } = this.record();
    const colour = COLOURS.get(type);
    return colour && { colour, text: this.typeKeys.get(type)! };
  });
  protected readonly time = computed(() => {
    const { transactionDateTime } = this.record();
    return transactionDateTime && this.helper.getDateTime(transactionDateTime);
  });
}
