import { Component, inject } from '@angular/core';
import { RouteService } from '@quorvin-mobile/utility';
import { PayBeneficiaryActivationService } from '../../pay-beneficiary-activation/services/pay-beneficiary-activation.service';
import { PayInternationalTransfersService } from '../../pay-international-transfers/services/pay-international-transfers.service';
import { SharedText } from '../../pay-shared/components/receipt/shared-text';
import { DetailBlock, DetailRow, timeRow } from '../../pay-shared/components/rows/detail-row';
import { PayHelperService } from '../../pay-shared/services/helper.service';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { accountRows, localTransferRows } from '../local-rows';
import { LocalTransferService } from '../services/local-transfer.service';

/** The last addition leads on to its activation, the last transfer to the next one. */
@Component({
  selector: 'local-transfer-results',
  standalone: false,
  template: `
    <pay-receipt
      [nextLabel]="
        isSending
          ? 'Wlt-to-Wlt.transfer.results.new'
          : 'International_transfers.Beneficiaries_transactions.Activate_beneficiary'
      "
      [blocks]="blocks"
      [shared]="shared"
      (next)="isSending ? goToNewLocalTransfer() : goToActivationPage()"
      (home)="noteSuccess()"
    />
  `,
})
export class LocalTransferResultsComponent {
  private readonly route = inject(RouteService);
  private readonly helper = inject(PayHelperService);
  private readonly activation = inject(PayBeneficiaryActivationService);
  private readonly added = inject(PayInternationalTransfersService).localBenefObj;
  private readonly sender = inject(PaySharedDataService).shortName();
  /** The route opens only with one. */
  private readonly receipt = inject(LocalTransferService).receipt()!;

  protected readonly isSending = this.receipt.kind === 'sending';
  protected readonly blocks: DetailBlock[] = [
    {
      status: {
        outcome: 'success',
        text: this.isSending ? 'Local_transfers.success' : 'Local_transfers.success-add',
      },
      rows: [
        ...(this.isSending ? this.sent() : accountRows(this.receipt.benef)),
        timeRow(this.receipt.time),
      ],
    },
  ];
  protected readonly shared = this.isSending ? this.generateShareText() : undefined;

  protected goToActivationPage(): void {
    this.activation.activate(this.added()?.beneficiaryCode ?? '', 'localBenActivation');
  }

  protected goToNewLocalTransfer(): void {
    this.noteSuccess();
    this.route.returnTo(address(PAGES.LOCAL_TRANSFER));
  }

  /** An addition has no reference. */
  protected noteSuccess(): void {
    if (this.receipt.refNumber) this.helper.noteSuccess();
  }

  private sent(): DetailRow[] {
    const { benef, refNumber } = this.receipt;
    const [, iban, name, nickname] = accountRows(benef);
    const [amount, fees, vat, purpose] = localTransferRows(benef);
    const reference: DetailRow = {
      label: 'Home.latest-trx.ref-number',
      value: refNumber,
      look: 'number',
      isMain: true,
    };
    return [amount, reference, name, iban, nickname, purpose, fees, vat];
  }

  private generateShareText(): SharedText {
    const { benef, time } = this.receipt;
    return {
      text: 'Local_transfers.share-text',
      values: {
        sender: this.sender,
        amount: benef.amount,
        date: time,
        iban: benef.beneficiaryAccountNumber,
      },
    };
  }
}
