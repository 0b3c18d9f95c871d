import {
  afterNextRender,
  booleanAttribute,
  Component,
  computed,
  DestroyRef,
  ElementRef,
  inject,
  Injector,
  input,
  viewChild,
} from '@angular/core';
import { ActivatedRoute, Router, RouterOutlet } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import {
  atRest,
  BottomOverlayComponent,
  IconComponent,
  PayPageOverlayComponent,
  QoButtonComponent,
} from '@quorvin-mobile/ui';
import { everTrue } from '@quorvin-mobile/utility';
import { UserProfileData } from '../../../user-profile/services/user-profile-data';
import { PAGES } from '../../../pay-utility/constants/pay-routing-enums';
import { PaySharedDataService } from '../../services/pay-shared-data.service';
import { UserInformationDisclaimerService } from '../../services/user-information-disclaimer.service';
import { ActivationCallComponent } from '../activation-call/activation-call.component';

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
  protected readonly isQuestionBuilt = everTrue(this.flags.showKYCOverlay);
  protected readonly isReviewBuilt = everTrue(this.flags.showUserUnderReview);
  protected readonly profile = inject(UserProfileData);
  private readonly wallet = inject(PaySharedDataService).walletInfo;
  private readonly injector = inject(Injector);
  private readonly destroyed = inject(DestroyRef);
  private readonly question = viewChild.required('question', { read: ElementRef<HTMLElement> });

  /** On the card issuance screen: the sheets alone, without the strip. */
  readonly issueCard = input(false, { transform: booleanAttribute });

  protected readonly showsStrip = computed(() => {
    // After a reload nothing is known until the bank has answered.
    const isKnown = !!this.wallet().walletTier;
    return !this.issueCard() && isKnown && !this.profile.isComplete();
  });

  constructor() {
    this.destroyed.onDestroy(() => this.leavePage());
  }

  /** The tap also closes the sheet with the question, and the first step opens when that has gone. */
  protected activateKYC(): void {
    this.profile.fillData();
    afterNextRender(() => void this.openFirstStep(), { injector: this.injector });
  }

  /** A tap on a service may have opened the question again meanwhile: it must not wait behind the steps. */
  protected openPage(): void {
    this.flags.showKYCOverlay.set(false);
    this.flags.showKYCPage.set(true);
  }

  protected leavePage(): void {
    this.flags.showKYCPage.set(false);
    this.profile.viewAsSteps.set(false);
  }

  private async openFirstStep(): Promise<void> {
    await atRest(this.question().nativeElement.querySelector('.sheet')!);
    if (this.destroyed.destroyed) return;
    this.profile.viewAsSteps.set(true);
    await this.router.navigate([PAGES.USER_PROFILE_UPDATE_INFO], { relativeTo: this.route });
  }
}
