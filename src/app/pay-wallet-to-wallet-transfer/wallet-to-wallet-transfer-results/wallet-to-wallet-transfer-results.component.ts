import { Component, inject } from '@angular/core';
import { transfersText } from '../../pay-shared/components/receipt/transfers-text';
import { DetailBlock, statusOf, timeRow } from '../../pay-shared/components/rows/detail-row';
import {
  PayContactsListService,
  PERSONS_FOR,
} from '../../pay-shared/services/pay-contacts-list.service';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { WalletTransferService } from '../services/wallet-transfer.service';
import { walletTransferRows } from '../transfer-rows';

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
      ...walletTransferRows(transfer),
      {
        label: 'Home.latest-trx.ref-number',
        value: transfer.result?.transactionId,
        look: 'number',
        isMain: true,
      },
      timeRow(this.receipt.time),
    ],
  }));
  protected readonly shared = transfersText(
    this.transfers.every(({ status }) => status.outcome === 'success')
      ? 'Wlt-to-Wlt.share-text.transfer-done'
      : 'TRX_TYPE_W2W',
    this.sender,
    this.receipt.time,
    this.transfers,
  );

  protected doNewTransfer(): void {
    this.persons.goToContactsList(PERSONS_FOR.transfer);
  }
}
