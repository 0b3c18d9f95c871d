/*
 * Prepares a passcode reset and hands its data to the next screen. A submit first asks
 * PayAuthenticateService for the login preparation, and the callback given to `whenAnswered` then
 * stores the numbers, marks the reset and navigates. Nothing is passed in the address: the shared
 * `userInfo` and `previousPage` carry the state.
 */
import { Component, DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { oneAtATime, patch, whenAnswered } from '@quorvin-mobile/utility';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { Numbers } from '../numbers-form/numbers-form.component';
import { PassCodeService } from '../services/pass-code.service';
import { PayAuthenticateService } from '../services/pay-authenticate.service';

/** Asks whose passcode is forgotten. The next screen takes the new one. */
@Component({
  selector: 'orva-pay-forget-password',
  standalone: false,
  templateUrl: './pay-forget-password.component.html',
  styleUrl: '../numbers-form/numbers-screen.scss',
})
export class PayForgetPasswordComponent {
  private readonly authentication = inject(PayAuthenticateService);
  private readonly passCodes = inject(PassCodeService);
  private readonly shared = inject(PaySharedDataService);
  private readonly router = inject(Router);
  private readonly destroyed = inject(DestroyRef);
  private readonly once = oneAtATime();

  protected submitForgetPasswordForm(numbers: Numbers): void {
    this.once(() => this.authentication.quorvinPayPrepareLogin())
      .pipe(takeUntilDestroyed(this.destroyed))
      .subscribe(whenAnswered(() => this.goToPassCode(numbers)));
  }

  private goToPassCode(numbers: Numbers): void {
    // Must be in place before the code is requested: the `forgetPassword` flow reads both numbers
    // from `userInfo`, when sending and again when confirming.
    patch(this.shared.userInfo, numbers);
    // PayPassCodeComponent opens a wallet on 'newsignin' and resets on any other value, so a
    // 'newsignin' left from before has to be overwritten.
    this.passCodes.previousPage.set('forgetPassword');
    void this.router.navigateByUrl(address(PAGES.AUTHENTICATE, PAGES.NEW_PASSCODE));
  }
}
