import { Component, inject } from '@angular/core';
import { RouteService } from '@quorvin-mobile/utility';
import { SharedText } from '../../pay-shared/components/receipt/shared-text';
import { DetailBlock, statusOf, timeRow } from '../../pay-shared/components/rows/detail-row';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { billRows, paidRows, sharedBill } from '../sdad-rows';
import { SdadService } from '../service/sdad.service';

/** What has become of a one-time payment. */
@Component({
  selector: 'pay-one-time-result',
  standalone: false,
  template: `
    <pay-receipt
      nextLabel="Sdad.PayAnotherBill"
      [blocks]="[block]"
      [shared]="shared"
      (next)="payNewBill()"
    />
  `,
})
export class OneTimeResultComponent {
  private readonly route = inject(RouteService);
  /** The route opens only with one. */
  private readonly receipt = inject(SdadService).oneTPResult()!;
  private readonly status = statusOf(this.receipt.statusCode, 'Sdad.PaymentSuccessfull');

  protected readonly block = this.createBlock();
  protected readonly shared = this.createShareData();

  protected payNewBill(): void {
    this.route.returnTo(address(PAGES.SDAD));
  }

  private createBlock(): DetailBlock {
    const { payment, result, time } = this.receipt;
    return {
      status: this.status,
      rows: [
        ...billRows(payment.billerName, payment.serviceDescription, payment.billNumOrBillingAcct),
        { label: 'Sdad.Due_Amount', value: payment.dueAmount, look: 'amount' },
        ...paidRows(result),
        timeRow(time),
      ],
    };
  }

  private createShareData(): SharedText {
    const { payment, result, time } = this.receipt;
    return {
      isSpaced: true,
      blocks: [
        sharedBill(
          payment.serviceDescription,
          result.totalAmount,
          result.transactionId,
          time,
          this.status,
        ),
      ],
    };
  }
}
