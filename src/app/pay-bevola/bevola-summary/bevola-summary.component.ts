import { Component, inject } from '@angular/core';
import { SharedText } from '../../pay-shared/components/receipt/shared-text';
import { DetailBlock, DetailRow, timeRow } from '../../pay-shared/components/rows/detail-row';
import { BevolaService } from '../services/bevola.service';

/** The balance that has come for the points. */
@Component({
  selector: 'bevola-summary',
  standalone: false,
  template: '<pay-receipt [blocks]="[block]" [shared]="shared" />',
})
export class BevolaSummaryComponent {
  /** The route opens only with one. */
  private readonly response = inject(BevolaService).data()!;
  private readonly amount: DetailRow = {
    label: 'Home.latest-trx.amount',
    value: this.response.redeemAmount,
    look: 'amount',
    isMain: true,
  };
  private readonly others: DetailRow[] = [
    { label: 'Bevola.Confirm.PointsNumber', value: this.response.redeemPoints, look: 'number' },
    timeRow(this.response.time),
  ];

  protected readonly block: DetailBlock = {
    status: { outcome: 'success', text: 'Hyper-Pay.result.success-add-balance' },
    rows: [
      this.amount,
      {
        label: 'Home.latest-trx.trx-type',
        value: 'Home.balance.bevola',
        look: 'key',
        icon: 'offers',
      },
      ...this.others,
    ],
  };
  protected readonly shared: SharedText = {
    blocks: [['Bevola.Home.Title', this.amount, ...this.others]],
  };
}
