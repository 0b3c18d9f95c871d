import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { QoAlertToken } from '@quorvin-mobile/ui';
import { CustomerSession, patch, XhrHost } from '@quorvin-mobile/utility';
import {
  BACKEND_URL,
  eventually,
  provideFrame,
  RecordingHost,
  startIn,
} from '../../../libs/utility/src/lib/testing/frame';
import { RequestsService } from '../pay-requests/services/requests.service';
import { PaySharedDataService } from '../pay-shared/services/pay-shared-data.service';
import { UserProfileData } from '../user-profile/services/user-profile-data';
import PayHomeModule from './pay-home.module';
import { PayLimitsService, shareLeft } from './services/limits.service';

const SUCCESS = { type: 'SUCCESS', code: 'I000000' };
const REFUSED = { type: 'ERROR', code: 'E430210' };
const WALLET = { walletTier: 'G', accountBasicInfoCompleted: true, nationalAddressComplete: true };
const CARDS = 'cards-management/v1/9660000001/topup-cards';
const THEME = 'core-management/v1/founding/is-active';
const LIMITS = 'core-management/v1/wallet/9660000001/limits';
const DETAILS = 'core-management/v1/wallet/9660000001';

let harness: RouterTestingHarness;
let network: HttpTestingController;

beforeEach(async () => {
  localStorage.clear();
  startIn('en');
  const routes = [{ path: 'home', loadChildren: () => PayHomeModule }];
  const dialogs = {
    provide: QoAlertToken,
    useValue: { closeOnEscape: true, animationDuration: 0 },
  };
  TestBed.configureTestingModule({ providers: [provideFrame(), provideRouter(routes), dialogs] });
  patch(TestBed.inject(PaySharedDataService).walletInfo, { walletNumber: '9660000001' });
  network = TestBed.inject(HttpTestingController);
  harness = await RouterTestingHarness.create();
});

afterEach(async () => {
  vi.unstubAllGlobals();
  // The dashboard sends some requests a step later: they belong to the test that has opened it.
  await new Promise((done) => setTimeout(done));
});

const page = (): HTMLElement => harness.fixture.nativeElement as HTMLElement;

function answer(path: string, status: object, response?: object): void {
  network.expectOne(BACKEND_URL + path).flush({ status, response });
  TestBed.tick();
}

/** A top-up by card of each wallet, of which nobody knows the end. */
function leaveOpen(...wallets: string[]): void {
  const open = wallets.map((walletNumber, index) => ({
    walletNumber,
    begun: Date.now(),
    reference: `form ${7 + index}`,
    quote: {},
  }));
  localStorage.setItem('requestId', JSON.stringify(open));
}

/** With all its questions: most of them wait until the screen is drawn. */
async function openDashboard(): Promise<void> {
  await harness.navigateByUrl('/home');
  await new Promise((done) => setTimeout(done));
}

it('sends everything at once, and asks for the balance first', async () => {
  leaveOpen('9660000001');
  await openDashboard();
  const sent = network.match(() => true).map(({ request }) => request.urlWithParams);
  expect(sent.map((url) => url.replace(BACKEND_URL, ''))).toEqual([
    DETAILS,
    LIMITS,
    'core-management/v1/9660000001/transaction?max-records=6&offset=1',
    'market/v1/qp-vouchers/is-active',
    'core-management/v1/wallet/9660000001/update',
    THEME,
    CARDS,
    'core-management/v1/9660000001/offers?home=true',
    'cards-management/v1/9660000001/credit-topup/form%207/status',
    'cards-management/v1/9660000001/bevola-topup/is-active',
  ]);
});

it.each([
  { asked: '/home', shown: '/home/home' },
  { asked: '/home/update-success', shown: '/home/home/update-success' },
  { asked: '/home/limits', shown: '/home/limits' },
  { asked: '/home/offers-details;id=12', shown: '/home/offers-details;id=12' },
  { asked: '/home/limits/more', shown: undefined },
  { asked: '/home/nothing', shown: undefined },
])('shows $shown for $asked', async ({ asked, shown }) => {
  const router = TestBed.inject(Router);
  TestBed.inject(UserProfileData).viewAsSteps.set(true);
  const arrived = await router.navigateByUrl(asked).catch(() => undefined);
  expect(arrived && router.url).toBe(shown);
});

it('shows the balance as soon as it is there, and hides it on a tap', async () => {
  await harness.navigateByUrl('/home');
  const amount = page().querySelector('.amount-main')!;
  expect(amount.textContent).toBe('');
  answer(DETAILS, REFUSED);
  amount.querySelector('button')!.click();
  answer(DETAILS, SUCCESS, { ...WALLET, availableBalance: 1234.5 });
  expect(amount.textContent).toContain('1,234.5');
  const label = page().querySelector<HTMLElement>('[aria-pressed]')!;
  label.click();
  TestBed.tick();
  expect(amount.textContent!.trim()).toBe('XXXX.XX');
  expect(localStorage.getItem('SHOWBALANCE')).toBe('false');
});

it('asks again for limits that have failed', async () => {
  await harness.navigateByUrl('/home');
  answer(LIMITS, REFUSED);
  const bars = page().querySelector('orva-limit-bars')!;
  await eventually(() => expect(bars.textContent).toContain('could not be loaded'));
  bars.querySelector('button')!.click();
  TestBed.tick();
  const limit = { name: 'monthlyOutgoingLimit', whole: 20000, left: 12400 };
  answer(LIMITS, SUCCESS, { any: [limit] });
  expect(bars.textContent).toContain('12,400');
});

it.each([
  { outcome: 'a declined card', reply: { status: { type: 'ERROR', code: 'E200057' } }, left: 1 },
  { outcome: 'a paid top-up', reply: { status: SUCCESS }, left: 1 },
  { outcome: "the bank's HTTP 404", reply: { status: REFUSED }, http: 404, left: 1 },
  { outcome: "a proxy's HTTP 404", reply: null, http: 404, left: 2 },
  { outcome: 'a refused question', reply: { status: REFUSED }, left: 2 },
  { outcome: 'a remark', reply: { status: { type: 'WARNING', code: 'I000000' } }, left: 2 },
  {
    outcome: 'a card that is still being charged',
    reply: { status: { type: 'ERROR', code: 'E200058' } },
    left: 2,
    told: [expect.stringContaining('could not confirm')],
  },
  { outcome: 'a lost connection', reply: undefined, left: 2 },
])(
  'after $outcome $left interrupted top-ups stay, with one of another wallet',
  async ({ reply, http = 200, left, told = [] }) => {
    leaveOpen('9660000001', '9660000002');
    await openDashboard();
    const status = network.expectOne((request) => request.url.endsWith('/status'));
    if (reply === undefined) status.error(new ProgressEvent('error'));
    else status.flush(reply, { status: http, statusText: 'Told' });
    expect(JSON.parse(localStorage.getItem('requestId')!)).toHaveLength(left);
    expect((TestBed.inject(XhrHost) as RecordingHost).told).toEqual(told);
  },
);

it('tells of a card payment that its gateway never settles until the customer has read it', async () => {
  const host = TestBed.inject(XhrHost) as RecordingHost;
  leaveOpen('9660000001');
  for (const url of ['/home', '/home/limits', '/home']) {
    await harness.navigateByUrl(url);
    await new Promise((done) => setTimeout(done));
    for (const status of network.match((request) => request.url.endsWith('/status')))
      status.flush({ status: { type: 'ERROR', code: 'E200058' } });
    host.answers.next('accepted');
    TestBed.inject(CustomerSession).open();
  }
  expect(host.told).toEqual([expect.stringContaining('could not confirm'), 'transactions']);
});

it('shows the last transactions again at once, unless the bank fails to answer', async () => {
  const path = 'core-management/v1/9660000001/transaction?max-records=6&offset=1';
  const rows = () => page().querySelectorAll('orva-transaction-row').length;
  await harness.navigateByUrl('/home');
  answer(path, SUCCESS, { transactions: [{ amount: 1 }, { amount: 2 }] });
  await eventually(() => expect(rows()).toBe(2));
  await harness.navigateByUrl('/home/limits');
  await harness.navigateByUrl('/home');
  expect(rows()).toBe(2);
  answer(path, REFUSED);
  await eventually(() => expect(page().textContent).toContain('could not be loaded'));
  expect(rows()).toBe(0);
});

it('counts the requests that wait for an answer, in both directions', async () => {
  await openDashboard();
  answer(CARDS, SUCCESS, {});
  const [incoming, outgoing] = network.match(({ url }) => url.includes('money-requests'));
  expect(incoming.request.url).toContain('mode=TO&offset=1&max-records=300&state=initiated');
  const [pending, done] = ['initiated', 'executed'].map((transactionState) => ({
    transactionState,
  }));
  incoming.flush({ status: SUCCESS, response: { requests: [pending, done, pending] } });
  outgoing.flush({ status: SUCCESS, response: { requests: [pending] } });
  expect(TestBed.inject(RequestsService).totalPendingNumber()).toBe(3);
});

it('reads the limits by their place and leaves out what may still come in', () => {
  const limits = TestBed.inject(PayLimitsService);
  const names = ['dailyIncomingLimit', 'monthlyOutgoingLimit', ...'abcdefghij'];
  limits.showLimits().subscribe();
  answer(LIMITS, SUCCESS, { any: names.map((name) => ({ name, whole: '20000', left: 5000 })) });
  expect(limits.spendingData().map(({ title }) => title)).toEqual([
    'monthlyOutgoingLimit',
    'a',
    'b',
  ]);
  expect(limits.limitsData()).toHaveLength(9);
  expect(shareLeft(limits.spendingData()[0])).toBe(25);
});

it('says that the offers are loading, have failed, are none, or shows them', async () => {
  const path = 'core-management/v1/9660000001/offers?home=false';
  await harness.navigateByUrl('/home/offers-list');
  const body = page().querySelector('.screen-body')!;
  expect(body.querySelector('[aria-busy]')).not.toBeNull();
  answer(path, REFUSED);
  await eventually(() => expect(body.textContent).toContain('could not be loaded'));
  body.querySelector('button')!.click();
  TestBed.tick();
  answer(path, SUCCESS, { offers: [] });
  await eventually(() => expect(body.textContent).toContain('There are no offers'));

  await harness.navigateByUrl('/home/limits');
  await harness.navigateByUrl('/home/offers-list');
  const offer = { id: '7', titleEn: 'Half price', imageUrlEn: '/missing.png' };
  answer(path, SUCCESS, { offers: [offer] });
  await eventually(() => expect(page().querySelector('img')?.alt).toBe('Half price'));
  page().querySelector('img')!.dispatchEvent(new Event('error'));
  TestBed.tick();
  expect(page().querySelector('.card')!.textContent).toContain('Half price');
});

it.each([
  { limitAmount: 0, remainingAmount: 5, share: 0 },
  { limitAmount: 'none', remainingAmount: 5, share: 0 },
  { limitAmount: 10, remainingAmount: 12, share: 100 },
  { limitAmount: 10, remainingAmount: -1, share: 0 },
])('draws $remainingAmount of $limitAmount as $share per cent', ({ share, ...limit }) => {
  expect(shareLeft({ title: '', ...limit })).toBe(share);
});
