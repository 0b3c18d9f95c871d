import { Component, inject } from '@angular/core';
import { Router } from '@angular/router';
import { DetailBlock, timeRow } from '../../pay-shared/components/rows/detail-row';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { receiverOf } from '../services/past-transfer';
import { PayInternationalTransfersService } from '../services/pay-international-transfers.service';

const TEXTS = 'International_transfers.WU_transaction_details.';

/** One past transfer through Western Union, and the way to a refund or to new data of the receiver. */
@Component({
  selector: 'pay-wu-transaction-details',
  standalone: false,
  template: `
    <div class="screen">
      <pay-header HeaderType="ARROW" title="Home.latest-trx.trx-details" />
      <div class="screen-body screen-inset" tabindex="0">
        <pay-rows [blocks]="blocks" />
      </div>
      <div class="foot">
        <qo-button
          theme="pay-primary"
          fullWidth
          label="TRX_TYPE_REFUND"
          [disabled]="!details.refundEnabled"
          (click)="open(refund)"
        />
        <qo-button
          theme="pay-secondary"
          fullWidth
          label="International_transfers.WU_transaction_details.Edit_transaction"
          [disabled]="!details.updateEnabled"
          (click)="open(amendment)"
        />
      </div>
    </div>
  `,
})
export class PayWuTransactionDetailsComponent {
  private readonly router = inject(Router);
  private readonly sender = inject(PaySharedDataService).userInfo();
  private readonly state = inject(PayInternationalTransfersService);
  /** The route opens only with them. */
  protected readonly details = this.state.selectedTransacionDetails()!;
  protected readonly refund = PAGES.WU_TRANSACTION_REFUND;
  protected readonly amendment = PAGES.WU_TRANSACTION_AMEND;
  protected readonly blocks = this.blocksOfDetails();

  constructor() {
    // The list behind this screen is that of all transfers, also after a visit to another list.
    this.state.currentOperation.set('all');
  }

  protected open(page: string): void {
    const queryParams = { id: this.details.mtcn };
    void this.router.navigate([address(PAGES.INTERNATIONAL_TRANSFERS, page)], { queryParams });
  }

  private blocksOfDetails(): DetailBlock[] {
    const { details, sender } = this;
    return [
      {
        title: TEXTS + 'Transaction_data',
        rows: [
          {
            label: 'Wlt-to-Wlt.Requests.details-page.status',
            value: details.transactionStatusDesc,
          },
          { label: TEXTS + 'Transfer_number', value: details.mtcn, look: 'code' },
          { label: 'Home.latest-trx.ref-number', value: details.refNumber, look: 'code' },
          {
            label: TEXTS + 'Sending_amount',
            value: details.sentAmount,
            look: 'amount',
            currency: details.sentAmountCurrencyDesc,
            isMain: true,
          },
          {
            label: 'International_transfers.WU_money_transfer.Converted_Amount',
            value: details.targetAmount,
            look: 'amount',
            currency: details.targetAmountCurrencyDesc,
          },
          timeRow(details.date?.replaceAll('T', ' | ')),
        ],
      },
      {
        title: TEXTS + 'Beneficiary_info',
        rows: [
          { label: 'TRX_BENEF_NAME', value: receiverOf(details), look: 'long' },
          {
            label: TEXTS + 'Beneficiary_country_info',
            value: [details.receiverCountryDesc, details.targetAmountCurrencyDesc],
          },
          {
            label: TEXTS + 'Beneficiary_phone_number',
            value: details.receiverPhoneNumber,
            look: 'number',
          },
          { label: TEXTS + 'Sender_name', value: sender.fullName, look: 'long' },
          { label: TEXTS + 'Sender_country_info', value: TEXTS + 'Saudi_arabia', look: 'key' },
          { label: TEXTS + 'Sender_phone_number', value: sender.mobileNumber, look: 'number' },
        ],
      },
    ];
  }
}
