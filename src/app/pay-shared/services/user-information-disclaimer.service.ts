import { inject, Service } from '@angular/core';
import { CustomerSession } from '@quorvin-mobile/utility';
import { BusinessRules } from '../../pay-authenticate/services/login-reply';
import { PayLoginService } from '../../pay-authenticate/services/pay-login.service';
import { UserProfileData } from '../../user-profile/services/user-profile-data';

/** Which of the sheets about the customer's profile are open, and the gate that opens them. */
@Service()
export class UserInformationDisclaimerService {
  private readonly session = inject(CustomerSession);
  private readonly profile = inject(UserProfileData);
  private readonly login = inject(PayLoginService);

  /** The bank's last record of the wallet. A typed address may have led past what the login asks for. */
  readonly wallet = this.session.state<BusinessRules | undefined>(() => undefined);
  /** The basic information or the national address is missing. */
  readonly showKYCDisclaimer = this.session.state(() => false);
  /** The sheet that asks for the missing information. */
  readonly showKYCOverlay = this.session.state(() => false);
  /** The profile forms in their sheet. */
  readonly showKYCPage = this.session.state(() => false);
  /** The sheet that says that an update is under review. */
  readonly showUserUnderReview = this.session.state(() => false);
  /** The customer has tried to use a service during the review; opens nothing by itself. */
  readonly showKYCUpdateOverlay = this.session.state(() => false);

  /** Stands before everything that moves money. Answers false after showing what is missing. */
  passesGate(): boolean {
    const wallet = this.wallet();
    if (wallet && this.login.leadToNeeded(wallet)) return false;
    // The first step alone may have completed the profile.
    if (this.showKYCDisclaimer() && !this.profile.isComplete()) {
      this.showKYCOverlay.set(true);
      return false;
    }
    if (this.profile.userUnderReview()) {
      this.showKYCUpdateOverlay.set(true);
      this.showUserUnderReview.set(true);
      return false;
    }
    return true;
  }
}
