import { Component, inject } from '@angular/core';
import { DetailBlock } from '../../pay-shared/components/rows/detail-row';
import { PayInternationalTransfersService } from '../services/pay-international-transfers.service';
import { WuHistoryService } from '../services/wu-history.service';

const TEXTS = 'International_transfers.WU_transaction_details.';

/** What a refund is about, before the customer calls the money back. */
@Component({
  selector: 'pay-wu-transaction-refund',
  standalone: false,
  template: `
    <pay-confirmation
      title="TRX_TYPE_REFUND"
      button="TRX_TYPE_REFUND"
      theme="danger"
      [blocks]="blocks"
      (confirmed)="service.refund(details)"
    >
      <pay-warning warningText="International_transfers.WU_transaction_details.refund-warning" />
    </pay-confirmation>
  `,
})
export class PayWuTransactionRefundComponent {
  protected readonly service = inject(WuHistoryService);
  /** The route opens only with them. */
  protected readonly details = inject(
    PayInternationalTransfersService,
  ).selectedTransacionDetails()!;
  protected readonly blocks: DetailBlock[] = [
    {
      rows: [
        { label: TEXTS + 'Transfer_number', value: this.details.mtcn, look: 'code' },
        { label: 'Home.latest-trx.ref-number', value: this.details.refNumber, look: 'code' },
        {
          label: TEXTS + 'Sending_amount',
          value: this.details.sentAmount,
          look: 'amount',
          currency: this.details.sentAmountCurrencyDesc,
          isMain: true,
        },
        {
          label: 'International_transfers.WU_money_transfer.Converted_Amount',
          value: this.details.targetAmount,
          look: 'amount',
          currency: this.details.targetAmountCurrencyDesc,
        },
      ],
    },
  ];
}
