import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { BevolaService } from '../../src/app/pay-bevola/services/bevola.service';
import { CodeSent, OtpFlow } from '../../src/app/pay-otp/otp-flow';
import { OtpService } from '../../src/app/pay-otp/pay-otp.service';
import { OtpSheetComponent } from '../../src/app/pay-shared/components/otp-sheet/otp-sheet.component';

/** Turns 1,000 points into 10 riyals. */
@Component({
  selector: 'pay-trial-payment',
  imports: [OtpSheetComponent],
  template: `
    <button type="button" (click)="otp.start(flow, route)">Pay</button>
    <pay-otp-sheet />
  `,
})
export class TrialPaymentComponent {
  private readonly points = inject(BevolaService);
  protected readonly otp = inject(OtpService);
  protected readonly route = inject(ActivatedRoute);

  protected readonly flow: OtpFlow<unknown, CodeSent> = {
    sendCode: () => this.points.prepare(),
    confirm: (otp, { response }) =>
      this.points.confirm({ otp, ...response!, redeemPoints: 1000, redeemAmount: 10 }),
    confirmed: () => '/trial/pay-result',
  };
}

@Component({ selector: 'pay-trial-receipt', template: 'Paid' })
export class TrialReceiptComponent {}
