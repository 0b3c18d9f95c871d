import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { CustomerSession, patch, PayXhrService } from '@quorvin-mobile/utility';
import { BACKEND_URL, provideFrame } from '../../../../libs/utility/src/lib/testing/frame';
import { BalanceService } from '../../pay-shared/services/balance.service';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { UserInformationDisclaimerService } from '../../pay-shared/services/user-information-disclaimer.service';
import { UserProfileData } from '../../user-profile/services/user-profile-data';
import { HomeService } from './home.service';

const SUCCESS = { type: 'SUCCESS', code: 'I000000' };
const WALLET = {
  walletNumber: '9660000002',
  availableBalance: 8250.75,
  viban: 'SA0000000000000000000001',
  walletTier: 'G',
  accountBasicInfoCompleted: true,
  nationalAddressComplete: true,
  walletRisk: 'L',
  workDetails: { occupation: '7', industry: 'Najd Bakeries' },
  addressDetails: { street: 'King Fahd Road' },
  userContactInfo: { city: '3' },
};

let home: HomeService;
let balance: BalanceService;
let answer: (status: object, wallet?: object) => void;

beforeEach(() => {
  const anyAddress = [{ path: '**', children: [] }];
  TestBed.configureTestingModule({ providers: [...provideFrame(), provideRouter(anyAddress)] });
  home = TestBed.inject(HomeService);
  balance = TestBed.inject(BalanceService);
  patch(TestBed.inject(PaySharedDataService).walletInfo, { walletNumber: '9660000001' });
  const network = TestBed.inject(HttpTestingController);
  const address = `${BACKEND_URL}core-management/v1/wallet/9660000001`;
  answer = (status, response) => network.expectOne(address).flush({ status, response });
});

it('spreads the wallet over the shared stores; what a later record lacks becomes empty', () => {
  const profile = TestBed.inject(UserProfileData);
  home.getWalletDetailsData(false);
  answer(SUCCESS, WALLET);
  expect(balance.availableBalance()).toBe(8250.75);
  expect(balance.viban()).toBe(WALLET.viban);
  expect([profile.occupation(), profile.street_Name(), profile.city_Name()]).toEqual([
    '7',
    'King Fahd Road',
    '3',
  ]);

  const shared = TestBed.inject(PaySharedDataService);
  expect(shared.walletInfo().walletNumber).toBe('9660000002');
  patch(shared.walletInfo, { walletNumber: '9660000001' });
  home.getWalletDetailsData(false);
  const { workDetails: _, addressDetails: __, userContactInfo: ___, ...bare } = WALLET;
  answer(SUCCESS, { ...bare, userUnderReview: true });
  expect([profile.occupation(), profile.street_Name(), profile.city_Name()]).toEqual(['', '', '']);
  expect(TestBed.inject(UserInformationDisclaimerService).showUserUnderReview()).toBe(true);
});

it.each([
  { known: undefined, name: 'Layan Saad Alotaibi' },
  { known: 'ليان سعد العتيبي', name: 'ليان سعد العتيبي' },
])('whose wallet it is, after a login that said $known: $name', ({ known, name }) => {
  const { userInfo } = TestBed.inject(PaySharedDataService);
  patch(userInfo, { fullName: known });
  home.getWalletDetailsData(false);
  answer(SUCCESS, { ...WALLET, fullName: 'Layan Saad Alotaibi' });
  expect(userInfo().fullName).toBe(name);
});

it('a fresh balance takes the place of the last one, a refusal leaves it', () => {
  balance.refresh();
  answer(SUCCESS, WALLET);
  balance.refresh();
  answer({ type: 'ERROR', code: 'E430210' }, { ...WALLET, availableBalance: 12 });
  expect(balance.availableBalance()).toBe(8250.75);
});

it('asks anew for a balance that is still awaited when money moves', () => {
  const address = `${BACKEND_URL}core-management/v1/wallet/9660000001`;
  const asked = () => TestBed.inject(HttpTestingController).match(address);
  balance.refresh();
  const [before] = asked();
  TestBed.inject(PayXhrService).moneyMoved.next();
  const [after] = asked();
  expect([before.cancelled, balance.hasFailed()]).toEqual([true, false]);
  after.flush({ status: SUCCESS, response: WALLET });
  expect(balance.availableBalance()).toBe(8250.75);
  expect(balance.hasFailed()).toBe(false);
  TestBed.inject(PayXhrService).moneyMoved.next();
  expect([balance.availableBalance(), balance.hasFailed()]).toEqual([undefined, true]);
  expect(asked()).toEqual([]);
});

it.each([
  { rules: true, leadsTo: '/authenticate/renew-dormant' },
  { rules: false, leadsTo: '/' },
])('leads to $leadsTo with a dormant wallet and rules $rules', async ({ rules, leadsTo }) => {
  home.getWalletDetailsData(rules);
  answer(SUCCESS, { ...WALLET, dormant: true });
  await new Promise((later) => setTimeout(later));
  expect(TestBed.inject(Router).url).toBe(leadsTo);
});

it.each([
  { needs: { dormant: true }, leadsTo: '/authenticate/renew-dormant' },
  { needs: { idExpired: true }, leadsTo: '/authenticate/renew-dormant' },
  { needs: { basicTier: true }, leadsTo: '/authenticate/activate-wallet' },
  { needs: {}, leadsTo: '/' },
])('who has got past the login with $needs is led to $leadsTo by the gate', async (given) => {
  const gate = TestBed.inject(UserInformationDisclaimerService);
  home.getWalletDetailsData(false);
  answer(SUCCESS, { ...WALLET, ...given.needs });
  expect(gate.passesGate()).toBe(given.leadsTo === '/');
  await new Promise((later) => setTimeout(later));
  expect(TestBed.inject(Router).url).toBe(given.leadsTo);
});

it('hands out the code of a card once', () => {
  home.setCvvCode('123');
  expect([home.getCvvCode(), home.getCvvCode()]).toEqual(['123', undefined]);
});

it('forgets the customer at the end of the session, also what is still on its way', () => {
  home.getWalletDetailsData(true);
  answer(SUCCESS, WALLET);
  patch(TestBed.inject(PaySharedDataService).walletInfo, { walletNumber: '9660000001' });
  home.savedCardsList.set([]);
  home.getWalletDetailsData(true);
  TestBed.inject(CustomerSession).end();
  answer(SUCCESS, WALLET);
  expect([balance.viban(), balance.availableBalance(), home.savedCardsList()]).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
});
