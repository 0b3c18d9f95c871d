import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { OtpService } from '../../pay-otp/pay-otp.service';
import { PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { PayInternationalTransfersService } from '../services/pay-international-transfers.service';
import { TransferAbroadService } from '../services/transfer-abroad.service';
import { abroadTotal } from '../services/transfer-order';
import { abroadRows } from '../transfer-rows';

/** A transfer abroad with all its costs. What is shown here is sent, and nothing else. */
@Component({
  selector: 'pay-wu-money-transfer-confirmation',
  standalone: false,
  template: `
    <pay-confirmation
      title="International_transfers.WU_money_transfer.Title_confirmation"
      note="General_Text.vat-fees"
      [backUrl]="backUrl"
      [blocks]="blocks"
      [total]="total"
      (confirmed)="confirm()"
    />
    <pay-otp-sheet />
  `,
})
export class PayWUMoneyTransferConfirmationComponent {
  private readonly service = inject(TransferAbroadService);
  private readonly otp = inject(OtpService);
  private readonly route = inject(ActivatedRoute);
  /** The route opens only with one. */
  private readonly order = inject(PayInternationalTransfersService).dataToBeConfirmed()!;

  protected readonly backUrl = [
    PAGES.INTERNATIONAL_TRANSFERS,
    this.order.network === 'western-union' ? PAGES.WU_TRANSFER : PAGES.DIRECT_TRANSFER,
  ].join('/');
  protected readonly blocks = [{ rows: abroadRows(this.order) }];
  protected readonly total = abroadTotal(this.order.summary);

  protected confirm(): void {
    void this.otp.start(this.service.confirmTransfer(this.order), this.route);
  }
}
