import { inject, Service } from '@angular/core';
import { CustomerSession } from '@quorvin-mobile/utility';

/** What the wallet knows about the customer beyond the login data. */
@Service()
export class UserProfileData {
  private readonly session = inject(CustomerSession);

  readonly accountBasicInfoCompleted_KYC = this.session.state(() => false);
  readonly nationalAddressComplete = this.session.state(() => false);
  readonly idExpired = this.session.state(() => false);
  /** "L" or "H". */
  readonly walletRisk = this.session.state(() => '');
  /** A submitted profile update waits for the bank's approval. */
  readonly userUnderReview = this.session.state(() => false);
  /** The profile update runs as steps in a sheet; otherwise each form is a screen of its own. */
  readonly viewAsSteps = this.session.state(() => false);
}
