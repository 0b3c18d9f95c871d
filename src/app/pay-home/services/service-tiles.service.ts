import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import { AlertService } from '@quorvin-mobile/ui';
import { UserInformationDisclaimerService } from '../../pay-shared/services/user-information-disclaimer.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { UserProfileData } from '../../user-profile/services/user-profile-data';
import { HomeService } from './home.service';

const LOCAL = address(PAGES.LOCAL_TRANSFER);
const INTERNATIONAL = address(PAGES.INTERNATIONAL_TRANSFERS, 'landing');

export const GIFT = address(PAGES.GIFT);
export const TILES = [
  { label: 'Home.transfers.send', icon: 'send', route: address(PAGES.W_TO_W_TRANSFER) },
  { label: 'Home.transfers.request-mo', icon: 'request', route: address(PAGES.W_TO_W_REQUEST) },
  { label: 'Home.transfers.sadad', icon: 'bill', route: address(PAGES.SDAD) },
  { label: 'Home.transfers.moi', icon: 'government', route: address(PAGES.GOVERNMENTAL_PAYMENTS) },
  { label: 'Home.transfers.local', icon: 'bank', route: LOCAL },
  { label: 'Home.transfers.international', icon: 'globe-transfer', route: INTERNATIONAL },
];

/** What stands between a tap on the dashboard and the feature behind it. */
@Service()
export class ServiceTilesService {
  private readonly home = inject(HomeService);
  private readonly disclaimer = inject(UserInformationDisclaimerService);
  private readonly profile = inject(UserProfileData);
  private readonly dialogs = inject(AlertService);
  private readonly translate = inject(TranslateService);
  private readonly router = inject(Router);

  goToPage(route: string): void {
    if (!this.disclaimer.passesGate()) return;
    const addressMissing = !this.profile.nationalAddressComplete();
    if (addressMissing && route === INTERNATIONAL)
      this.askForAddress('Menu.national-address-update-text', this.home.fromHomeToNat);
    else if (addressMissing && route === LOCAL)
      this.askForAddress('Menu.national-address-update-text-local', this.home.fromLocal);
    else void this.router.navigateByUrl(route);
  }

  /** The address form finds the way back by the flag. */
  private askForAddress(message: string, comesBack: HomeService['fromLocal']): void {
    const [text, update, no] = [
      message,
      'Menu.national-address-ok',
      'Menu.logout-popup.cancel',
    ].map((key) => this.translate.instant(key) as string);
    this.dialogs.showAlert(text, update, update, no, '#7aabde').subscribe((answer) => {
      if (answer !== 'accepted') return;
      comesBack.set(true);
      void this.router.navigateByUrl(address(PAGES.USER_PROFILE));
    });
  }
}
