import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { AlertService, PayAlertService } from '@quorvin-mobile/ui';
import { DialogAnswer, DialogQuestion, openStore, XhrHost } from '@quorvin-mobile/utility';
import { filter, Observable, take } from 'rxjs';
import { environment } from '../../../environments/environment';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { escapeMarkup } from './escape-markup';
import { loginAddress } from './login-address';
import { PaySharedDataService } from './pay-shared-data.service';

/** What the request layer shows, counts and opens. */
@Service()
export class PayXhrHost extends XhrHost {
  private readonly shared = inject(PaySharedDataService);
  private readonly toasts = inject(PayAlertService);
  private readonly dialogs = inject(AlertService);
  private readonly router = inject(Router);

  get appVersion(): string | undefined {
    return this.shared.payAppVars().appVersion;
  }

  get platform(): string | undefined {
    return this.shared.deviceInfo().platform;
  }

  get walletNumber(): string | undefined {
    return this.shared.walletInfo().walletNumber;
  }

  countFailedLogin(): number {
    return ++this.shared.numberOfFailedLogin;
  }

  toast(kind: 'error' | 'warn', message: string, keepOpen = false): void {
    this.toasts[kind](escapeMarkup(message), { autoClose: !keepOpen, keepAfterRouteChange: true });
  }

  dialog({ message, title, button }: DialogQuestion): Observable<DialogAnswer> {
    const answer = this.dialogs.showAlert(message, title, button);
    return answer.pipe(
      filter((given) => given !== null),
      take(1),
    );
  }

  openLogin(): void {
    void this.router.navigateByUrl(loginAddress());
  }

  openForgottenPasscode(): void {
    void this.router.navigateByUrl(address(PAGES.AUTHENTICATE, PAGES.FORGETPASSWORD));
  }

  /** The dashboard takes the payment's place: nobody steps back to where it could be sent again. */
  async openOutcome(shownAt = address(PAGES.HOME, PAGES.ALL_TRXS)): Promise<void> {
    await this.router.navigateByUrl(address(PAGES.HOME, PAGES.HOME), { replaceUrl: true });
    const state = { awaitsPayment: true };
    await this.router.navigateByUrl(shownAt, { state });
  }

  openStorePage(): Promise<void> {
    return openStore(this.platform === 'IOS' ? environment.IOS_APP_ID : environment.PACKAGE_NAME);
  }
}
