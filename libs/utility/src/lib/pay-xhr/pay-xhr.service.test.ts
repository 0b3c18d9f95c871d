import { HttpErrorResponse } from '@angular/common/http';
import { HttpTestingController, TestRequest } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { tap } from 'rxjs';
import { AuthenticateTokenService } from '../auth-token.service';
import { CustomerSession } from '../customer-session';
import { SpinnerService } from '../spinner.service';
import {
  BACKEND_URL,
  eventually,
  provideFrame,
  RecordingHost,
  startIn,
  TEXTS,
} from '../testing/frame';
import { isAccepted, Reply, ReplyStatus } from './pay-xhr-response.status';
import { CallOptions, IN_BACKGROUND, PayXhrService } from './pay-xhr.service';
import { UnconfirmedPayment } from './payment-mark';
import { ReplyAlerts } from './reply-alerts';

type Failure = HttpErrorResponse | UnconfirmedPayment;
type Outcome = { replies: Reply[]; failure?: Failure; ended: boolean };

const SUCCESS = { type: 'SUCCESS', code: 'I000000' };
const GENERAL = 'Something went wrong. Please try again later';
const INVALID = 'error: The information entered is not correct';
const UNCONFIRMED =
  'dialog: We could not confirm the result. It may take a minute to appear. Please check your transactions before trying again.';
const UNCONFIRMED_BEFORE = `dialog: ${TEXTS.en.API_ERRORS.UNCONFIRMED_BEFORE}`;
const ASKED = 'Wlt-to-Wlt.Requests.unconfirmed';
const TOLD_WHEN_ASKED = `dialog: ${TEXTS.en['Wlt-to-Wlt'].Requests.unconfirmed}`;
let host: RecordingHost;

beforeEach(() => {
  localStorage.clear();
  sessionStorage.clear();
  startIn('en');
  host = new RecordingHost();
  TestBed.configureTestingModule({ providers: provideFrame(host) });
});

afterEach(() => vi.restoreAllMocks());

function call(options: Partial<CallOptions> = {}): Outcome {
  const outcome: Outcome = { replies: [], ended: false };
  TestBed.inject(PayXhrService)
    .call({ endPoint: 'a', movesMoney: false, ...options } as CallOptions)
    .subscribe({
      next: (reply) => outcome.replies.push(reply),
      error: (failure: Failure) => (outcome.failure = failure),
      complete: () => (outcome.ended = true),
    });
  return outcome;
}

const sent = (url = `${BACKEND_URL}a`): TestRequest[] =>
  TestBed.inject(HttpTestingController).match(url);

function answer(status: Partial<ReplyStatus>, token?: string): void {
  const headers: Record<string, string> = token === undefined ? {} : { Authorization: token };
  sent().forEach((request) => request.flush({ status }, { headers }));
}

/** A proxy in front of the bank has a status of its own. */
const OF_A_PROXY = '404';

function refuse(status: number, code?: string, type = 'ERROR'): void {
  const reply = code === OF_A_PROXY ? { status, error: 'Not Found' } : { status: { type, code } };
  const body = code === undefined ? null : reply;
  sent().forEach((request) => request.flush(body, { status, statusText: 'Refused' }));
}

const visible = (): boolean => TestBed.inject(SpinnerService).visible$.value;
const marks = (): number =>
  Object.keys(localStorage).filter((key) => key.startsWith('paymentUnderWay')).length;
const held = (): string => TestBed.inject(AuthenticateTokenService).TOKEN$.value;

it.each([
  { options: {}, method: 'POST', url: '/bank/a', language: 'en', token: 'held' },
  { options: { method: 'GET', lang: 'ar' }, method: 'GET', url: '/bank/a', language: 'ar' },
  { options: { method: '', authToken: 'own' }, method: 'POST', token: 'own' },
  { options: { baseURL: '/maps', body: { a: 1 } }, url: '/maps', token: '', body: { a: 1 } },
  { options: { body: {} }, body: null },
] as const)(
  'sends $options',
  ({ options, method = 'POST', url = '/bank/a', language = 'en', token = 'held', body = null }) => {
    TestBed.inject(AuthenticateTokenService).setToken('held');
    call(options);
    const [{ request }] = sent(url);
    expect(request.method).toBe(method);
    expect(request.body).toEqual(body);
    expect(request.headers.get('Accept-Language')).toBe(language);
    expect(request.headers.get('Authorization')).toBe(token);
    expect(request.headers.get('app_version')).toBe('2.0.0');
    expect(request.headers.has('Idempotency-Key')).toBe(method !== 'GET');
  },
);

it.each([
  { status: SUCCESS, token: 'new', holds: 'new' },
  { status: SUCCESS, token: '', holds: 'old' },
  { status: SUCCESS, holds: 'old' },
  { status: { type: 'WARNING', code: 'I000000' }, token: 'new', holds: 'old' },
  { status: { type: 'SUCCESS', code: 'E1' }, token: 'new', holds: 'old', told: `${GENERAL}: E1` },
])('delivers $status and holds the token $holds', ({ status, token, holds, told }) => {
  TestBed.inject(AuthenticateTokenService).keep('old');
  const outcome = call();
  answer(status, token);
  expect(outcome).toEqual({ replies: [{ status }], ended: true });
  expect(held()).toBe(holds);
  expect(sessionStorage.getItem('app-token')).toBe(holds);
  expect(host.told).toEqual(told ? [`error: ${told}`] : []);
});

it.each([
  { code: 'data.invalid', type: 'WARNING', en: 'error: The information entered is not correct' },
  {
    code: 'E430184.15.2',
    en: 'error: Your wallet is temporarily locked. Please try again in 15\u00a0minutes',
    ar: 'error: تم تعطيل محفظتك مؤقتاً. يرجى المحاولة بعد 15\u00a0دقيقة',
  },
  {
    code: 'E430184.5',
    en: 'error: Your wallet is temporarily locked. Please try again in 5\u00a0minutes',
    ar: 'error: تم تعطيل محفظتك مؤقتاً. يرجى المحاولة بعد 5\u00a0دقائق',
  },
  {
    code: 'E430184.2',
    en: 'error: Your wallet is temporarily locked. Please try again in 2\u00a0minutes',
    ar: 'error: تم تعطيل محفظتك مؤقتاً. يرجى المحاولة بعد دقيقتين',
  },
  {
    code: 'E430184.1',
    en: 'error: Your wallet is temporarily locked. Please try again in 1\u00a0minute',
    ar: 'error: تم تعطيل محفظتك مؤقتاً. يرجى المحاولة بعد دقيقة',
  },
  { code: 'E430184', en: 'error: Your wallet is temporarily locked. Please try again later' },
  {
    code: 'E430999',
    en: 'error: Your session has ended. Please log in again: E430999',
    ar: 'error: انتهت الجلسة. يرجى تسجيل الدخول مرة أخرى: E430999',
  },
  {
    code: 'E430999',
    type: 'WARNING',
    en: 'warn: Your session has ended. Please log in again: E430999',
  },
  { code: 'E999999', en: `error: ${GENERAL}: E999999` },
  { code: 'data', en: `error: ${GENERAL}: data` },
  {
    code: 'E430995',
    en: 'dialog: Please update the app to the latest version to continue',
  },
  { code: '', desc: 'Closed on Fridays', en: 'error: Closed on Fridays' },
  { code: '', en: undefined },
])('tells the customer about the refusal "$code"', ({ code, type = 'ERROR', desc, en, ar }) => {
  const status = { type, code, ...(desc && { desc }) };
  call({ showErrorsMsg: false });
  answer(status);
  expect(host.told).toEqual([]);
  call();
  answer(status);
  expect(host.told).toEqual(en ? [en] : []);
  if (!ar) return;
  TestBed.resetTestingModule();
  startIn('ar');
  host = new RecordingHost();
  TestBed.configureTestingModule({ providers: provideFrame(host) });
  call();
  answer(status);
  expect(host.told).toEqual([ar]);
});

it.each([
  { http: 503, code: 'EC100001', told: ['error: The app is under maintenance', 'login'] },
  { http: 403, told: ['error: Your session has ended. Please log in again', 'login'] },
  { http: 401, told: ['error: The information entered is not correct'] },
  {
    http: 400,
    code: 'ECW90000',
    told: ['error: The mobile number does not belong to the ID owner'],
  },
  { http: 500, told: [`error: ${GENERAL}`] },
  { http: 200, told: [`error: ${GENERAL}`] },
])('a request that ends with HTTP $http $code', ({ http, code, told }) => {
  const token = TestBed.inject(AuthenticateTokenService);
  const session = TestBed.inject(CustomerSession);
  token.keep('old');
  session.open();
  const outcome = call({ showErrorsMsg: false });
  refuse(http, code);
  expect(host.told).toEqual(told);
  expect(outcome.replies).toEqual([]);
  const status = code === 'EC100001' ? undefined : http;
  expect((outcome.failure as HttpErrorResponse | undefined)?.status).toBe(status);
  expect(outcome.ended).toBe(code === 'EC100001');
  expect(session.isOpen).toBe(told.at(-1) !== 'login');
  expect(token.restore()).toBe(told.at(-1) !== 'login');
  expect(visible()).toBe(false);
});

it.each([
  { http: 404, code: 'E404000', movesMoney: true, told: [] },
  {
    http: 404,
    code: 'E404000',
    movesMoney: true,
    showErrorsMsg: true,
    told: [`error: ${GENERAL}: E404000`],
  },
  { http: 404, movesMoney: true, told: [UNCONFIRMED] },
  { http: 404, code: OF_A_PROXY, movesMoney: true, told: [UNCONFIRMED] },
  { http: 400, code: 'E430210', movesMoney: true, told: [UNCONFIRMED] },
  { http: 200, code: 'E430210', movesMoney: true, told: [UNCONFIRMED] },
  { http: 200, code: 'E430210', movesMoney: false, told: [] },
  { http: 502, movesMoney: false, told: [] },
])(
  'asked how a payment has ended, HTTP $http $code tells the customer $told',
  ({ http, code, movesMoney, showErrorsMsg = false, told }) => {
    const tellsEnd = (_: Reply, httpStatus: number): boolean => httpStatus === 404;
    const outcome = call({ method: 'GET', movesMoney, showErrorsMsg, tellsEnd });
    refuse(http, code);
    expect(host.told).toEqual(told);
    expect(outcome.replies).toHaveLength(code === 'E404000' ? 1 : 0);
  },
);

/** Requests after which "try again" would mislead. */
const ORDERS = [
  { order: { movesMoney: true }, text: UNCONFIRMED, isMarked: true },
  {
    order: { movesMoney: true, whenLost: ASKED, shownAt: '/requests' },
    text: TOLD_WHEN_ASKED,
    isMarked: true,
  },
  { order: { whenLost: 'Sdad.unconfirmed' }, text: 'dialog: Unconfirmed', isMarked: false },
] as const;

it.each([
  { http: 0, lost: true },
  { http: 200, lost: true },
  { http: 502, lost: true },
  { http: 408, code: 'E430210', lost: true },
  { http: 409, code: 'E430210', lost: true },
  { http: 404, lost: true },
  { http: 404, code: OF_A_PROXY, lost: true },
  { http: 200, code: '', lost: true },
  { http: 200, code: 'E430123', lost: true },
  { http: 400, code: 'E430123', lost: true },
  { http: 200, code: 'E200058', lost: true },
  { http: 400, code: 'I000001', lost: true },
  { http: 200, code: 'I000000', type: 'WARNING', lost: true },
  { http: 200, code: 'I000001', type: 'SUCCESS', lost: true },
  { http: 200, code: 'E430210', type: 'SUCCESS', lost: true },
  { http: 200, code: 'I000001', type: 'SUCCESS', success: isAccepted, lost: false, told: [] },
  { http: 400, code: 'E430210', lost: false, told: [`error: ${GENERAL}`] },
  { http: 200, code: 'data.invalid', type: 'WARNING', lost: false, told: [INVALID] },
  // The copy of a payment carries a token that the payment has used up.
  { http: 403, lost: true, told: ['error: Your session has ended. Please log in again'] },
  { http: 503, code: 'EC100001', lost: true, told: ['error: The app is under maintenance'] },
])('after HTTP $http $type "$code" the result is unknown: $lost', (answer) => {
  const { http, code, type, success, lost, told = [] } = answer;
  const ended = [403, 503].includes(http) ? ['login'] : [];
  for (const { order, text, isMarked } of ORDERS) {
    host.told.length = 0;
    TestBed.inject(CustomerSession).open();
    const outcome = call({ ...order, success });
    if (http) refuse(http, code, type);
    else sent().forEach((request) => request.error(new ProgressEvent('error')));
    expect(outcome.failure instanceof UnconfirmedPayment).toBe(lost);
    expect(host.told).toEqual([...told, ...(lost ? [text] : []), ...ended]);
    expect(marks(), 'until the customer has read it').toBe(lost && isMarked ? 1 : 0);
    host.answers.next('declined');
    expect(host.told.at(-1) === 'transactions').toBe(lost && text === UNCONFIRMED);
    expect(marks()).toBe(0);
  }
});

/** As a reload or a new start does, and the login of whoever is there then. */
function startAgain(walletNumber = host.walletNumber): void {
  TestBed.resetTestingModule();
  host = new RecordingHost();
  host.walletNumber = walletNumber;
  TestBed.configureTestingModule({ providers: provideFrame(host) });
  TestBed.inject(ReplyAlerts).tellLeftBehind();
}

it('tells their owner alone, once, of payments that an earlier page has left behind', async () => {
  vi.useFakeTimers();
  const later = (): Promise<unknown> => vi.advanceTimersByTimeAsync(1000);
  for (const order of [...ORDERS, ORDERS[0]]) call({ ...order.order, endPoint: 'left' });
  call({ movesMoney: true });
  answer(SUCCESS);
  expect(marks(), 'one for each payment whose end is open').toBe(3);
  TestBed.inject(ReplyAlerts).tellLeftBehind();
  await later();
  expect(host.told, 'the page that waits for their answers is still there').toEqual([]);
  startAgain('9660000002');
  await later();
  expect(host.told).toEqual([]);
  startAgain('9660000001');
  host.walletNumber = '9660000002';
  await later();
  expect(host.told, 'another login came first').toEqual([]);
  startAgain('9660000001');
  await later();
  expect(host.told.sort()).toEqual([UNCONFIRMED_BEFORE, TOLD_WHEN_ASKED].sort());
  startAgain();
  await later();
  expect(host.told).toHaveLength(2);
  host.answers.next('accepted');
  await later();
  expect(host.told.slice(2).sort()).toEqual(['/requests', 'transactions']);
  expect(marks()).toBe(0);
  vi.useRealTimers();
});

it('tells a payment left behind in the tab in front alone', async () => {
  vi.useFakeTimers();
  const later = (): Promise<unknown> => vi.advanceTimersByTimeAsync(1000);
  call({ movesMoney: true });
  const hidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true);
  startAgain();
  await later();
  expect(host.told).toEqual([]);
  hidden.mockReturnValue(false);
  startAgain();
  await later();
  expect(host.told).toEqual([UNCONFIRMED_BEFORE]);
  vi.useRealTimers();
});

it('pays also when the storage has no room for the mark', () => {
  const full = vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('', 'QuotaExceededError');
  });
  const outcome = call({ movesMoney: true });
  answer(SUCCESS);
  expect(outcome.replies).toHaveLength(1);
  full.mockRestore();
});

it('has one dialog for two payments that are lost together', () => {
  const payments = [call({ movesMoney: true }), call({ movesMoney: true })];
  refuse(502);
  expect(payments.map(({ failure }) => failure instanceof UnconfirmedPayment)).toEqual([
    true,
    true,
  ]);
  expect(host.told).toEqual([UNCONFIRMED]);
  host.answers.next('accepted');
  expect(host.told).toEqual([UNCONFIRMED, 'transactions']);
  expect(marks()).toBe(0);
  call({ movesMoney: true });
  refuse(502);
  expect(host.told).toHaveLength(3);
});

it('a session ends once, however many requests are refused, and late answers change nothing', () => {
  TestBed.inject(AuthenticateTokenService).keep('old');
  const outcomes = Array.from({ length: 9 }, () => call());
  const [first, second, ...late] = sent();
  const forbidden = { status: 403, statusText: 'Forbidden' };
  first.flush(null, forbidden);
  expect(visible()).toBe(false);

  const token = TestBed.inject(AuthenticateTokenService);
  token.resetToken();
  token.keep('of the next customer');
  second.flush({ status: SUCCESS }, { headers: { Authorization: 'late' } });
  late.forEach((request) => request.flush(null, forbidden));
  expect(host.told).toEqual(['error: Your session has ended. Please log in again', 'login']);
  expect(sessionStorage.getItem('app-token')).toBe('of the next customer');
  expect(outcomes.slice(1)).toEqual(Array(8).fill({ replies: [], ended: true }));
});

it('tells nothing of a silent question but the end of the session', () => {
  const looks = { method: 'GET', spinEnabled: false, isSilent: true } as const;
  call(looks);
  refuse(502);
  expect(host.told).toEqual([]);
  call(looks);
  refuse(403);
  expect(host.told).toEqual(['error: Your session has ended. Please log in again', 'login']);
});

it('holds nobody for more than a minute', async () => {
  vi.useFakeTimers();
  const payment = call({ movesMoney: true });
  const order = call({ whenLost: 'Sdad.unconfirmed' });
  const preparation = call();
  const other = call(IN_BACKGROUND);
  await vi.advanceTimersByTimeAsync(59_999);
  expect(host.told).toEqual([]);
  expect(visible()).toBe(true);
  await vi.advanceTimersByTimeAsync(1);
  expect(payment.failure).toBeInstanceOf(UnconfirmedPayment);
  expect(order.failure).toBeInstanceOf(UnconfirmedPayment);
  expect(preparation.failure).toBeInstanceOf(HttpErrorResponse);
  expect(host.told).toEqual([UNCONFIRMED, 'dialog: Unconfirmed', `error: ${GENERAL}`]);
  expect(visible()).toBe(false);
  expect(other).toEqual({ replies: [], ended: false });
  vi.useRealTimers();
});

it('ends every stream with the session, and lets the requests go on', () => {
  TestBed.inject(CustomerSession).open();
  const orders = ORDERS.map(({ order }) => call(order));
  const others = [call(), call({ method: 'GET' })];
  const requests = sent();
  TestBed.inject(CustomerSession).end();
  expect(others).toEqual(Array(2).fill({ replies: [], ended: true }));
  for (const { failure } of orders) expect(failure).toMatchObject({ isInside: false });
  expect(host.told).toEqual(ORDERS.map(({ text }) => text));
  expect(visible()).toBe(false);
  expect(requests.some(({ cancelled }) => cancelled)).toBe(false);
});

it('delivers the reply to a login, which drops all other answers', () => {
  const other = call({ endPoint: 'other' });
  const arrived = vi.fn();
  const session = TestBed.inject(CustomerSession);
  const login = TestBed.inject(PayXhrService).call({ endPoint: 'a', movesMoney: false });
  login.pipe(tap(() => session.open())).subscribe(arrived);
  answer(SUCCESS);
  expect(arrived).toHaveBeenCalledOnce();
  expect(other).toEqual({ replies: [], ended: true });
});

it('keeps the session whatever another host answers', () => {
  const session = TestBed.inject(CustomerSession);
  TestBed.inject(AuthenticateTokenService).keep('of the bank');
  session.open();
  call({ baseURL: '/maps' });
  sent('/maps')[0].flush({ status: SUCCESS }, { headers: { Authorization: 'of the maps' } });
  expect(held()).toBe('of the bank');
  call({ baseURL: '/maps' });
  sent('/maps')[0].flush(null, { status: 403, statusText: 'Forbidden' });
  expect(session.isOpen).toBe(true);
  expect(host.told).toEqual([`error: ${GENERAL}`]);
});

it('keeps the busy overlay until the answer to the request that started it', () => {
  call({ endPoint: 'pay' });
  call({ spinEnabled: false });
  answer(SUCCESS);
  expect(visible()).toBe(true);
  sent('/bank/pay')[0].flush({ status: SUCCESS });
  expect(visible()).toBe(false);

  TestBed.inject(SpinnerService).start();
  call({ spinEnabled: false });
  answer(SUCCESS);
  expect(visible()).toBe(true);
});

it('cancels the request that a screen gives up, and takes the busy overlay away', () => {
  TestBed.inject(PayXhrService).call({ method: 'GET', endPoint: 'a' }).subscribe().unsubscribe();
  expect(visible()).toBe(false);
  expect(sent()[0].cancelled).toBe(true);
});

it('sends nothing while offline and says so once', () => {
  vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  const outcomes = [call(), call()];
  expect(sent()).toEqual([]);
  expect(outcomes).toEqual(Array(2).fill({ replies: [], ended: true }));
  expect(host.told).toEqual(['dialog: No internet connection']);
  host.answers.next('accepted');
  call();
  expect(host.told).toHaveLength(2);
  call({ spinEnabled: false });
  expect(sent()).toHaveLength(1);
});

it('asks for the update again when the customer comes back from the store', async () => {
  const asks = expect.stringContaining('dialog');
  call();
  call();
  answer({ type: 'ERROR', code: 'E430995' });
  expect(host.told).toEqual([asks]);
  host.answers.next('accepted');
  await eventually(() => expect(host.told).toEqual([asks, 'store', asks]));
});

it('leads to the forgotten passcode from the sixth login that was refused for good', () => {
  const refused = (type: string): void => {
    call();
    answer({ type, code: 'E430185' });
  };
  refused('WARNING');
  for (let login = 1; login < 6; login++) refused('ERROR');
  expect(host.told).not.toContain('forgotten passcode');
  refused('ERROR');
  refused('ERROR');
  expect(host.told.filter((told) => told === 'forgotten passcode')).toHaveLength(2);
});
