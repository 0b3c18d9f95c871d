import { Component, inject } from '@angular/core';
import { RouteService } from '@quorvin-mobile/utility';
import { SharedText } from '../../pay-shared/components/receipt/shared-text';
import { DetailBlock } from '../../pay-shared/components/rows/detail-row';
import { PayHelperService } from '../../pay-shared/services/helper.service';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { PayInternationalTransfersService } from '../services/pay-international-transfers.service';
import { TEXTS, abroadRows } from '../transfer-rows';

/** The last transfer abroad, with the number by which the receiver gets the money. */
@Component({
  selector: 'pay-wu-money-transfer-confirmation-success',
  standalone: false,
  template: `
    <pay-receipt
      nextLabel="Wlt-to-Wlt.transfer.results.new"
      [blocks]="[block]"
      [shared]="shared"
      (next)="goToNewTransfer()"
      (home)="helper.noteSuccess()"
    />
  `,
})
export class PayWUMoneyTransferConfirmationSuccessComponent {
  private readonly route = inject(RouteService);
  private readonly sender = inject(PaySharedDataService).shortName();
  /** The route opens only with one. */
  private readonly receipt = inject(PayInternationalTransfersService).receipt()!;
  private readonly isWu = this.receipt.network === 'western-union';

  protected readonly helper = inject(PayHelperService);
  protected readonly block = this.isWu ? this.wuBlock() : this.directBlock();
  protected readonly shared = this.prepareSharedMsg();

  protected goToNewTransfer(): void {
    this.helper.noteSuccess();
    this.route.returnTo(address(PAGES.INTERNATIONAL_TRANSFERS, PAGES.TRANSFER_NETWORKS));
  }

  private wuBlock(): DetailBlock {
    const { mtcn, referenceNumber } = this.receipt;
    return {
      status: { outcome: 'success', text: TEXTS + 'Success_transfer' },
      rows: [
        { label: 'Home.latest-trx.ref-number', value: referenceNumber, look: 'number' },
        ...abroadRows(this.receipt),
        { label: 'Home.latest-trx.mtcn', value: mtcn, look: 'code', isMain: true },
      ],
    };
  }

  private directBlock(): DetailBlock {
    const { referenceNumber, remittanceReferenceNumber: reference } = this.receipt;
    return {
      status: { outcome: 'success', text: TEXTS + 'Success_transfer-orvex' },
      rows: [
        {
          label: 'International_transfers.wu_transactions.trx-number',
          value: referenceNumber,
          look: 'number',
        },
        ...abroadRows(this.receipt),
        { label: 'Home.latest-trx.ref-number', value: reference, look: 'code', isMain: true },
      ],
    };
  }

  private prepareSharedMsg(): SharedText {
    const { mtcn, remittanceReferenceNumber: reference, summary, time: date } = this.receipt;
    return {
      text: TEXTS + (this.isWu ? 'share-text' : 'share-text-orvex'),
      values: {
        mtcn,
        reference,
        sender: this.sender,
        amount: summary.amountInSAR,
        date,
        country: summary.country,
      },
    };
  }
}
