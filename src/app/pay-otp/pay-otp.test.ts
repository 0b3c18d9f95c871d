import { HttpTestingController, TestRequest } from '@angular/common/http/testing';
import { Component, inject } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ActivatedRoute, NavigationStart, provideRouter, Router } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { OTP_COUNTER } from '@quorvin-mobile/ui';
import { HostWindow, isAccepted, PayXhrService, RouteService } from '@quorvin-mobile/utility';
import { first } from 'rxjs';
import {
  BACKEND_URL,
  eventually,
  provideFrame,
  RecordingHost,
  startIn,
} from '../../../libs/utility/src/lib/testing/frame';
import { OtpSheetComponent } from '../pay-shared/components/otp-sheet/otp-sheet.component';
import { CodeSent, OtpFlow } from './otp-flow';
import { otpRoute } from './otp-route';
import { OtpService } from './pay-otp.service';

@Component({ selector: 'pay-payment', imports: [OtpSheetComponent], template: '<pay-otp-sheet />' })
class PaymentScreen {
  readonly route = inject(ActivatedRoute);
}

@Component({ template: 'paid' })
class ResultScreen {}

const SUCCESS = { type: 'SUCCESS', code: 'I000000' };
const REFUSED = { type: 'ERROR', code: 'E430122' };
let host: RecordingHost;
let harness: RouterTestingHarness;
let flow: OtpFlow<unknown, CodeSent>;

// Loaded on first use, which no fake clock waits for.
beforeAll(() => import('./pay-otp.module'));

beforeEach(async () => {
  vi.useFakeTimers();
  startIn('en');
  host = new RecordingHost();
  const routes = [
    { path: 'pay', component: PaymentScreen, children: [otpRoute] },
    otpRoute,
    { path: '**', component: ResultScreen },
  ];
  TestBed.configureTestingModule({
    providers: [provideFrame(host), provideRouter(routes), { provide: OTP_COUNTER, useValue: 120 }],
  });
  const xhr = TestBed.inject(PayXhrService);
  flow = {
    sendCode: () => xhr.call({ endPoint: 'prepare', movesMoney: false }),
    confirm: (otp, { response }) =>
      xhr.call({ endPoint: 'confirm', movesMoney: true, body: { otp, otpRef: response?.otpRef } }),
    confirmed: () => '/paid',
  };
  harness = await RouterTestingHarness.create();
  TestBed.inject(Router).setUpLocationChangeListener();
});

afterEach(() => {
  delete (window as HostWindow).cordova;
  vi.useRealTimers();
});

async function open(): Promise<void> {
  const screen = await harness.navigateByUrl('/pay', PaymentScreen);
  TestBed.inject(OtpService).start(flow, screen.route);
  await answer('prepare', SUCCESS, 'first');
}

/** Lets time pass, and everything that it starts. */
async function pass(time = 0): Promise<void> {
  await vi.advanceTimersByTimeAsync(time);
  TestBed.tick();
}

const requests = (path: string): TestRequest[] =>
  TestBed.inject(HttpTestingController).match(BACKEND_URL + path);

async function answer(path: string, status: object, otpRef?: string): Promise<void> {
  const sent = requests(path);
  expect(sent).toHaveLength(1);
  sent[0].flush({ status, response: { otpRef } });
  await eventually(() => expect(TestBed.inject(OtpService).busy()).toBe(false));
  await pass();
}

const page = (): HTMLElement => harness.fixture.nativeElement as HTMLElement;
const boxes = (): HTMLInputElement[] => [...page().querySelectorAll('input')];
const shown = (): string =>
  boxes()
    .map((box) => box.value)
    .join(',');

const url = (): string => TestBed.inject(Router).url;
const button = (name: string): HTMLElement | undefined =>
  [...page().querySelectorAll('button')].find((one) =>
    [one.textContent.trim(), one.ariaLabel].includes(name),
  );

function type(digits: string[], first = 0): void {
  digits.forEach((digit, index) => {
    const box = boxes()[first + index];
    box.focus();
    box.value = digit;
    box.dispatchEvent(new Event('input'));
  });
}

it.each([
  { how: 'typed', digits: ['0', '5', '6', '7'], code: '0567' },
  { how: 'typed in Arabic', digits: ['١', '٢', '۳', '۴'], code: '1234' },
  { how: 'pasted', digits: [' 1234 '], code: '1234' },
  { how: 'filled in by the keyboard', digits: ['1234'], first: 2, code: '1234' },
  { how: 'typed after a slip', digits: ['a', '1', '2', '3', '4', '12'], code: undefined },
])('sends a code that is $how once', async ({ digits, first, code }) => {
  await open();
  type(digits.slice(0, 4), first);
  type(digits.slice(4));
  await pass(299);
  expect(requests('confirm')).toEqual([]);
  await pass(1);
  const codes = requests('confirm').map(({ request }) => request.body as object);
  expect(codes).toEqual(code ? [{ otp: code, otpRef: 'first' }] : []);
});

/** An Android phone hands over one message each time that it is asked. */
function readsSms(): (code: string) => Promise<void> {
  let deliver: ((sms: { Message: string }) => void) | undefined;
  const smsRetriever = {
    getAppHash: (done: (hash: string) => void) => done('FA+9'),
    startWatching: (done: typeof deliver) => (deliver = done),
  };
  (window as HostWindow).cordova = { plugins: { smsRetriever } };
  return async (code) => {
    await eventually(() => expect(deliver).toBeDefined());
    deliver?.({ Message: `Your code is ${code} FA+9` });
    deliver = undefined;
  };
}

it('sends one confirmation, though the message with the code arrives while it is typed', async () => {
  const arrive = readsSms();
  await open();
  type(['1', '2', '3']);
  await arrive('1234');
  await pass(200);
  expect(shown()).toBe('1,2,3,4');
  type(['4'], 3);
  await pass(299);
  expect(requests('confirm')).toEqual([]);
  await pass(1);
  TestBed.inject(OtpService).confirm('1234');
  expect(shown()).toBe('1,2,3,4');
  await answer('confirm', REFUSED);
  // One more digit in the last box is no code yet
  type(['5'], 3);
  await pass(1000);
  expect(requests('confirm')).toEqual([]);
  type(['1', '2', '3', '5']);
  await pass(300);
  expect(requests('confirm')[0].request.body).toEqual({ otp: '1235', otpRef: 'first' });
});

it.each([
  { when: 'before the code has left', wait: 299, leads: '/pay' },
  { when: 'while the payment is under way', wait: 300, leads: '/paid' },
])('closing the sheet $when leads to $leads', async ({ wait, leads }) => {
  await open();
  type(['1', '2', '3', '4']);
  await pass(wait);
  button('Close')?.click();
  await pass(1000);
  expect(url()).toBe('/pay');
  for (const sent of requests('confirm')) sent.flush({ status: SUCCESS });
  await pass();
  expect(url()).toBe(leads);
});

it('opens the result once more when a step back takes its place unseen', async () => {
  await open();
  type(['1', '2', '3', '4']);
  await pass(300);
  button('Close')?.click();
  await pass(1000);
  const router = TestBed.inject(Router);
  const starts = router.events.pipe(first((event) => event instanceof NavigationStart));
  starts.subscribe(() => queueMicrotask(() => void router.navigateByUrl('/before')));
  await answer('confirm', SUCCESS);
  expect(url()).toBe('/paid');
});

it('sends another code after the countdown, reads it, and confirms with its reference', async () => {
  const arrive = readsSms();
  await open();
  await arrive('1234');
  await pass(300);
  await answer('confirm', REFUSED);
  expect(button('Resend')).toBeUndefined();
  expect(page().textContent).toContain('02:00');
  await pass(120_000);
  button('Resend')?.click();
  await answer('prepare', SUCCESS, 'second');
  expect(page().textContent).toContain('02:00');
  await pass(1000);
  await arrive('5678');
  await pass(300);
  expect(requests('confirm')[0].request.body).toEqual({ otp: '5678', otpRef: 'second' });
});

it('offers nothing that could pay twice when the answer to a payment is lost', async () => {
  flow.unconfirmed = vi.fn();
  await open();
  type(['1', '2', '3', '4']);
  await pass(300);
  requests('confirm')[0].flush(null, { status: 502, statusText: 'Bad gateway' });
  await pass(120_000);
  expect(host.told).toEqual([expect.stringContaining('check your transactions')]);
  expect(flow.unconfirmed).toHaveBeenCalledOnce();
  expect(shown()).toBe(',,,');
  expect(button('Resend')).toBeUndefined();
  type(['1', '2', '3', '4']);
  await pass(300);
  expect(requests('confirm')).toEqual([]);
});

it('a refused code closes the sheet only where the flow wants it', async () => {
  flow.closesWhenRefused = true;
  await open();
  type(['1', '2', '3', '4']);
  await pass(300);
  await answer('confirm', REFUSED);
  expect(url()).toBe('/pay');
});

it('takes a bank token of six digits, and the button sends what the boxes show', async () => {
  TestBed.inject(OtpService).otpManageData.set({ flow, sent: { status: SUCCESS } });
  await harness.navigateByUrl('/otp/otp-token');
  await pass();
  type(['123456']);
  await pass(300);
  await answer('confirm', REFUSED);
  expect([shown(), document.activeElement]).toEqual([',,,,,', boxes()[0]]);
  type(['123457']);
  await pass();
  button('Verify')?.click();
  expect(requests('confirm').map(({ request }) => request.body)).toEqual([{ otp: '123457' }]);
});

it.each([
  { codeIsSent: undefined, leads: '/pay' },
  { codeIsSent: isAccepted, leads: '/pay/otp' },
])('a code that is sent with a remark leads to $leads', async ({ codeIsSent, leads }) => {
  flow.codeIsSent = codeIsSent;
  const screen = await harness.navigateByUrl('/pay', PaymentScreen);
  TestBed.inject(OtpService).start(flow, screen.route);
  await answer('prepare', { type: 'SUCCESS', code: 'I000001' });
  expect(url()).toBe(leads);
});

it.each(['is gone', 'goes'])('a code that comes when its caller %s opens nothing', async (when) => {
  const screen = await harness.navigateByUrl('/pay', PaymentScreen);
  TestBed.inject(OtpService).start(flow, screen.route);
  const leaves = TestBed.inject(Router).navigateByUrl('/paid');
  if (when === 'is gone') await leaves;
  await answer('prepare', SUCCESS);
  await leaves;
  expect(url()).toBe('/paid');
});

it.each([
  { ends: '/pay', how: 'steps back to it', behind: '/gift-results' },
  { ends: '/start', how: 'steps back to it', behind: '/first' },
  { ends: '/gift-results', how: 'opens a new one', behind: '/pay' },
])('a flow that ends on $ends, where the customer has been, $how', async ({ ends, behind }) => {
  flow.confirmed = () => ends;
  const history = TestBed.inject(RouteService);
  history.init();
  for (const visited of ['/first', '/start', '/gift-results']) await harness.navigateByUrl(visited);
  await open();
  type(['1', '2', '3', '4']);
  await pass(300);
  await answer('confirm', SUCCESS);
  expect([url(), history.previousUrl$.value]).toEqual([ends, behind]);
});

it('opens only while a code is expected', async () => {
  await harness.navigateByUrl('/pay/otp');
  expect(url()).toBe('/pay');
  expect(boxes()).toEqual([]);
});
