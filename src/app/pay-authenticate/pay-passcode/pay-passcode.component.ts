import { Component, inject, signal, viewChild } from '@angular/core';
import { ActivatedRoute, Router } from '@angular/router';
import { QoKeyboardComponent } from '@quorvin-mobile/ui';
import { succeeded } from '@quorvin-mobile/utility';
import { catchError, filter, lastValueFrom, map, of } from 'rxjs';
import { OtpService } from '../../pay-otp/pay-otp.service';
import { PAY_THEMES } from '../../pay-shared/enums/pay-themes.enum';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { AccountOtpFlows } from '../services/account-otp-flows';
import { PassCodeService } from '../services/pass-code.service';

const ACTIVATION = address(PAGES.AUTHENTICATE, PAGES.ACTIVATEWALLET);
const SIGNUP = address(PAGES.AUTHENTICATE, PAGES.SIGNUP);

/** Takes a new passcode: the first one of a new member, or one that replaces another. */
@Component({
  selector: 'orva-passcode',
  standalone: false,
  templateUrl: './pay-passcode.component.html',
  styleUrl: './pay-passcode.component.scss',
})
export class PayPassCodeComponent {
  private readonly passCodes = inject(PassCodeService);
  private readonly otp = inject(OtpService);
  private readonly flows = inject(AccountOtpFlows);
  private readonly route = inject(ActivatedRoute);
  private readonly router = inject(Router);
  private readonly keyboard = viewChild.required(QoKeyboardComponent);
  private underWay = false;

  protected readonly CODE = signal<string[]>([]);

  constructor() {
    // Until the dashboard has asked the bank for the customer's own theme.
    inject(PaySharedDataService).activeTheme.set(PAY_THEMES.FOUNDING);
  }

  protected async updatePassCode(digits: string[]): Promise<void> {
    if (this.underWay) return;
    this.CODE.set(digits);
    if (digits.length !== 4) return;
    this.underWay = true;
    try {
      await this.submitPassCode(digits.join(''));
    } finally {
      // Also when the next screen can't be fetched
      this.underWay = false;
      this.CODE.set([]);
      this.keyboard().emptyNumbers();
    }
  }

  private async submitPassCode(passCode: string): Promise<void> {
    if (this.passCodes.previousPage() === 'newsignin') {
      const registered = this.passCodes.initiateWallet(passCode).pipe(
        filter(succeeded),
        map(() => ACTIVATION),
        // The wallet may exist by now, and is not opened twice: the next sign-in code tells.
        catchError(() => of(SIGNUP)),
      );
      const next = await lastValueFrom(registered, { defaultValue: null });
      if (next) await this.router.navigateByUrl(next, { replaceUrl: next === SIGNUP });
    } else {
      this.passCodes.passCode.set(passCode);
      await this.otp.start(this.flows.forgetPassword, this.route);
    }
  }
}
