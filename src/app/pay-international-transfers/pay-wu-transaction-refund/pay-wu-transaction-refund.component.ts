import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { DetailRow } from '../../pay-shared/components/rows/detail-row';
import { RefundEntry } from '../services/past-transfer';
import { WuHistoryService } from '../services/wu-history.service';

/** What a refund is about, before the customer asks for it. */
@Component({
  selector: 'pay-wu-transaction-refund',
  standalone: false,
  template: `
    <pay-confirmation
      title="Home.latest-trx.trx-details"
      [blocks]="blocks"
      (confirmed)="service.refund(entry)"
    />
  `,
})
export class PayWuTransactionRefundComponent {
  protected readonly service = inject(WuHistoryService);
  protected readonly entry: RefundEntry = inject(ActivatedRoute).snapshot.queryParams;
  protected readonly blocks = [{ rows: this.rows() }];

  private rows(): DetailRow[] {
    const { id, refNumber, sendingAmount, destinationAmount } = this.entry;
    return [
      {
        label: 'International_transfers.WU_transaction_details.Transfer_number',
        value: id,
        look: 'code',
      },
      { label: 'Home.latest-trx.ref-number', value: refNumber, look: 'code' },
      {
        ...amountRow(
          'International_transfers.WU_transaction_details.Sending_amount',
          sendingAmount,
        ),
        isMain: true,
      },
      amountRow('International_transfers.WU_money_transfer.Converted_Amount', destinationAmount),
    ];
  }
}

/** The address has the amount and its currency as one text. */
function amountRow(label: string, text = ''): DetailRow {
  const [value, ...currency] = text.split(' ');
  return { label, value, look: 'amount', currency: currency.join(' ') };
}
