import { Location } from '@angular/common';
import { booleanAttribute, Component, computed, inject, input, output } from '@angular/core';
import { Router } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { IconButtonComponent, IconComponent, SymbolDirective } from '@quorvin-mobile/ui';
import { LocaleService, RouteService } from '@quorvin-mobile/utility';
import { address, PAGES } from '../../../pay-utility/constants/pay-routing-enums';
import { LOCALSTORAGEENUM } from '../../enums/local-storage.keys.enum';
import { PaySharedDataService } from '../../services/pay-shared-data.service';
import { storedText } from '../../services/stored-text';
import { TextSharing } from '../../services/text-sharing';
import { UserInformationDisclaimerService } from '../../services/user-information-disclaimer.service';
import { AvatarComponent } from '../avatar/avatar.component';

export type HeaderType = 'ARROW' | 'BOTH' | 'LOGO' | 'STORE' | 'TITLE' | '';

/** The bar at the top of nearly every screen. */
@Component({
  selector: 'pay-header',
  imports: [AvatarComponent, IconButtonComponent, IconComponent, SymbolDirective, TranslatePipe],
  templateUrl: './header.component.html',
  styleUrl: './header.component.scss',
  host: { '[attr.title]': 'null' },
})
export class HeaderComponent {
  private readonly location = inject(Location);
  private readonly router = inject(Router);
  private readonly route = inject(RouteService);
  private readonly locale = inject(LocaleService);
  private readonly sharing = inject(TextSharing);
  private readonly disclaimer = inject(UserInformationDisclaimerService);
  protected readonly user = inject(PaySharedDataService).userInfo;

  /** The name of the screen. */
  readonly title = input('');
  /** Read out with the name of a receipt. */
  readonly outcome = input('');
  /** "0" leaves the step back to the screen; nothing means one step back in the history. */
  readonly backUrl = input('');
  /** What stands beside the title. "ARROW" has no arrow in the results style, "BOTH" has one. */
  readonly HeaderType = input<HeaderType>('');
  /** Offers a plus; the screen answers `add`. */
  readonly showAdd = input<'add' | ''>('');
  /** Over the result of an operation. */
  readonly isResultsHeader = input(false, { transform: booleanAttribute });
  /** What the share action hands over; without it the results style has no such action. */
  readonly shareText = input('');
  /** On the dashboard: leads to the bills and to the profile. */
  readonly homeHeader = input(false, { transform: booleanAttribute });
  /** Dark words on a light bar. */
  readonly whiteStyle = input(false, { transform: booleanAttribute });
  /** The bar of the screens before the login: no title. */
  readonly whiteHeader = input(false, { transform: booleanAttribute });
  /** The language switch in place of the back arrow, on the white bar. It stays under the finger that changes it. */
  readonly whiteLang = input(false, { transform: booleanAttribute });
  readonly clickBack = output();
  readonly add = output();

  protected readonly hasArrow = computed(
    () =>
      this.HeaderType() === 'BOTH' || (this.HeaderType() === 'ARROW' && !this.isResultsHeader()),
  );
  protected readonly otherLanguage = this.locale.otherLanguage;
  protected readonly photo = storedText(LOCALSTORAGEENUM.PROFILE_PHOTO);

  protected onClickBack(): void {
    const backUrl = this.backUrl();
    if (!backUrl) this.location.back();
    else if (backUrl !== '0')
      this.route.returnTo(this.router.createUrlTree([address(backUrl)]).toString());
    this.clickBack.emit();
  }

  protected goToSadad(): void {
    if (this.disclaimer.passesGate()) void this.router.navigate([address(PAGES.SDAD)]);
  }

  protected openProfile(): void {
    void this.router.navigate([address(PAGES.USER_PROFILE)]);
  }

  protected share(): void {
    void this.sharing.share(this.shareText());
  }

  protected ToStorePreviousPurchases(): void {
    void this.router.navigate([address(PAGES.STORE, PAGES.PURCHASEHISTORY)]);
  }

  protected changeLanguage(): void {
    void this.locale.changeLanguage(this.otherLanguage());
  }
}
