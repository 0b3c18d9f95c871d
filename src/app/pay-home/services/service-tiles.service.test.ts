import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { AlertService } from '@quorvin-mobile/ui';
import { of } from 'rxjs';
import { provideFrame } from '../../../../libs/utility/src/lib/testing/frame';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { UserInformationDisclaimerService } from '../../pay-shared/services/user-information-disclaimer.service';
import { UserProfileData } from '../../user-profile/services/user-profile-data';
import { HomeService } from './home.service';
import { GIFT, ServiceTilesService, TILES } from './service-tiles.service';

const tile = (name: string) => TILES.find(({ label }) => label === `Home.transfers.${name}`)!;
let answer: 'accepted' | 'declined';
let went: string[];

beforeEach(() => {
  const dialogs = { provide: AlertService, useValue: { showAlert: () => of(null, answer) } };
  TestBed.configureTestingModule({ providers: [provideFrame(), provideRouter([]), dialogs] });
  went = [];
  vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockImplementation((address) => {
    went.push(String(address));
    return Promise.resolve(true);
  });
});

it.each<{
  name: string;
  hasAddress?: boolean;
  isReloaded?: boolean;
  given?: 'accepted' | 'declined';
  leadsTo: string[];
  flags: boolean[];
}>([
  { name: 'local', hasAddress: true, leadsTo: ['/local-transfer'], flags: [false, false] },
  { name: 'local', given: 'accepted', leadsTo: ['/user-profile'], flags: [true, false] },
  { name: 'international', given: 'accepted', leadsTo: ['/user-profile'], flags: [false, true] },
  { name: 'international', given: 'declined', leadsTo: [], flags: [false, false] },
  { name: 'local', isReloaded: true, leadsTo: ['/local-transfer'], flags: [false, false] },
  { name: 'moi', leadsTo: ['/governmental-payments'], flags: [false, false] },
])('$name leads to $leadsTo', ({ name, leadsTo, flags, given, hasAddress, isReloaded }) => {
  answer = given ?? 'declined';
  if (!isReloaded) TestBed.inject(PaySharedDataService).walletInfo.set({ walletTier: 'G' });
  TestBed.inject(UserProfileData).nationalAddressComplete.set(!!hasAddress);
  TestBed.inject(ServiceTilesService).goToPage(tile(name));
  expect(went).toEqual(leadsTo);
  const home = TestBed.inject(HomeService);
  expect([home.fromLocal(), home.fromHomeToNat()]).toEqual(flags);
});

it('lets nobody through whose profile is incomplete or under review', () => {
  const tiles = TestBed.inject(ServiceTilesService);
  const sheets = TestBed.inject(UserInformationDisclaimerService);
  sheets.showKYCDisclaimer.set(true);
  for (const destination of [...TILES, GIFT]) tiles.goToPage(destination);
  expect(sheets.showKYCOverlay()).toBe(true);
  sheets.showKYCDisclaimer.set(false);
  TestBed.inject(UserProfileData).userUnderReview.set(true);
  for (const destination of [...TILES, GIFT]) tiles.goToPage(destination);
  expect(sheets.showUserUnderReview()).toBe(true);
  expect(went).toEqual([]);
});
