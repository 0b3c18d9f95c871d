import { Component, inject } from '@angular/core';
import { DetailBlock, timeRow } from '../../pay-shared/components/rows/detail-row';
import { PayHelperService } from '../../pay-shared/services/helper.service';
import { SplitBillService } from '../services/split-bill.service';
import { shareRows } from '../share-rows';

/** Who has been asked for a share of the bill. */
@Component({
  selector: 'pay-split-bill-result',
  standalone: false,
  template: ` <pay-receipt [summary]="summary" [blocks]="blocks" (home)="helper.noteSuccess()" /> `,
})
export class SplitBillResultsComponent {
  protected readonly helper = inject(PayHelperService);
  /** The route opens only with one. */
  private readonly receipt = inject(SplitBillService).receipt()!;

  protected readonly summary: DetailBlock = {
    status: { outcome: 'success', text: 'split-bill.success-result' },
    rows: [
      {
        label: 'split-bill.bill-total-amt',
        value: this.receipt.trxDetails.amount,
        look: 'amount',
        isMain: true,
      },
    ],
  };
  protected readonly blocks = this.receipt.contacts.map((contact): DetailBlock => ({
    rows: [...shareRows(contact), timeRow(this.receipt.time)],
  }));
}
