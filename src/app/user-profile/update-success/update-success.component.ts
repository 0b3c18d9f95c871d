import { Component, computed, DestroyRef, inject } from '@angular/core';
import { ActivatedRoute, Router } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent, QoButtonComponent } from '@quorvin-mobile/ui';
import { CustomerSession } from '@quorvin-mobile/utility';
import { HomeService } from '../../pay-home/services/home.service';
import { ActivationCallComponent } from '../../pay-shared/components/activation-call/activation-call.component';
import { UserInformationDisclaimerService } from '../../pay-shared/services/user-information-disclaimer.service';
import { UserProfileData } from '../services/user-profile-data';

/** The end of the update in steps: all is done, or a call to the bank is still missing. */
@Component({
  selector: 'orva-update-success',
  imports: [ActivationCallComponent, IconComponent, QoButtonComponent, TranslatePipe],
  templateUrl: './update-success.component.html',
  styleUrl: './update-success.component.scss',
})
export class UpdateSuccessComponent {
  private readonly profile = inject(UserProfileData);
  private readonly flags = inject(UserInformationDisclaimerService);
  private readonly home = inject(HomeService);
  private readonly session = inject(CustomerSession);
  private readonly router = inject(Router);
  private readonly route = inject(ActivatedRoute);

  protected readonly needsCall = computed(
    () => this.profile.walletRisk() === 'H' && this.profile.pep(),
  );

  constructor() {
    // The steps are behind the customer: Back leads to the hosting screen, not into them.
    this.profile.viewAsSteps.set(false);
    this.flags.showKYCDisclaimer.set(false);
    inject(DestroyRef).onDestroy(() => this.session.isOpen && this.refresh());
  }

  protected close(): void {
    void this.router.navigate(['..'], { relativeTo: this.route, replaceUrl: true });
  }

  /** However the customer leaves. */
  private refresh(): void {
    this.flags.showUserUnderReview.set(this.profile.userUnderReview());
    this.home.getWalletDetailsData(true);
  }
}
