import { booleanAttribute, Component, computed, DestroyRef, inject, input } from '@angular/core';
import { ActivatedRoute, Router, RouterOutlet } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import {
  BottomOverlayComponent,
  IconComponent,
  PayPageOverlayComponent,
  QoButtonComponent,
} from '@quorvin-mobile/ui';
import { UserProfileData } from '../../../user-profile/services/user-profile-data';
import { PAGES } from '../../../pay-utility/constants/pay-routing-enums';
import { PaySharedDataService } from '../../services/pay-shared-data.service';
import { UserInformationDisclaimerService } from '../../services/user-information-disclaimer.service';
import { ActivationCallComponent } from '../activation-call/activation-call.component';

/** The sheet with the question has gone by then. */
const OPENS_AFTER = 820;

/**
 * What the gate in front of the money features shows. The screen that places it has the profile forms as its
 * child routes.
 */
@Component({
  selector: 'pay-kyc-disclaimer',
  imports: [
    ActivationCallComponent,
    BottomOverlayComponent,
    IconComponent,
    PayPageOverlayComponent,
    QoButtonComponent,
    RouterOutlet,
    TranslatePipe,
  ],
  templateUrl: './user-information-disclaimer.component.html',
  styleUrl: './user-information-disclaimer.component.scss',
})
export class UserInformationDisclaimerComponent {
  private readonly router = inject(Router);
  private readonly route = inject(ActivatedRoute);
  protected readonly flags = inject(UserInformationDisclaimerService);
  protected readonly profile = inject(UserProfileData);
  private readonly wallet = inject(PaySharedDataService).walletInfo;
  private timer = 0;

  /** On the card issuance screen: the sheets alone, without the strip. */
  readonly issueCard = input(false, { transform: booleanAttribute });

  protected readonly showsStrip = computed(() => {
    // After a reload nothing is known until the bank has answered.
    const isKnown = !!this.wallet().walletTier;
    return !this.issueCard() && isKnown && !this.profile.isComplete();
  });

  constructor() {
    inject(DestroyRef).onDestroy(() => {
      clearTimeout(this.timer);
      this.leavePage();
    });
  }

  protected activateKYC(): void {
    clearTimeout(this.timer);
    this.profile.fillData();
    this.timer = window.setTimeout(() => {
      this.profile.viewAsSteps.set(true);
      void this.router.navigate([PAGES.USER_PROFILE_UPDATE_INFO], { relativeTo: this.route });
    }, OPENS_AFTER);
  }

  protected leavePage(): void {
    this.flags.showKYCPage.set(false);
    this.profile.viewAsSteps.set(false);
  }
}
