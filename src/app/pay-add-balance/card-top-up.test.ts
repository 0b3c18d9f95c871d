import { HttpTestingController, TestRequest } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { RouterTestingHarness } from '@angular/router/testing';
import { XhrHost } from '@quorvin-mobile/utility';
import {
  BACKEND_URL,
  eventually,
  RecordingHost,
} from '../../../libs/utility/src/lib/testing/frame';
import { BalanceService } from '../pay-shared/services/balance.service';
import {
  address,
  facts,
  page,
  requestTo,
  startFeature,
  SUCCESS,
} from '../pay-shared/testing/feature';
import PayAddBalanceModule from './pay-add-balance.module';
import {
  CardPaymentUnderWay,
  CardTopUp,
  HyperPayAddBalanceService,
  OpenCheckOut,
} from './service/hyper-pay-add-balance.service';

const DECLINED = { type: 'ERROR', code: 'E200057' };
const UNDER_WAY = { type: 'ERROR', code: 'E200058' };
const DAY = 86_400_000;
const WALLET = 'cards-management/v1/9660000001/credit-topup/';
const FLOW = '/add-balance/hyper-pay-';
const QUOTE = { feeAmount: '2.00', vatAmount: '0.30', bankFeeAmount: 1, bankVatAmount: '0.15' };
const VISA: CardTopUp = { cardBrand: 'VISA', amount: 100, ...QUOTE };
const CHECK_OUT = { redirectUrl: 'form 8', transactionRefNumber: 'ref-8', checkoutId: 'out-8' };
const openOf = (reference: string, more: Partial<OpenCheckOut> = {}): OpenCheckOut => ({
  walletNumber: '9660000001',
  reference,
  begun: Date.now(),
  quote: { amount: 1500, ...QUOTE },
  ...more,
});
const FORM: CardPaymentUnderWay = { ...openOf('form 8'), redirectUrl: 'form 8', cardBrand: 'VISA' };

let harness: RouterTestingHarness;
let cards: HyperPayAddBalanceService;

beforeEach(async () => {
  // The page of the card form can be had.
  vi.spyOn(window, 'fetch').mockResolvedValue(new Response());
  harness = await startFeature('add-balance', PayAddBalanceModule);
  cards = TestBed.inject(HyperPayAddBalanceService);
});
afterEach(() => vi.restoreAllMocks());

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

/** Check-outs of other tabs and earlier starts. */
const store = (...open: OpenCheckOut[]): void =>
  localStorage.setItem('requestId', JSON.stringify(open));
const stored = (): string[] =>
  (JSON.parse(localStorage.getItem('requestId') ?? '[]') as OpenCheckOut[]).map(
    ({ reference }) => reference,
  );
const timesTold = (): number => (TestBed.inject(XhrHost) as RecordingHost).told.length;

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
  expect(stored()).toEqual(['form 8']);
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
  { outcome: 'unknown to the bank', status: { type: 'ERROR', code: 'E404000' }, http: 404 },
])('charges the card when the last payment is $outcome', async ({ status, http }) => {
  store(openOf('form 7'));
  await confirm(VISA);
  expect(sentTo('check-out')).toEqual([]);
  (await nextTo('form%207/status')).flush({ status }, { status: http, statusText: 'Told' });
  expect(stored()).toEqual([]);
  await nextTo('check-out');
});

it.each<{ name: string; reply?: object | number | null; http?: number }>([
  { name: 'whose question gets no answer' },
  { name: 'whose question is refused', reply: { type: 'ERROR', code: 'E430210' } },
  { name: 'that a proxy does not find', reply: null, http: 404 },
  { name: 'that a proxy does not find, in JSON', reply: 404, http: 404 },
  { name: 'with a remark at the first gateway', reply: { type: 'WARNING', code: 'I000000' } },
  { name: 'that is under way', reply: UNDER_WAY },
])('holds the customer up once for a payment $name', async ({ reply, http = 200 }) => {
  const answer = async (): Promise<void> => {
    const question = await nextTo('form%207/status');
    if (reply === undefined) question.error(new ProgressEvent('error'));
    else question.flush(reply && { status: reply }, { status: http, statusText: 'Told' });
  };
  store(openOf('form 7'));
  await confirm(VISA);
  await answer();
  expect(timesTold()).toBe(1);
  await harness.navigateByUrl('/elsewhere');
  await harness.navigateByUrl(FLOW + 'confirm');
  expect(address()).toBe('/home');

  await confirm(VISA);
  expect(sentTo('check-out')).toEqual([]);
  await answer();
  await nextTo('check-out');
  expect(timesTold()).toBe(1);
  expect(stored()).toEqual(['form 7']);
});

it('holds nobody up for a payment of which they have read in an earlier run', async () => {
  store(openOf('form 7', { isTold: true }));
  await confirm(VISA);
  (await nextTo('form%207/status')).flush({ status: UNDER_WAY });
  await nextTo('check-out');
  expect(timesTold()).toBe(0);
});

it('charges nothing for a payment that went through after the customer was held up', async () => {
  const { availableBalance } = TestBed.inject(BalanceService);
  store(openOf('form 7'));
  await confirm(VISA);
  availableBalance.set(8250.75);
  (await nextTo('form%207/status')).flush({ status: UNDER_WAY });
  expect(availableBalance()).toBeUndefined();
  availableBalance.set(8250.75);
  await confirm(VISA);
  const response = { transactionId: 'T-7', totalTransactionAmount: '1500.00', feeAmount: '2.00' };
  (await nextTo('form%207/status')).flush({ status: SUCCESS, response });
  await eventually(() => expect(page().textContent).toContain('T-7'));
  expect(address()).toBe(FLOW + 'result');
  expect(facts()).toMatchObject({
    Amount: expect.stringContaining('1,500.00'),
    Fees: expect.stringContaining('3.00'),
    VAT: expect.stringContaining('0.45'),
    'Total amount': expect.stringContaining('1,503.45'),
  });
  expect(sentTo('check-out')).toEqual([]);
  expect(cards.topUp()).toBeUndefined();
  expect(availableBalance()).toBeUndefined();
});

it.each([
  { age: 'of 29 days ago', begun: Date.now() - 29 * DAY, kept: ['form 7'] },
  { age: 'of 31 days ago', begun: Date.now() - 31 * DAY, kept: [] },
])('a payment $age that nobody knows the end of holds up $kept', ({ begun, kept }) => {
  store(openOf('form 7', { begun }));
  expect(cards.pending.map(({ reference }) => reference)).toEqual(kept);
});

it('is not held up by the bare check-out id that an older application has left', () => {
  localStorage.setItem('requestId', '8435526149');
  expect(cards.pending).toEqual([]);
});

it('says nothing about an earlier payment while the phone is offline', async () => {
  store(openOf('form 7'));
  const line = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  await confirm(VISA);
  line.mockRestore();
  expect(sentTo('form%207/status')).toEqual([]);
  expect(cards.topUp()).toBe(VISA);
});

it('stops asking for the result once the customer has left for the dashboard, which asks itself', async () => {
  cards.checkOut.set(FORM);
  await harness.navigateByUrl(FLOW + 'result');
  const question = await nextTo('form%208/status');
  await harness.navigateByUrl('/elsewhere');
  expect(question.cancelled).toBe(true);
});

it('remembers that the customer has read of a card that is still being charged', async () => {
  store(openOf('form 8'), openOf('form 7'));
  cards.checkOut.set(FORM);
  await harness.navigateByUrl(FLOW + 'result');
  (await nextTo('form%208/status')).flush({ status: UNDER_WAY });
  expect(cards.pending[0].isTold).toBeUndefined();
  (TestBed.inject(XhrHost) as RecordingHost).answers.next('accepted');
  expect(cards.pending.map(({ isTold }) => isTold)).toEqual([true, undefined]);
});

it('asks about every open payment of this wallet, whichever tab has begun it', async () => {
  cards.checkOut.set(FORM);
  store(
    openOf('form 8'),
    openOf('of a friend', { walletNumber: '9660000002' }),
    openOf('ref 6', { paymentGateway: 'CLICKPAY' }),
  );
  await confirm(VISA);
  (await nextTo('form%208/status')).flush({ status: DECLINED });
  expect(sentTo('of%20a%20friend/status')).toEqual([]);
  const review = { type: 'WARNING', code: 'E000001' };
  (await nextTo('ref%206/status')).flush({ status: review, response: { transactionId: 'T-6' } });
  await eventually(() => expect(page().textContent).toContain('T-6'));
  expect(sentTo('check-out')).toEqual([]);
  expect(stored()).toEqual(['of a friend']);
});

it.each([
  { origin: 'https://other.example', end: 'card' },
  { origin: location.origin, end: 'result' },
])('a message from $origin leaves the customer at the $end', async ({ origin, end }) => {
  cards.checkOut.set(FORM);
  await harness.navigateByUrl(FLOW + 'card');
  endCardForm(origin);
  await harness.fixture.whenStable();
  expect(address()).toBe(FLOW + end);
});

it('shows a card form once: its card may be charged already', async () => {
  cards.checkOut.set(FORM);
  await harness.navigateByUrl(FLOW + 'card');
  await harness.navigateByUrl('/elsewhere');
  await harness.navigateByUrl(FLOW + 'card');
  expect(address()).toBe('/home');
});

it('asks for the payment whose form has ended, not for a later check-out', async () => {
  cards.checkOut.set(FORM);
  await harness.navigateByUrl(FLOW + 'card');
  cards.checkOut.set({ ...FORM, reference: 'form 9' });
  endCardForm(location.origin);
  await nextTo('form%208/status');
});
