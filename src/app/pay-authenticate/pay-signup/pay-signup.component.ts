/*
 * Collects the customer's two numbers and starts the sign-in flow with them. The numbers travel
 * through the shared `userInfo`, which this screen writes and the flow reads; what follows the
 * code is decided in AccountOtpFlows.
 */
import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { patch } from '@quorvin-mobile/utility';
import { OtpService } from '../../pay-otp/pay-otp.service';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { Numbers } from '../numbers-form/numbers-form.component';
import { AccountOtpFlows } from '../services/account-otp-flows';
import { UnlinkService } from '../services/unlink.service';

/** Binds this phone to the customer's wallet, or to the one that a new member is about to open. */
@Component({
  selector: 'orva-pay-signup',
  standalone: false,
  templateUrl: './pay-signup.component.html',
  styleUrl: '../numbers-form/numbers-screen.scss',
})
export class PaySignupComponent {
  private readonly otp = inject(OtpService);
  private readonly flows = inject(AccountOtpFlows);
  private readonly route = inject(ActivatedRoute);

  protected readonly userInfo = inject(PaySharedDataService).userInfo;

  constructor() {
    inject(UnlinkService).confirm();
  }

  protected submitSignupForm(numbers: Numbers): void {
    // Has to come before `start`: `sendCode` of the flow takes the numbers from `userInfo`, and
    // would send empty or earlier ones otherwise.
    patch(this.userInfo, numbers);
    this.otp.start(this.flows.newsignin, this.route);
  }
}
