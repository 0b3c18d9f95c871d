import { Component, inject } from '@angular/core';
import { DetailBlock } from '../../pay-shared/components/rows/detail-row';
import { PayInternationalTransfersService } from '../services/pay-international-transfers.service';

const TEXTS = 'International_transfers.WU_transaction_details.';

/** A request to change the receiver's data. */
@Component({
  selector: 'pay-wu-transaction-update-details',
  standalone: false,
  template: `
    <div class="screen">
      <pay-header
        HeaderType="ARROW"
        title="International_transfers.WU_transaction_details.title-update"
      />
      <div class="screen-body screen-inset" tabindex="0">
        <pay-rows [blocks]="blocks" />
      </div>
    </div>
  `,
})
export class PayWuTransactionUpdateDetailsComponent {
  /** The route opens only with one. */
  private readonly opened = inject(PayInternationalTransfersService).selectedRequest()!;
  protected readonly blocks = this.blocksOfDetails();

  private blocksOfDetails(): DetailBlock[] {
    const { transfer, request } = this.opened;
    return [
      {
        rows: [
          { label: 'Wlt-to-Wlt.Requests.details-page.status', value: request.statusDesc },
          { label: TEXTS + 'transfer-date', value: transfer.date, look: 'number' },
        ],
      },
      {
        title: TEXTS + 'Beneficiary_info',
        rows: [
          { label: TEXTS + 'First_name', value: request.firstName },
          { label: TEXTS + 'Second_name', value: request.secondName },
          { label: TEXTS + 'Third_name', value: request.thirdName },
          { label: TEXTS + 'Last_name', value: request.lastName },
          { label: TEXTS + 'Phone_number', value: request.mobileNumber || '-', look: 'number' },
        ],
      },
    ];
  }
}
