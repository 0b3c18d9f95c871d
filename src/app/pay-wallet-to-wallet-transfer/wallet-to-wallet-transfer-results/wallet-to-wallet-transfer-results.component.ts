import { Component, inject } from '@angular/core';
import { sum } from '@quorvin-mobile/utility';
import { SharedText } from '../../pay-shared/components/receipt/shared-text';
import { DetailBlock, outcomeRow, statusOf } from '../../pay-shared/components/rows/detail-row';
import {
  PayContactsListService,
  PERSONS_FOR,
} from '../../pay-shared/services/pay-contacts-list.service';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { WalletTransferService } from '../services/wallet-transfer.service';
import { rowsOf } from '../transfer-rows';

/** What has become of the money for each person. */
@Component({
  selector: 'orva-wallet-to-wallet-transfer-results',
  standalone: false,
  template: `
    <pay-receipt
      nextLabel="Wlt-to-Wlt.transfer.results.new"
      [blocks]="blocks"
      [shared]="shared"
      (next)="doNewTransfer()"
    />
  `,
})
export class WalletToWalletTransferResultsComponent {
  private readonly persons = inject(PayContactsListService);
  private readonly sender = inject(PaySharedDataService).userInfo().firstName;
  /** The route opens only with one. */
  private readonly receipt = inject(WalletTransferService).receipt()!;
  private readonly transfers = this.receipt.transfers.map((transfer) => ({
    ...transfer,
    status: statusOf(transfer.result?.status, 'Wlt-to-Wlt.transfer.results.success'),
  }));

  protected readonly blocks = this.transfers.map((transfer): DetailBlock => ({
    status: transfer.status,
    rows: [
      ...rowsOf(transfer),
      {
        label: 'Home.latest-trx.ref-number',
        value: transfer.result?.transactionId,
        look: 'number',
        isMain: true,
      },
      { label: 'Home.latest-trx.date-time', value: this.receipt.time, look: 'number' },
    ],
  }));
  protected readonly shared = this.createShareData();

  protected doNewTransfer(): void {
    this.persons.goToContactsList(PERSONS_FOR.transfer);
  }

  private createShareData(): SharedText {
    const done = this.transfers.filter(({ status }) => status.outcome === 'success');
    const isAllDone = done.length === this.transfers.length;
    return {
      blocks: [
        [
          isAllDone ? 'Wlt-to-Wlt.share-text.transfer-done' : 'TRX_TYPE_W2W',
          { label: 'Wlt-to-Wlt.share-text.sender', value: this.sender },
          {
            label: 'Wlt-to-Wlt.share-text.total-transferred',
            value: done.length ? sum(done.map(({ amount }) => amount)) : undefined,
            look: 'amount',
          },
          { label: 'Home.latest-trx.date-time', value: this.receipt.time },
          'Wlt-to-Wlt.share-text.list',
        ],
        ...this.transfers.map((transfer): DetailBlock['rows'] => [
          { label: 'Wlt-to-Wlt.share-text.name', value: transfer.nickName },
          { label: 'Signup.Form.mobile', value: transfer.mobileNumber },
          { label: 'Home.latest-trx.amount', value: transfer.amount, look: 'amount' },
          { label: 'Wlt-to-Wlt.transfer.details.notes', value: transfer.note },
          outcomeRow(transfer.status),
        ]),
      ],
    };
  }
}
