import { HttpTestingController, TestRequest } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { RouterTestingHarness } from '@angular/router/testing';
import { BACKEND_URL, eventually } from '../../../libs/utility/src/lib/testing/frame';
import { address, page, requestTo, startFeature, SUCCESS } from '../pay-shared/testing/feature';
import PayAddBalanceModule from './pay-add-balance.module';
import { CardTopUp, HyperPayAddBalanceService } from './service/hyper-pay-add-balance.service';

const DECLINED = { type: 'ERROR', code: 'E200057' };
const UNDER_WAY = { type: 'ERROR', code: 'E200058' };
const WALLET = 'cards-management/v1/9660000001/credit-topup/';
const FLOW = '/add-balance/hyper-pay-';
const VISA: CardTopUp = { cardBrand: 'VISA', amount: 100, feeAmount: '2.00', bankFeeAmount: 1 };
const CHECK_OUT = { redirectUrl: 'form 8', transactionRefNumber: 'ref-8', checkoutId: 'out-8' };

let harness: RouterTestingHarness;
let cards: HyperPayAddBalanceService;

beforeEach(async () => {
  harness = await startFeature('add-balance', PayAddBalanceModule);
  cards = TestBed.inject(HyperPayAddBalanceService);
});

const sentTo = (path: string): TestRequest[] =>
  TestBed.inject(HttpTestingController).match(BACKEND_URL + WALLET + path);
const nextTo = (path: string): Promise<TestRequest> => requestTo(WALLET + path);

const tapConfirm = (): void => page().querySelector<HTMLElement>('.foot button')!.click();

function endCardForm(origin: string): void {
  const frame = page().querySelector('iframe')!;
  frame.dispatchEvent(new Event('load'));
  const data = { method: 'asyncRedirect' };
  frame.contentWindow!.dispatchEvent(new MessageEvent('message', { data, origin }));
}

async function confirm(topUp: CardTopUp): Promise<void> {
  cards.topUp.set(topUp);
  await harness.navigateByUrl('/elsewhere');
  await harness.navigateByUrl(FLOW + 'confirm');
  tapConfirm();
}

it.each<{ name: string; topUp: CardTopUp; sent: object }>([
  { name: 'a new card', topUp: VISA, sent: { cardBrand: 'visa', amount: 100 } },
  {
    name: 'a saved card',
    topUp: { cardBrand: 'MASTER', amount: 12.5, registrationId: 'card-2' },
    sent: { cardBrand: 'master', amount: 12.5, cardRegistrationId: 'card-2' },
  },
])('checks out with $name', async ({ topUp, sent }) => {
  await confirm(topUp);
  const request = await nextTo('check-out');
  const { deviceInfo, ...body } = JSON.parse(JSON.stringify(request.request.body));
  expect(deviceInfo).toBeDefined();
  expect(body).toEqual({ ...sent, paymentDescription: 'nothing' });
  request.flush({ status: SUCCESS, response: CHECK_OUT });
  expect(localStorage.getItem('requestId')).toBe('out-8');
  tapConfirm();
  await harness.fixture.whenStable();
  expect(address()).toBe(FLOW + 'card');
  expect(sentTo('form%208/status')).toEqual([]);
});

it('opens no card form for an amount that the customer has gone back to change', async () => {
  await confirm(VISA);
  const request = await nextTo('check-out');
  await harness.navigateByUrl(FLOW + 'add');
  request.flush({ status: SUCCESS, response: CHECK_OUT });
  await harness.fixture.whenStable();
  expect(address()).toBe(FLOW + 'add');
});

it.each([
  { outcome: 'declined', status: DECLINED, http: 200 },
  { outcome: 'unknown to the bank', status: DECLINED, http: 404 },
])('charges the card when the last payment is $outcome', async ({ status, http }) => {
  localStorage.setItem('requestId', 'out-7');
  await confirm(VISA);
  expect(sentTo('check-out')).toEqual([]);
  (await nextTo('out-7/status')).flush({ status }, { status: http, statusText: 'Told' });
  expect(localStorage.getItem('requestId')).toBeNull();
  await nextTo('check-out');
});

it('shows the receipt of a payment that went through, and charges nothing', async () => {
  localStorage.setItem('requestId', 'out-7');
  await confirm(VISA);
  const response = { transactionId: 'T-7', totalTransactionAmount: '1500.00' };
  (await nextTo('out-7/status')).flush({ status: SUCCESS, response });
  await eventually(() => expect(page().textContent).toContain('T-7'));
  expect(address()).toBe(FLOW + 'result');
  expect(page().textContent).toContain('1,500.00');
  expect(sentTo('check-out')).toEqual([]);
  expect(cards.topUp()).toBeUndefined();
});

it.each<{ name: string; answer: (request: TestRequest) => void }>([
  { name: 'nobody knows the end of', answer: (lost) => lost.error(new ProgressEvent('error')) },
  { name: 'is under way', answer: (request) => request.flush({ status: UNDER_WAY }) },
])('holds the customer up once for a payment that $name', async ({ answer }) => {
  localStorage.setItem('requestId', 'out-7');
  await confirm(VISA);
  answer(await nextTo('out-7/status'));
  expect(sentTo('check-out')).toEqual([]);
  expect(localStorage.getItem('requestId')).toBe('out-7');
  await harness.navigateByUrl('/elsewhere');
  await harness.navigateByUrl(FLOW + 'confirm');
  expect(address()).toBe('/home');

  await confirm(VISA);
  await nextTo('check-out');
  expect(sentTo('out-7/status')).toEqual([]);
});

it.each([
  { origin: 'https://other.example', end: 'card' },
  { origin: location.origin, end: 'result' },
])('a message from $origin leaves the customer at the $end', async ({ origin, end }) => {
  cards.checkOut.set({ ...CHECK_OUT, cardBrand: 'VISA' });
  await harness.navigateByUrl(FLOW + 'card');
  endCardForm(origin);
  await harness.fixture.whenStable();
  expect(address()).toBe(FLOW + end);
});

it('shows a card form once: its card may be charged already', async () => {
  cards.checkOut.set({ ...CHECK_OUT, cardBrand: 'VISA' });
  await harness.navigateByUrl(FLOW + 'card');
  await harness.navigateByUrl('/elsewhere');
  await harness.navigateByUrl(FLOW + 'card');
  expect(address()).toBe('/home');
});

it('asks for the payment whose form has ended, not for a later check-out', async () => {
  cards.checkOut.set({ ...CHECK_OUT, cardBrand: 'VISA' });
  await harness.navigateByUrl(FLOW + 'card');
  cards.checkOut.set({ ...CHECK_OUT, redirectUrl: 'form 9', cardBrand: 'VISA' });
  endCardForm(location.origin);
  await nextTo('form%208/status');
});
