import { Component, inject } from '@angular/core';
import { DetailRow } from '../../pay-shared/components/rows/detail-row';
import { PayInternationalTransfersService } from '../services/pay-international-transfers.service';

const TEXTS = 'International_transfers.WU_transaction_details.';

/** A request for a refund. */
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
  /** The route opens only with one. */
  private readonly opened = inject(PayInternationalTransfersService).selectedRequest()!;
  protected readonly blocks = [{ rows: this.rows() }];

  private rows(): DetailRow[] {
    const { transfer, request } = this.opened;
    return [
      { label: TEXTS + 'Refund_request_status', value: request.statusDesc },
      {
        label: TEXTS + 'Request_number',
        value: request.westernUnionReferenceNumber,
        look: 'number',
      },
      {
        label: TEXTS + 'Transfer_number',
        value: transfer.moneyTransferControlNumber,
        look: 'code',
      },
      {
        label: 'Home.latest-trx.ref-number',
        value: transfer.fundTransferReferenceNumber,
        look: 'code',
      },
      {
        label: 'Home.latest-trx.amount',
        value: transfer.totalAmount,
        look: 'amount',
        isMain: true,
      },
      { label: TEXTS + 'transfer-date', value: transfer.date, look: 'number' },
    ];
  }
}
