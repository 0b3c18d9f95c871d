import { Component, inject } from '@angular/core';
import { SharedText } from '../../../pay-shared/components/receipt/shared-text';
import { DetailBlock, DetailRow } from '../../../pay-shared/components/rows/detail-row';
import { PayHelperService } from '../../../pay-shared/services/helper.service';
import { ApplePayAddBalanceService } from '../../service/apple-pay-add-balance.service';

const SUCCESS = 'Hyper-Pay.result.success-add-balance';

/** The balance that has come by Apple Pay. */
@Component({
  selector: 'orva-apple-pay-result',
  standalone: false,
  template: '<pay-receipt [blocks]="[block]" [shared]="shared" (home)="helper.noteSuccess()" />',
})
export class ApplePayResultComponent {
  protected readonly helper = inject(PayHelperService);
  /** The route opens only with one. */
  private readonly receipt = inject(ApplePayAddBalanceService).receipt()!;
  private readonly reference: DetailRow = {
    label: 'Home.latest-trx.ref-number',
    value: this.receipt.transactionRefNumber,
    look: 'code',
    isMain: true,
  };
  private readonly type: DetailRow = {
    label: 'Home.latest-trx.trx-type',
    value: 'Apple-Pay.title',
    look: 'key',
  };
  private readonly time: DetailRow = {
    label: 'Home.latest-trx.date-time',
    value: this.receipt.time,
    look: 'number',
  };

  protected readonly block: DetailBlock = {
    status: { outcome: 'success', text: SUCCESS },
    rows: [
      {
        label: 'Home.latest-trx.amount',
        value: this.receipt.totalAmt,
        look: 'amount',
        isMain: true,
      },
      this.reference,
      this.type,
      { label: 'Home.latest-trx.fees', value: this.receipt.feeAmount || 0, look: 'amount' },
      {
        label: 'International_transfers.WU_money_transfer.VAT',
        value: this.receipt.vatAmount || 0,
        look: 'amount',
      },
      this.time,
    ],
  };
  protected readonly shared: SharedText = {
    isSpaced: true,
    blocks: [
      [
        SUCCESS,
        this.reference,
        this.type,
        { label: 'Home.latest-trx.amount', value: this.receipt.totalAmt },
        {
          label: 'International_transfers.WU_money_transfer.Currency',
          value: 'Home.limits.SAR',
          look: 'key',
        },
        this.time,
      ],
    ],
  };
}
