import { Component, computed, inject, input } from '@angular/core';
import { SharedText } from '../../pay-shared/components/receipt/shared-text';
import { DetailBlock, DetailRow, timeRow } from '../../pay-shared/components/rows/detail-row';
import { PayHelperService } from '../../pay-shared/services/helper.service';

export type ReceivedTopUp = {
  amount?: string | number;
  reference?: string;
  /** A text key. */
  type: string;
  time: string;
  /** What stands between type and time. */
  rows: DetailRow[];
  /** Those of them that are shared. */
  shared?: DetailRow[];
};

/** For `pay-receipt`. */
export type ShownTopUp = { block: DetailBlock; shared?: SharedText };

const SUCCESS = 'Hyper-Pay.result.success-add-balance';

/** The whole screen after a top-up that the bank has confirmed. */
@Component({
  selector: 'orva-top-up-receipt',
  standalone: false,
  template: `<pay-receipt
    [blocks]="[shown().block]"
    [shared]="shown().shared"
    (home)="helper.noteSuccess()"
  />`,
  styles: ':host { display: contents; }',
})
export class TopUpReceiptComponent {
  protected readonly helper = inject(PayHelperService);

  readonly topUp = input.required<ReceivedTopUp>();

  protected readonly shown = computed(() => receiptOf(this.topUp()));
}

/** A shared amount stands as it came, its currency apart. */
export function receiptOf(topUp: ReceivedTopUp): ShownTopUp {
  const amount: DetailRow = { label: 'Home.latest-trx.amount', value: topUp.amount };
  const reference: DetailRow = {
    label: 'Home.latest-trx.ref-number',
    value: topUp.reference,
    look: 'code',
    isMain: true,
  };
  const type: DetailRow = { label: 'Home.latest-trx.trx-type', value: topUp.type, look: 'key' };
  const time = timeRow(topUp.time);
  const currency: DetailRow = {
    label: 'International_transfers.WU_money_transfer.Currency',
    value: 'Home.limits.SAR',
    look: 'key',
  };
  return {
    block: {
      status: { outcome: 'success', text: SUCCESS },
      rows: [{ ...amount, look: 'amount', isMain: true }, reference, type, ...topUp.rows, time],
    },
    shared: {
      isSpaced: true,
      blocks: [[SUCCESS, reference, type, amount, ...(topUp.shared ?? []), currency, time]],
    },
  };
}
