import { inject, Service } from '@angular/core';
import { CustomerSession, patch, Reply, succeeded } from '@quorvin-mobile/utility';
import { Observable, tap } from 'rxjs';
import { beginWithLogin } from '../../pay-shared/services/login-address';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { PayAuthenticateService } from './pay-authenticate.service';
import { PhoneOwner } from './phone-owner';

/** What brought the customer to the screen that takes a new passcode. */
export type PassCodeMode = 'newsignin' | 'forgetPassword' | 'passwordNotMigrated';

/** Carries the new passcode between the screens before the login, in memory only. */
@Service()
export class PassCodeService {
  private readonly session = inject(CustomerSession);
  private readonly authentication = inject(PayAuthenticateService);
  private readonly owner = inject(PhoneOwner);
  private readonly shared = inject(PaySharedDataService);

  readonly passCode = this.session.state<string | undefined>(() => undefined);
  readonly previousPage = this.session.state<PassCodeMode | undefined>(() => undefined);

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
          patch(this.shared.userInfo, { mobileNumber, poiNumber });
          patch(this.shared.walletInfo, { walletNumber });
          this.owner.bind(mobileNumber, walletNumber);
          beginWithLogin();
        }),
      );
  }
}
