import { Component, inject } from '@angular/core';
import { PayHelperService } from '../../../pay-shared/services/helper.service';
import { QuorvinAddBalanceService } from '../../service/quorvin-add-balance.service';
import { receiptOf } from '../../top-up-receipt';

/** The balance that has come from an account at the bank. */
@Component({
  selector: 'orva-quorvin-account-result',
  standalone: false,
  template: `<pay-receipt
    [blocks]="[shown.block]"
    [shared]="shown.shared"
    (home)="helper.noteSuccess()"
  />`,
})
export class QuorvinAccountResultComponent {
  protected readonly helper = inject(PayHelperService);
  /** The route opens only with one. */
  private readonly receipt = inject(QuorvinAddBalanceService).receipt()!;

  protected readonly shown = receiptOf({
    amount: this.receipt.totalTransactionAmount,
    reference: this.receipt.referenceNumber,
    type: 'Add_Balance_Quorvin.title',
    time: this.receipt.time,
    rows: [
      { label: 'Sdad.accNo', value: this.receipt.account.accountNumebr, look: 'number' },
      { label: 'Home.latest-trx.fees', value: this.receipt.feesVAT, look: 'amount' },
    ],
  });
}
