import { Component, inject } from '@angular/core';
import { PayHelperService } from '../../../pay-shared/services/helper.service';
import { ApplePayAddBalanceService } from '../../service/apple-pay-add-balance.service';
import { receiptOf } from '../../top-up-receipt';

/** The balance that has come by Apple Pay. */
@Component({
  selector: 'orva-apple-pay-result',
  standalone: false,
  template: `<pay-receipt
    [blocks]="[shown.block]"
    [shared]="shown.shared"
    (home)="helper.noteSuccess()"
  />`,
})
export class ApplePayResultComponent {
  protected readonly helper = inject(PayHelperService);
  /** The route opens only with one. */
  private readonly receipt = inject(ApplePayAddBalanceService).receipt()!;

  protected readonly shown = receiptOf({
    amount: this.receipt.totalAmt,
    reference: this.receipt.transactionRefNumber,
    type: 'Apple-Pay.title',
    time: this.receipt.time,
    rows: [
      { label: 'Home.latest-trx.fees', value: this.receipt.feeAmount || 0, look: 'amount' },
      {
        label: 'International_transfers.WU_money_transfer.VAT',
        value: this.receipt.vatAmount || 0,
        look: 'amount',
      },
    ],
  });
}
