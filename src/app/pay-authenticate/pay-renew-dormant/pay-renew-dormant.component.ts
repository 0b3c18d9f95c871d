/*
 * Shows one of two requests and starts the matching code flow. The mode in `renewActivate` of
 * PayAuthenticateService picks both the texts and the flow, so the two can't disagree.
 */
import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { OtpService } from '../../pay-otp/pay-otp.service';
import { AccountOtpFlows } from '../services/account-otp-flows';
import { PayAuthenticateService } from '../services/pay-authenticate.service';

/**
 * The keys double as modes and must match those of `renewDormant` in AccountOtpFlows: 'renewId'
 * selects the texts here and the flow there.
 */
const TEXTS = {
  activateWallet: {
    header: 'ActivateDormant.header',
    title: 'ActivateDormant.title',
    request: 'ActivateDormant.subTitle',
    button: 'ActivateDormant.btn',
  },
  renewId: {
    header: 'RenewID.head-title',
    title: 'RenewID.title',
    request: 'RenewID.secondTitle',
    button: 'RenewID.btn',
  },
};

/** Holds back a customer until a code has renewed the identity or woken the wallet. */
@Component({
  selector: 'orva-pay-pay-renew-dormant',
  standalone: false,
  templateUrl: './pay-renew-dormant.component.html',
  styleUrl: './pay-renew-dormant.component.scss',
})
export class PayRenewDormantComponent {
  private readonly otp = inject(OtpService);
  private readonly flows = inject(AccountOtpFlows).renewDormant;
  private readonly route = inject(ActivatedRoute);
  /** The route opens only with a mode. */
  private readonly renewActivate = inject(PayAuthenticateService).renewActivate()!;

  /**
   * Chosen once, at creation; a later change of the mode doesn't reach an open screen.
   */
  protected readonly texts = TEXTS[this.renewActivate];

  protected onRenewActivate(): void {
    this.otp.start(this.flows[this.renewActivate], this.route);
  }
}
