import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { DetailRow } from '../../pay-shared/components/rows/detail-row';
import { RefundDetails } from '../services/past-transfer';

const TEXTS = 'International_transfers.WU_transaction_details.';

/** A request for a refund, as its address tells it. */
@Component({
  selector: 'pay-wu-transaction-refund-details',
  standalone: false,
  template: `
    <div class="screen">
      <pay-header
        HeaderType="ARROW"
        title="International_transfers.WU_transaction_details.title-refund"
      />
      <div class="screen-body screen-inset" tabindex="0">
        <pay-rows [blocks]="blocks" />
        <pay-warning warningText="International_transfers.WU_transaction_details.refund-warning" />
      </div>
    </div>
  `,
})
export class PayWuTransactionRefundDetailsComponent {
  private readonly details: RefundDetails = inject(ActivatedRoute).snapshot.queryParams;
  protected readonly blocks = [{ rows: this.rows() }];

  private rows(): DetailRow[] {
    const { status, reqNum, mtcn, refNumber, amount, date } = this.details;
    return [
      { label: TEXTS + 'Refund_request_status', value: status },
      { label: TEXTS + 'Request_number', value: reqNum, look: 'number' },
      { label: TEXTS + 'Transfer_number', value: mtcn, look: 'code' },
      { label: 'Home.latest-trx.ref-number', value: refNumber, look: 'code' },
      { label: 'Home.latest-trx.amount', value: amount, look: 'amount', isMain: true },
      { label: 'Home.latest-trx.date-time', value: date, look: 'number' },
    ];
  }
}
