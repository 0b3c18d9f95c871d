import { HttpTestingController, TestRequest } from '@angular/common/http/testing';
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { PayAlertService } from '@quorvin-mobile/ui';
import {
  AuthenticateTokenService,
  BiometricAnswer,
  Biometrics,
  CustomerSession,
  FraudDetectionKit,
  SecureStore,
} from '@quorvin-mobile/utility';
import {
  BACKEND_URL,
  eventually,
  provideFrame,
  startIn,
  TEXTS,
} from '../../../libs/utility/src/lib/testing/frame';
import { QuorvinAddBalanceService } from '../pay-add-balance/service/quorvin-add-balance.service';
import { OtpService } from '../pay-otp/pay-otp.service';
import { PaySharedDataService } from '../pay-shared/services/pay-shared-data.service';
import PayAuthenticateModule from './pay-authenticate.module';
import { PayLoginComponent } from './pay-login/pay-login.component';
import { LoginReply } from './services/login-reply';
import { PayAuthenticateService } from './services/pay-authenticate.service';
import { PayLoginService } from './services/pay-login.service';
import { PhoneOwner } from './services/phone-owner';

const KEY =
  'MIGfMA0GCSqGSIb3DQEBAQUAA4GNADCBiQKBgQDYieLSN+/GLpdKlY9/0F57B8D47fmsrofjiGaley4xZcEyi9R+aQ3b' +
  'RR8dEYLpuqLtJM7pF7TtJlDpou6Rf7zjPMwiu73KpmsWf4/8A8TtPJoLZGcrSQayUNHF59TbnpDil7UsSyobB8YsR/Zv' +
  'IoArd7tR1+FvPU9vZ6UWbg/zywIDAQAB';
const MOBILE = '0500000001';
const RECORD = { mobileNumber: MOBILE, passCode: '1357' };
const SUCCESS = { type: 'SUCCESS', code: 'I000000' };
const REFUSED = { type: 'ERROR', code: 'E430043' };
const WALLET = {
  walletNumber: '9660000001',
  walletTier: 'G',
  basicTier: false,
  idExpired: false,
  dormant: false,
  accountBasicInfoCompleted: true,
  nationalAddressComplete: true,
  walletRisk: 'L',
  poiNumber: '1000000001',
  firstName: 'Layan',
  familyName: 'Alotaibi',
  bioRecognition: true,
} satisfies LoginReply;

let secure: Map<string, string>;
let prompts: number;
let finger: BiometricAnswer;
let went: string[];

beforeEach(() => {
  localStorage.clear();
  sessionStorage.clear();
  startIn('en');
  localStorage.setItem('mobileNumber', MOBILE);
  localStorage.setItem('biometricOn', 'true');
  secure = new Map([['loginInfo', JSON.stringify(RECORD)]]);
  prompts = 0;
  finger = 'recognised';
  went = [];
  TestBed.configureTestingModule({
    imports: [PayAuthenticateModule],
    providers: [
      provideFrame(),
      provideRouter([]),
      {
        provide: SecureStore,
        useValue: {
          get: async (key: string) => secure.get(key) ?? null,
          set: async (key: string, value: string) => void secure.set(key, value),
          remove: async (key: string) => void secure.delete(key),
        },
      },
      { provide: Biometrics, useValue: { verify: async () => (prompts++, finger) } },
    ],
  });
  vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockImplementation(async (url) => {
    went.push(String(url));
    return true;
  });
});

async function request(path: string): Promise<TestRequest> {
  const network = TestBed.inject(HttpTestingController);
  return eventually(() => network.expectOne(BACKEND_URL + path));
}

/** The two steps of every login, answered by the bank. */
async function answerLogin(status: object, httpStatus = 200): Promise<void> {
  await prepare(KEY);
  const login = await request('authentication/v1/login');
  const headers = { Authorization: 'live token' };
  login.flush({ status, response: WALLET }, { headers, status: httpStatus, statusText: '' });
}

async function prepare(passwordEncryptionKey: string): Promise<void> {
  const sent = await request('authentication/v1/login/prepare');
  const response = { passwordEncryptionKey, passwordEncryptionPrefix: 'x' };
  sent.flush({ status: SUCCESS, authentication: { transactionId: 't' }, response });
}

async function openScreen(): Promise<HTMLElement> {
  const screen: ComponentFixture<PayLoginComponent> = TestBed.createComponent(PayLoginComponent);
  TestBed.tick();
  // The stored switch is read and the prompt answers before anybody could tap.
  await new Promise((later) => setTimeout(later));
  TestBed.tick();
  return screen.nativeElement as HTMLElement;
}

const faceKey = (screen: HTMLElement) => screen.querySelector('[aria-label*="fingerprint"]');

describe('biometric login', () => {
  it.each([200, 401])('asks by itself, but not after a refusal (HTTP %s)', async (httpStatus) => {
    await openScreen();
    await answerLogin(REFUSED, httpStatus);
    const screen = await openScreen();
    expect(prompts).toBe(1);

    screen.querySelector('[aria-label*="fingerprint"]')!.dispatchEvent(new MouseEvent('click'));
    await answerLogin(SUCCESS);
    await openScreen();
    expect(prompts).toBe(3);
  });

  it('never logs in to another wallet than the one of this phone', async () => {
    localStorage.setItem('mobileNumber', '0500000002');
    const screen = await openScreen();
    await eventually(() => expect(secure.size).toBe(0));
    TestBed.inject(HttpTestingController).verify();
    TestBed.tick();
    expect(faceKey(screen)).toBeNull();
  });

  it.each([
    { answer: 'locked' as const, offered: false },
    { answer: 'failed' as const, offered: true },
  ])('is offered after "$answer": $offered', async ({ answer, offered }) => {
    finger = answer;
    const screen = await openScreen();
    expect(!!faceKey(screen)).toBe(offered);
  });

  it.each([
    { number: MOBILE, kept: JSON.stringify({ mobileNumber: MOBILE, passCode: '2468' }) },
    { number: '0500000002', kept: undefined },
  ])('follows a new passcode of $number', async ({ number, kept }) => {
    const service = TestBed.inject(PayAuthenticateService);
    service.quorvinPayPrepareLogin().subscribe();
    await prepare(KEY);
    const secrets = { mobileNumber: number, poiNumber: '1000000001', passCode: '2468' };
    service.confirmResetPassword(secrets, { otp: '1234', otpRef: 'r' }).subscribe();
    const confirm = await request('core-management/v1/user/forget-password/confirm');
    expect(JSON.stringify(confirm.request.body)).not.toContain('2468');
    confirm.flush({ status: SUCCESS });
    await eventually(() => expect(secure.get('loginInfo')).toBe(kept));
  });
});

it.each(['', 'no key'])(
  'sends no secret that it cannot encrypt, with the key "%s"',
  async (key) => {
    const told = vi.spyOn(TestBed.inject(PayAlertService), 'error');
    const service = TestBed.inject(PayAuthenticateService);
    service.quorvinPayPrepareLogin().subscribe();
    await prepare(key);
    const ended = vi.fn();
    service.quorvinPaylogin({ username: MOBILE, password: '1357' }).subscribe({ complete: ended });
    await eventually(() => expect(ended).toHaveBeenCalled());
    TestBed.inject(HttpTestingController).verify();
    expect(told).toHaveBeenCalledWith(TEXTS.en.API_ERRORS.ERR_E430210, expect.anything());
  },
);

it.each([
  { wallet: {}, leadsTo: '/home' },
  { wallet: { basicTier: true }, leadsTo: '/authenticate/activate-wallet' },
  { wallet: { basicTier: true, dormant: true }, leadsTo: '/authenticate/renew-dormant' },
  { wallet: { idExpired: true, dormant: true }, leadsTo: '/authenticate/renew-dormant' },
])('a login with $wallet leads to $leadsTo', async ({ wallet, leadsTo }) => {
  const service = TestBed.inject(PayAuthenticateService);
  service.quorvinPayPrepareLogin().subscribe();
  await prepare(KEY);
  TestBed.inject(PayLoginService).login({ mobileNumber: MOBILE, password: '1357' }).subscribe();
  const login = await request('authentication/v1/login');
  login.flush({ status: SUCCESS, response: { ...WALLET, ...wallet } });
  expect(went).toEqual([leadsTo]);
  const renewal = 'idExpired' in wallet ? 'renewId' : 'activateWallet';
  expect(service.renewActivate()).toBe('dormant' in wallet ? renewal : undefined);
});

it('greets by the number whom the bank sends without a name', async () => {
  await openScreen();
  await prepare(KEY);
  const login = await request('authentication/v1/login');
  const names = { firstName: null, fatherName: null, familyName: null, fullName: null };
  login.flush({ status: SUCCESS, response: { ...WALLET, ...names } });
  expect(TestBed.inject(PaySharedDataService).userInfo()).toMatchObject({ fullName: '' });
  finger = 'failed';
  expect((await openScreen()).textContent).toContain(`Welcome ${MOBILE}`);
});

it('names the customer to the fraud detection, but never hands over the live token', async () => {
  const told: unknown[] = [];
  const tell = (...words: unknown[]) => void told.push(...words);
  const kit = { setAuthStatus: tell, setAttribute: tell, setLogin: tell, setSessionId: tell };
  Object.assign(window, { fraudDetectionKit: kit satisfies FraudDetectionKit });
  await openScreen();
  await answerLogin(SUCCESS);
  await eventually(() => expect(told.at(-1)).toMatch(/^[0-9a-f]{64}$/));
  expect(told).toContain(WALLET.walletNumber);
  expect(told).not.toContain('live token');
  Object.assign(window, { fraudDetectionKit: undefined });
});

it('who logs out is out at once, and hears nothing of the answer', async () => {
  await openScreen();
  await answerLogin(SUCCESS);
  const told = vi.spyOn(TestBed.inject(PayAlertService), 'error');
  TestBed.inject(PayLoginService).logOut();
  expect(TestBed.inject(CustomerSession).isOpen).toBe(false);
  expect(TestBed.inject(AuthenticateTokenService).restore()).toBe(false);
  expect(TestBed.inject(PaySharedDataService).userInfo()).toEqual({});
  expect(went.at(-1)).toBe('/authenticate/login');
  const logout = await request('authentication/v1/quorvinpay/logout');
  expect(logout.request.headers.get('Authorization')).toBe('live token');
  logout.flush(null, { status: 403, statusText: '' });
  expect(told).not.toHaveBeenCalled();
  expect(went).toHaveLength(2);
});

it.each([
  { number: MOBILE, kept: { biometricOn: 'true', loginInfo: JSON.stringify(RECORD) } },
  { number: '0500000002', kept: { biometricOn: null, loginInfo: undefined } },
])('a phone that goes over to $number keeps $kept', async ({ number, kept }) => {
  const payments = ['requestId', 'paymentUnderWay.9660000001.key'];
  for (const payment of payments) localStorage.setItem(payment, 'paid or not');
  TestBed.inject(PhoneOwner).bind(number, '9660000002');
  for (const payment of payments) expect(localStorage.getItem(payment)).toBe('paid or not');
  expect(localStorage.getItem('biometricOn')).toBe(kept.biometricOn);
  await eventually(() => expect(secure.get('loginInfo')).toBe(kept.loginInfo));
  expect(localStorage.getItem('mobileNumber')).toBe(number);
});

it.each([
  { code: '1234', type: 'smsToken' },
  { code: '123456', type: 'token' },
])('logs in to internet banking with $code as "$type"', async ({ code, type }) => {
  TestBed.inject(PayAuthenticateService).quorvinPayPrepareLogin().subscribe();
  await prepare(KEY);
  TestBed.inject(PaySharedDataService).walletInfo.set(WALLET);
  const bank = TestBed.inject(QuorvinAddBalanceService);
  bank.userName.set('customer');
  bank.password.set('Riyadh-24');
  const otp = TestBed.inject(OtpService);
  const authentication = { transactionId: 'of the code' };
  const flow = bank.addBalanceQuorvinAccountMethod;
  otp.otpManageData.set({ flow, sent: { status: SUCCESS, authentication } });

  void otp.confirm(code);
  const sent = await request('core-management/v1/user/9660000001/quorvin-login/confirm');
  const body = sent.request.body as object;
  expect(body).toMatchObject({ authentication: { info: code, type, ...authentication } });
  expect(JSON.stringify(body)).not.toMatch(/customer|Riyadh-24/);
  sent.flush({ status: SUCCESS, response: { accounts: [] } });
  await eventually(() => expect(went).toEqual(['/add-balance/add-amount-account']));
});
