import { HttpTestingController, TestRequest } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { AuthenticateTokenService } from '../auth-token.service';
import { SpinnerService } from '../spinner.service';
import { provideFrame, RecordingHost, startIn } from '../testing/frame';
import { XhrModule } from './xhr.module';
import { XhrCallOptions, XhrService } from './xhr.service';

const GENERAL = 'dialog: Something went wrong. Please try again later';
let host: RecordingHost;

beforeEach(() => {
  localStorage.clear();
  startIn('en');
  host = new RecordingHost();
  const { providers = [] } = XhrModule.forRoot({ BACKEND_URL: '/vorel/' });
  TestBed.configureTestingModule({ providers: [provideFrame(host), providers] });
});

/** Sends a request and tells how it ended. */
function call(options: XhrCallOptions = {}): { request: TestRequest; ended: () => unknown } {
  let outcome: unknown = 'waits';
  TestBed.inject(XhrService)
    .call({ endPoint: 'a', ...options })
    .subscribe({ next: (reply) => (outcome = reply), error: () => (outcome = 'failed') });
  const [request] = TestBed.inject(HttpTestingController).match(options.baseURL ?? '/vorel/a');
  return { request, ended: () => outcome };
}

const OTP = 'dialog: The verification code is not correct, please try again';
const FINGER = 'dialog: Your fingerprint or face was not recognised';

it.each([
  { body: { status: { type: 'SUCCESS', code: 'E1' } }, told: [] },
  { body: { status: 'OK', results: [] }, told: [] },
  { body: { status: { type: 'WARNING', desc: 'Not today' } }, told: ['dialog: Not today'] },
  { body: { status: 'ZERO_RESULTS' }, told: [GENERAL] },
  { body: null, told: [GENERAL] },
  { body: { status: { type: 'ERROR', desc: 'No' } }, told: [], quiet: true },
  { body: { status: { type: 'ERROR', code: 'invalid_otp' } }, told: [OTP], quiet: true },
  { body: { status: { type: 'ERROR', code: 'invalid_biometric' } }, told: [FINGER] },
])('takes $body, and tells $told', ({ body, told, quiet }) => {
  const { request, ended } = call({ showErrorsMsg: !quiet });
  expect(TestBed.inject(SpinnerService).visible$.value).toBe(true);
  request.flush(body);
  const isSuccess = !told.length && !quiet;
  expect(ended()).toEqual(isSuccess ? body : 'failed');
  expect(host.told).toEqual(told);
  expect(TestBed.inject(SpinnerService).visible$.value).toBe(false);
});

it('tells the end of the session to the application, and every other failure to the customer', () => {
  const { isSessionExpired } = TestBed.inject(XhrService);
  const refuse = (status: number, options?: XhrCallOptions): void =>
    call(options).request.flush(null, { status, statusText: 'Refused' });
  refuse(500);
  refuse(403, { baseURL: '/maps' });
  expect([isSessionExpired.value, host.told]).toEqual([null, [GENERAL, GENERAL]]);
  refuse(403);
  expect([isSessionExpired.value, host.told.length]).toEqual([true, 2]);
});

it('keeps its token from the wallet, and from other hosts', () => {
  const wallet = TestBed.inject(AuthenticateTokenService);
  wallet.setToken('of the wallet');
  const status = { type: 'SUCCESS' };
  const tokenSent = (options?: XhrCallOptions, Authorization = ''): string | null => {
    const { request } = call(options);
    request.flush({ status }, { headers: { Authorization } });
    return request.request.headers.get('Authorization');
  };
  expect(tokenSent({}, 'own')).toBe('');
  expect(tokenSent({ baseURL: '/maps' }, 'of the maps')).toBe('');
  expect(tokenSent()).toBe('own');
  expect(wallet.TOKEN$.value).toBe('of the wallet');
});
