import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import type { IconName } from '@quorvin-mobile/ui';
import { CustomerMessages, Question } from '../../pay-shared/services/customer-messages.service';
import {
  PayContactsListService,
  PERSONS_FOR,
  PickerPage,
} from '../../pay-shared/services/pay-contacts-list.service';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { UserInformationDisclaimerService } from '../../pay-shared/services/user-information-disclaimer.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { UserProfileData } from '../../user-profile/services/user-profile-data';
import { HomeService } from './home.service';

/** Where a tap leads: to a screen, or first to the choice of persons. */
type Destination = {
  route?: string;
  persons?: PickerPage;
  /** Asks for the national address when there is none; its form leads back by this flag. */
  needsAddress?: { message: string; comesBack: 'fromHomeToNat' | 'fromLocal' };
};
export type Tile = Destination & { label: string; icon: IconName };

export const GIFT: Destination = { persons: PERSONS_FOR.gift };
export const TILES: Tile[] = [
  { label: 'Home.transfers.send', icon: 'send', persons: PERSONS_FOR.transfer },
  { label: 'Home.transfers.request-mo', icon: 'request', persons: PERSONS_FOR.request },
  { label: 'Home.transfers.sadad', icon: 'bill', route: address(PAGES.SDAD) },
  {
    label: 'Home.transfers.moi',
    icon: 'government',
    route: address(PAGES.GOVERNMENTAL_PAYMENTS),
  },
  {
    label: 'Home.transfers.local',
    icon: 'bank',
    route: address(PAGES.LOCAL_TRANSFER),
    needsAddress: { message: 'Menu.national-address-update-text-local', comesBack: 'fromLocal' },
  },
  {
    label: 'Home.transfers.international',
    icon: 'globe-transfer',
    route: address(PAGES.INTERNATIONAL_TRANSFERS, 'landing'),
    needsAddress: { message: 'Menu.national-address-update-text', comesBack: 'fromHomeToNat' },
  },
];

/** What stands between a tap on the dashboard and the feature behind it. */
@Service()
export class ServiceTilesService {
  private readonly home = inject(HomeService);
  private readonly disclaimer = inject(UserInformationDisclaimerService);
  private readonly profile = inject(UserProfileData);
  private readonly wallet = inject(PaySharedDataService).walletInfo;
  private readonly picker = inject(PayContactsListService);
  private readonly messages = inject(CustomerMessages);
  private readonly router = inject(Router);

  goToPage({ route, persons, needsAddress }: Destination): void {
    if (!this.disclaimer.passesGate()) return;
    if (persons) void this.picker.choosePersons(persons);
    else if (needsAddress && this.lacksAddress()) this.askForAddress(needsAddress);
    else if (route) void this.router.navigateByUrl(route);
  }

  /** After a reload nothing is known until the bank has answered. */
  private lacksAddress(): boolean {
    return !!this.wallet().walletTier && !this.profile.nationalAddressComplete();
  }

  private askForAddress({ message, comesBack }: Required<Destination>['needsAddress']): void {
    const [title, no] = ['Menu.national-address-ok', 'Menu.logout-popup.cancel'];
    const question: Question = { message, title, yes: title, no, colour: 'var(--action)' };
    this.messages.ask(question).subscribe((answer) => {
      if (answer !== 'accepted') return;
      this.home[comesBack].set(true);
      void this.router.navigateByUrl(address(PAGES.USER_PROFILE));
    });
  }
}
