import { Component, inject } from '@angular/core';
import { ApplePayAddBalanceService } from '../../service/apple-pay-add-balance.service';
import { ReceivedTopUp } from '../../top-up-receipt/top-up-receipt.component';
import { chargedRows } from '../../top-up-rows';

/** The balance that has come by Apple Pay. */
@Component({
  selector: 'orva-apple-pay-result',
  standalone: false,
  template: '<orva-top-up-receipt [topUp]="topUp" />',
})
export class ApplePayResultComponent {
  /** The route opens only with one. */
  private readonly receipt = inject(ApplePayAddBalanceService).receipt()!;

  protected readonly topUp: ReceivedTopUp = {
    amount: this.receipt.amount,
    reference: this.receipt.transactionRefNumber,
    type: 'Apple-Pay.title',
    time: this.receipt.time,
    rows: chargedRows(this.receipt.amount, this.receipt),
  };
}
