import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { DetailBlock } from '../../pay-shared/components/rows/detail-row';
import { UpdateDetails } from '../services/past-transfer';

const TEXTS = 'International_transfers.WU_transaction_details.';

/** A request to change the receiver's data, as its address tells it. */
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
  private readonly details: UpdateDetails = inject(ActivatedRoute).snapshot.queryParams;
  protected readonly blocks = this.blocksOfDetails();

  private blocksOfDetails(): DetailBlock[] {
    const { status, date, firstName, secondName, thirdName, lastName, mobile } = this.details;
    return [
      {
        rows: [
          { label: 'Wlt-to-Wlt.Requests.details-page.status', value: status },
          { label: TEXTS + 'request-date', value: date, look: 'number' },
        ],
      },
      {
        title: TEXTS + 'Beneficiary_info',
        rows: [
          { label: TEXTS + 'First_name', value: firstName },
          { label: TEXTS + 'Second_name', value: secondName },
          { label: TEXTS + 'Third_name', value: thirdName },
          { label: TEXTS + 'Last_name', value: lastName },
          { label: TEXTS + 'Phone_number', value: mobile || '-', look: 'number' },
        ],
      },
    ];
  }
}
