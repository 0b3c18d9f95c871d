import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { AlertAnswer, AlertService, PayAlertService } from '@quorvin-mobile/ui';
import { CustomerSession, EmbeddedBrowser } from '@quorvin-mobile/utility';
import { Subject } from 'rxjs';
import {
  BACKEND_URL,
  provideFrame,
  startIn,
  TEXTS,
} from '../../../../libs/utility/src/lib/testing/frame';
import { environment } from '../../../environments/environment';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import PayAuthenticateModule from '../pay-authenticate.module';
import { ActivationWalletComponent } from './activation-wallet.component';

const POI = '1000000001';
const FAILED = TEXTS.en.ActivationWallet.time_out;
const NOT_SAVED = TEXTS.en.UserProfile.EDIT_BIOMETRIC_FAIL;
const UPGRADE = `${BACKEND_URL}core-management/v1/wallet/9660000001/upgrade`;
const CITIZEN = {
  userid: POI,
  englishFirstName: 'Layan',
  idExpiryDateGregorian: '2031-05-20',
  idExpiryDateHijri: '1453-01-28',
};

let opened: string[];
let pages: Subject<string>;
let dialog: Subject<AlertAnswer | null>;
let told: string[];
let validate: HTMLElement;

beforeEach(async () => {
  localStorage.clear();
  startIn('en');
  opened = [];
  told = [];
  dialog = new Subject();
  vi.stubGlobal('getRequestParameters', (...given: unknown[]) => given.join());
  const browser = { open: (url: string) => (opened.push(url), (pages = new Subject())) };
  const dialogs = { showAlert: (text: string) => (told.push(`dialog: ${text}`), dialog) };
  const toasts = { error: (text: string) => told.push(`toast: ${text}`) };
  TestBed.configureTestingModule({
    imports: [PayAuthenticateModule],
    providers: [
      provideFrame(),
      provideRouter([{ path: '**', children: [] }]),
      { provide: EmbeddedBrowser, useValue: browser },
      { provide: AlertService, useValue: dialogs },
      { provide: PayAlertService, useValue: toasts },
    ],
  });
  TestBed.inject(CustomerSession).open();
  const shared = TestBed.inject(PaySharedDataService);
  shared.userInfo.set({ mobileNumber: '0500000001', poiNumber: POI });
  shared.walletInfo.set({ walletNumber: '9660000001' });
  localStorage.setItem('userFirstEName', 'Somebody');
  const screen = TestBed.createComponent(ActivationWalletComponent);
  await screen.whenStable();
  validate = (screen.nativeElement as HTMLElement).querySelector('qo-button button')!;
});

const network = () => TestBed.inject(HttpTestingController);
const inquiries = () => network().match(({ url }) => url === environment.TAWTHEEQ_URL);
const tier = () => TestBed.inject(PaySharedDataService).walletInfo().walletTier;
const url = () => TestBed.inject(Router).url;
const settled = () => new Promise((later) => setTimeout(later));

/** Through the portal to the gateway's answer; nothing stands for a failing gateway. */
function leavePortal(result?: object | null): void {
  validate.click();
  pages.next('https://portal/login');
  pages.next('https://gateway/SamlResponse');
  const [inquiry] = inquiries();
  if (result === undefined) inquiry.flush(null, { status: 502, statusText: '' });
  else inquiry.flush(result);
}

it.each([
  { person: CITIZEN, expiry: ['2031-05-20', '1453-01-28'] },
  {
    person: {
      userid: Number(POI),
      englishFirstName: 'Layan',
      iqamaExpiryDateGregorian: '2030-01-01',
      iqamaExpiryDateHijri: '1451-08-26',
    },
    expiry: ['2030-01-01', '1451-08-26'],
  },
])('upgrades the wallet of $person', async ({ person, expiry }) => {
  leavePortal(person);
  const upgrade = network().expectOne(UPGRADE);
  const { poiExpiryDate, poiExpiryDateHijri, iamVerificationDate } = upgrade.request.body;
  expect([poiExpiryDate, poiExpiryDateHijri]).toEqual(expiry);
  expect(iamVerificationDate).toMatch(/^\d{4}-\d\d-\d\d$/);
  upgrade.flush({ status: { type: 'SUCCESS', code: 'I000000' } });
  await settled();
  expect([tier(), url(), localStorage.getItem('userFirstEName')]).toEqual(['G', '/home', 'Layan']);
  expect(told).toEqual([]);
});

it.each([
  { who: 'another person', result: { userid: '1000000002', englishFirstName: 'Faisal' } },
  { who: 'nobody', result: { englishFirstName: 'Faisal' } },
  { who: 'a gateway that fails', result: undefined },
])('tells the failure after $who, and keeps no name', async ({ result }) => {
  if (!result?.userid) TestBed.inject(PaySharedDataService).userInfo.set({ mobileNumber: '05' });
  leavePortal(result);
  network().expectNone(UPGRADE);
  expect(told).toEqual([`dialog: ${FAILED}`]);
  expect([tier(), localStorage.getItem('userFirstEName')]).toEqual(['B', '']);
  dialog.next(null);
  await settled();
  expect(url()).toBe('/');
  dialog.next('accepted');
  await settled();
  expect(url()).toBe('/home');
});

it('asks for the result when the customer closes the portal', () => {
  validate.click();
  pages.next('');
  inquiries()[0].flush(CITIZEN);
  network().expectOne(UPGRADE);
});

/** Before the portal has ended, on a line that is dead. */
function closePortal(): void {
  validate.click();
  pages.next('');
  inquiries()[0].error(new ProgressEvent('error'));
}

it.each([
  { when: 'while the gateway has no result', leave: () => leavePortal(null) },
  { when: 'after a closed portal that nobody can be asked about', leave: closePortal },
])('starts over with a new token $when', async ({ leave }) => {
  leave();
  expect(told).toEqual([`toast: ${FAILED}`]);
  expect([tier(), localStorage.getItem('userFirstEName')]).toEqual([undefined, 'Somebody']);
  await new Promise((later) => setTimeout(later, 2));
  validate.click();
  expect(new Set(opened).size).toBe(2);
});

it('asks and upgrades once, however often the customer taps or the portal ends', () => {
  validate.click();
  validate.click();
  expect(opened).toHaveLength(1);
  pages.next('https://gateway/SamlResponse');
  pages.next('https://gateway/ReceiveScasTawtheeqRs');
  const sent = inquiries();
  expect(sent).toHaveLength(1);
  sent[0].flush(CITIZEN);
  validate.click();
  network().expectOne(UPGRADE).flush(null, { status: 502, statusText: '' });
  expect(told).toEqual([`toast: ${NOT_SAVED}`]);
  expect(tier()).toBeUndefined();
  validate.click();
  expect(opened).toHaveLength(2);
});
