import { Component, inject } from '@angular/core';
import { DetailBlock, timeRow } from '../../pay-shared/components/rows/detail-row';
import { CashWithdrawalService } from '../services/cash-withdrawal.service';
import { withdrawalRows } from '../withdrawal-rows';

/** The receipt of the last withdrawal, which the customer needs when no cash has come out. */
@Component({
  selector: 'orva-cash-withdrawal-result',
  standalone: false,
  template: `<pay-receipt [blocks]="[block]" />`,
})
export class CashWithdrawalResultComponent {
  /** The route opens only with one. */
  private readonly receipt = inject(CashWithdrawalService).receipt()!;

  protected readonly block: DetailBlock = {
    status: { outcome: 'success', text: 'CashWithdrawal.WITHDRAW_SUCCESS' },
    rows: [
      ...withdrawalRows(this.receipt),
      timeRow(this.receipt.time),
      {
        label: 'Home.latest-trx.ref-number',
        value: this.receipt.referenceNumber,
        look: 'number',
        isMain: true,
      },
      { label: 'Home.latest-trx.trx-atm-id', value: this.receipt.terminal, look: 'number' },
    ],
  };
}
