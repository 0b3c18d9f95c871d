import { Component, inject } from '@angular/core';
import { RouteService } from '@quorvin-mobile/utility';
import { SharedText } from '../../pay-shared/components/receipt/shared-text';
import {
  DetailBlock,
  DetailRow,
  outcomeRow,
  statusOf,
  timeRow,
} from '../../pay-shared/components/rows/detail-row';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { FEES, fieldRows, serviceRows } from '../moi-rows';
import { GovernmentalDataService } from '../services/governmental-data.service';

/** What has become of the last payment or refund. */
@Component({
  selector: 'payment-results',
  standalone: false,
  template: `
    <pay-receipt
      nextLabel="GovPayConfirm.new_payment"
      [blocks]="[block]"
      [shared]="shared"
      (next)="doNewTransfer()"
    />
  `,
})
export class PaymentResultsComponent {
  private readonly route = inject(RouteService);
  /** The route opens only with one. */
  private readonly receipt = inject(GovernmentalDataService).govPaymentResult()!;
  private readonly status = statusOf(this.receipt.statusCode, 'GovPayConfirm.Payment_successfully');
  private readonly paid = this.paidRows();
  private readonly time: DetailRow = timeRow(this.receipt.time);

  protected readonly block: DetailBlock = {
    status: this.status,
    rows: [...this.paid, ...serviceRows(this.receipt), ...fieldRows(this.receipt), FEES, this.time],
  };
  /** The filled fields stay out: they can hold identity numbers. */
  protected readonly shared: SharedText = {
    blocks: [
      [
        'Home.transfers.moi',
        ...serviceRows(this.receipt),
        ...this.paid,
        this.time,
        ...(this.receipt.statusCode ? [] : [outcomeRow(this.status)]),
      ],
    ],
  };

  protected doNewTransfer(): void {
    this.route.returnTo(address(PAGES.GOVERNMENTAL_PAYMENTS));
  }

  /** What the bank has named, and nothing else. */
  private paidRows(): DetailRow[] {
    const { totalAmount, payemntRefrenceInfo, refundId } = this.receipt.result;
    return [
      { label: 'Home.latest-trx.amount', value: totalAmount, look: 'amount', isMain: true },
      ...[payemntRefrenceInfo, refundId].map((value): DetailRow => ({
        label: 'Home.latest-trx.ref-number',
        value,
        look: 'code',
        isMain: true,
      })),
    ];
  }
}
