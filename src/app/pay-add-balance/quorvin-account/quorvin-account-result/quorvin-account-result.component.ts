import { Component, inject } from '@angular/core';
import { QuorvinAddBalanceService } from '../../service/quorvin-add-balance.service';
import { ReceivedTopUp } from '../../top-up-receipt/top-up-receipt.component';

/** The balance that has come from an account at the bank. */
@Component({
  selector: 'orva-quorvin-account-result',
  standalone: false,
  template: '<orva-top-up-receipt [topUp]="topUp" />',
})
export class QuorvinAccountResultComponent {
  /** The route opens only with one. */
  private readonly receipt = inject(QuorvinAddBalanceService).receipt()!;

  protected readonly topUp: ReceivedTopUp = {
    amount: this.receipt.totalTransactionAmount,
    reference: this.receipt.referenceNumber,
    type: 'Add_Balance_Quorvin.title',
    time: this.receipt.time,
    rows: [
      { label: 'Sdad.accNo', value: this.receipt.account.accountNumebr, look: 'number' },
      { label: 'Home.latest-trx.fees', value: this.receipt.feesVAT, look: 'amount' },
    ],
  };
}
