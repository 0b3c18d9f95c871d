import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { OtpService } from '../../pay-otp/pay-otp.service';
import { FEES, fieldRows, serviceRows } from '../moi-rows';
import { GovernmentalDataService } from '../services/governmental-data.service';

/** The last look at a priced payment or refund. What is shown here is sent, and nothing else. */
@Component({
  selector: 'orva-gov-payment-confirm',
  standalone: false,
  template: `
    <pay-confirmation
      title="Hyper-Pay.ok"
      [button]="isPayment ? 'Sdad.pay' : 'TRX_TYPE_REFUND'"
      [blocks]="[{ rows }]"
      [total]="isPayment ? totalFeeAmount : undefined"
      (confirmed)="validate()"
    />
    <pay-otp-sheet />
  `,
})
export class GovPayConfirmComponent {
  private readonly service = inject(GovernmentalDataService);
  private readonly otp = inject(OtpService);
  private readonly route = inject(ActivatedRoute);
  /** The route opens only with one. */
  private readonly order = this.service.order()!;

  protected readonly isPayment = this.order.billerAndService.payOrRefund === 'payment';
  protected readonly totalFeeAmount = this.order.enquireResponse.totalFeeAmount;
  protected readonly rows = [
    ...serviceRows(this.order),
    ...fieldRows(this.order),
    {
      label: 'Home.latest-trx.amount',
      value: this.isPayment ? this.totalFeeAmount : undefined,
      look: 'amount' as const,
    },
    FEES,
  ];

  protected validate(): void {
    void this.otp.start(this.service.confirmOrder(this.order), this.route);
  }
}
