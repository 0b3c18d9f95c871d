import { inject, Service } from '@angular/core';
import { CustomerSession, patch, Reply, succeeded } from '@quorvin-mobile/utility';
import { Observable, tap } from 'rxjs';
import { beginWithLogin } from '../../pay-shared/services/login-address';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { PayAuthenticateService } from './pay-authenticate.service';
import { PhoneOwner } from './phone-owner';
import { SavedLoginService } from './saved-login.service';

/** What brought the customer to the screen that takes a new passcode. */
export type PassCodeMode = 'newsignin' | 'forgetPassword' | 'passwordNotMigrated';

/** Carries the new passcode between the screens before the login, in memory only. */
@Service()
export class PassCodeService {
  private readonly session = inject(CustomerSession);
  private readonly authentication = inject(PayAuthenticateService);
  private readonly owner = inject(PhoneOwner);
  private readonly savedLogin = inject(SavedLoginService);
  private readonly shared = inject(PaySharedDataService);

  readonly passCode = this.session.state<string | undefined>(() => undefined);
  readonly previousPage = this.session.state<PassCodeMode | undefined>(() => undefined);

  /** A new passcode is no longer expected: whoever holds the phone proves the identity again. */
  expectNone(): void {
    this.passCode.set(undefined);
    this.previousPage.set(undefined);
  }

  /** Registers the wallet of a new member, who is logged in from then on. */
  initiateWallet(passCode: string): Observable<Reply<{ walletNumber: string }>> {
    const { mobileNumber = '', poiNumber } = this.shared.userInfo();
    const secrets = { mobileNumber, poiNumber, passCode };
    return this.authentication
      .post<{ walletNumber: string }>('core-management/v1/user/register', secrets)
      .pipe(
        tap((reply) => {
          if (!succeeded(reply) || !reply.response) return;
          const { walletNumber } = reply.response;
          this.session.open();
          this.shared.keepUser({ mobileNumber, poiNumber });
          patch(this.shared.walletInfo, { walletNumber });
          this.owner.bind(mobileNumber, walletNumber);
          // The login by biometrics may be switched on before the first login.
          void this.savedLogin.keep({ mobileNumber, passCode });
          beginWithLogin();
        }),
      );
  }
}
