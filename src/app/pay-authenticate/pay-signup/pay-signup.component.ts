import { Component, computed, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { LocaleService, patch } from '@quorvin-mobile/utility';
import { environment } from '../../../environments/environment';
import { OtpService } from '../../pay-otp/pay-otp.service';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { Numbers } from '../numbers-form/numbers-form.component';
import { AccountOtpFlows } from '../services/account-otp-flows';

/** Binds this phone to the customer's wallet, or to the one that a new member is about to open. */
@Component({
  selector: 'orva-pay-signup',
  standalone: false,
  templateUrl: './pay-signup.component.html',
  styleUrl: './pay-signup.component.scss',
})
export class PaySignupComponent {
  private readonly otp = inject(OtpService);
  private readonly flows = inject(AccountOtpFlows);
  private readonly route = inject(ActivatedRoute);
  private readonly locale = inject(LocaleService);

  protected readonly userInfo = inject(PaySharedDataService).userInfo;
  protected readonly terms = computed(() =>
    this.locale.isArabic()
      ? environment.QUORVINPAY_REG_TERMS_AR_URL
      : environment.QUORVINPAY_REG_TERMS_EN_URL,
  );

  protected submitSignupForm(numbers: Numbers): void {
    patch(this.userInfo, numbers);
    this.otp.start(this.flows.newsignin, this.route);
  }
}
