import { inject, Service } from '@angular/core';
import { CustomerSession, Reply } from '@quorvin-mobile/utility';
import { Observable } from 'rxjs';
import { CodeSent } from '../../pay-otp/otp-flow';
import { PayAuthenticateService } from './pay-authenticate.service';

/** What brought the customer to the screen that takes a new passcode. */
export type PassCodeMode = 'newsignin' | 'forgetPassword' | 'passwordNotMigrated';

/** Carries the new passcode between the screens before the login, in memory only. */
@Service()
export class PassCodeService {
  private readonly session = inject(CustomerSession);
  private readonly authentication = inject(PayAuthenticateService);

  readonly passCode = this.session.state<string | undefined>(() => undefined);
  readonly previousPage = this.session.state<PassCodeMode | undefined>(() => undefined);

  /** Registers the wallet of a new member. */
  initiateWallet(secrets: {
    mobileNumber?: string;
    poiNumber?: string;
    passCode?: string;
  }): Observable<Reply<CodeSent & { walletNumber: string }>> {
    return this.authentication.post('core-management/v1/user/register', secrets);
  }
}
