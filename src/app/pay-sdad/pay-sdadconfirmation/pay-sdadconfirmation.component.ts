import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { OtpService } from '../../pay-otp/pay-otp.service';
import { DetailRow } from '../../pay-shared/components/rows/detail-row';
import { billRows, detailsRows } from '../sdad-rows';
import { BillPaymentsService } from '../service/bill-payments.service';
import { SavedBillsService } from '../service/saved-bills.service';
import { OneTimePayment } from '../service/sdad-records';
import { SdadService } from '../service/sdad.service';

/** The last look at a one-time payment, or at a bill to be added. What is shown here is sent, and nothing else. */
@Component({
  selector: 'pay-sdadconfirmation',
  standalone: false,
  template: `
    <pay-confirmation
      [title]="title"
      [blocks]="[{ rows }]"
      [total]="order.OneTP?.amount"
      (confirmed)="confirmToOtp()"
    />
    <pay-otp-sheet />
  `,
})
export class PaySdadConfirmationComponent {
  private readonly payments = inject(BillPaymentsService);
  private readonly bills = inject(SavedBillsService);
  private readonly otp = inject(OtpService);
  private readonly route = inject(ActivatedRoute);
  /** The route opens only with one. */
  protected readonly order = inject(SdadService).order();

  protected readonly title = this.order.OneTP
    ? 'Sdad.Confirmation.payBillConfirmation'
    : 'Sdad.Confirmation.AddBillConfirmation';
  protected readonly rows = this.order.OneTP
    ? paymentRows(this.order.OneTP)
    : detailsRows(this.order.billDetails!);

  protected confirmToOtp(): void {
    const { OneTP, billDetails } = this.order;
    if (OneTP) void this.otp.start(this.payments.payOneTime(OneTP), this.route);
    else if (billDetails) this.bills.add(billDetails);
  }
}

const paymentRows = (payment: OneTimePayment): DetailRow[] => [
  ...billRows(
    payment.billerName,
    payment.serviceDescription,
    payment.billNumOrBillingAcct,
    'Sdad.billNoWithTax',
  ),
  { label: 'Sdad.Due_Amount', value: payment.dueAmount, look: 'amount' },
  { label: 'Sdad.AmountToBePaid', value: payment.amount, look: 'amount' },
];
