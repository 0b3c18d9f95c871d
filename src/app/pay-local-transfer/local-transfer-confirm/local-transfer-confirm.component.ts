import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { TrxFilterMapProvider } from '../../pay-home/services/trx-filter-map.provider';
import { OtpService } from '../../pay-otp/pay-otp.service';
import { DetailRow } from '../../pay-shared/components/rows/detail-row';
import { PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { accountRows, localTotal, localTransferRows } from '../local-rows';
import { LocalTransferService } from '../services/local-transfer.service';

/** A new beneficiary, or a transfer to one. What is shown here is sent, and nothing else. */
@Component({
  selector: 'pay-local-transfer-confirm',
  standalone: false,
  templateUrl: './local-transfer-confirm.component.html',
})
export class LocalTransferConfirmComponent {
  private readonly service = inject(LocalTransferService);
  private readonly otp = inject(OtpService);
  private readonly route = inject(ActivatedRoute);
  private readonly types = inject(TrxFilterMapProvider).getTrxTypeMap();
  private readonly benef = this.service.currentBenef();

  protected readonly isSending = this.service.confirmationPageType() === 'sending';
  protected readonly form = [
    PAGES.LOCAL_TRANSFER,
    this.isSending ? PAGES.LOCAL_TRANSFER_SEND : PAGES.LOCAL_TRANSFER_ADD,
  ].join('/');
  protected readonly blocks = [{ rows: this.isSending ? this.sent() : accountRows(this.benef) }];
  protected readonly total = localTotal(this.benef);

  protected confirm(): void {
    if (this.isSending)
      void this.otp.start(this.service.confirmSendingToBenef(this.benef), this.route);
    else this.service.addLocalBeneficiary(this.benef);
  }

  private sent(): DetailRow[] {
    const [bank, iban, name, nickname] = accountRows(this.benef);
    const isInstant = this.benef.feesData?.transferNetwork === 'IPS';
    return [
      name,
      bank,
      iban,
      nickname,
      ...localTransferRows(this.benef),
      { label: 'Wlt-to-Wlt.transfer.details.notes', value: this.benef.notes },
      {
        label: 'Local_transfers.transfer-type',
        value: this.types.get(isInstant ? 'COUT_IPS' : 'COUT_SARIE'),
        look: 'key',
      },
    ];
  }
}
