import { Component, DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { oneAtATime } from '@quorvin-mobile/utility';
import { filter } from 'rxjs';
import { environment } from '../../../environments/environment';
import { UserInformationDisclaimerService } from '../../pay-shared/services/user-information-disclaimer.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { UserProfileData } from '../../user-profile/services/user-profile-data';
import { PayCardListService } from '../services/pay-card-list.service';
import { PayCardService } from '../services/pay-card.service';

/** What a digital card is good for, and the way to a new one. */
@Component({
  selector: 'pay-issuecard',
  standalone: false,
  templateUrl: './pay-issuecard.component.html',
  styleUrl: './pay-issuecard.component.scss',
})
export class PayIssueCardComponent {
  private readonly router = inject(Router);
  private readonly service = inject(PayCardListService);
  private readonly profile = inject(UserProfileData);
  private readonly gate = inject(UserInformationDisclaimerService);
  private readonly destroyed = inject(DestroyRef);
  private readonly once = oneAtATime();

  protected readonly cards = inject(PayCardService);
  protected readonly terms = {
    arabic: environment.VC_TERMS_AR_URL,
    english: environment.VC_TERMS_EN_URL,
  };
  protected readonly pages = PAGES;

  protected issueCard(): void {
    // The dashboard decides this as well, but after a reload there was none.
    this.gate.showKYCDisclaimer.set(!this.profile.isComplete());
    if (!this.gate.passesGate()) return;
    // A card may have been issued since, on another phone or by an answer that was lost.
    this.once(() => this.service.callCardListService())
      .pipe(filter(Boolean), takeUntilDestroyed(this.destroyed))
      .subscribe(() => this.open(this.cards.mayIssue() ? PAGES.CARDCONFIRMATION : PAGES.CARDLIST));
  }

  protected open(page: string): void {
    void this.router.navigateByUrl(address(PAGES.CARDS, page));
  }
}
