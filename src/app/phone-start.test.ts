import { TestBed } from '@angular/core/testing';
import { hostWindow } from '@quorvin-mobile/utility';
import { PaySharedDataService } from './pay-shared/services/pay-shared-data.service';
import { PhoneStart } from './phone-start';
import { eventually, provideFrame } from '../../libs/utility/src/lib/testing/frame';

type Told = (string | undefined)[];
let told: Told;

/** A kit of the phone project that writes down its calls with their first argument. */
const kit = new Proxy(
  {},
  {
    get: (_, method) => (value: unknown) =>
      told.push(typeof value === 'string' ? `${String(method)} ${value}` : String(method)),
  },
);

// Loaded on first use: on a busy machine that takes longer than a test waits.
beforeAll(() => import('@capacitor/preferences'));

beforeEach(() => {
  told = [];
  localStorage.setItem('CapacitorStorage.biometricOn', 'true');
  TestBed.configureTestingModule({ providers: provideFrame() });
});

afterEach(() => {
  localStorage.clear();
  for (const name of ['cordova', 'device', 'fraudDetectionDevice'])
    delete (window as unknown as Record<string, unknown>)[name];
});

it.each([
  {
    platform: 'Android',
    hashCode: 'hash',
    customer: 'setCustomerId local-android',
    first: 'enableAndroidCapability CellCollection',
    capabilities: 8,
  },
  {
    platform: 'iOS',
    hashCode: undefined,
    customer: 'setCustomerId local-ios',
    first: 'enableCapability BatteryStatus',
    capabilities: 13,
  },
])('on $platform', async ({ platform, hashCode, customer, first, capabilities }) => {
  const smsRetriever = { getAppHash: (done: (hash: string) => void) => done('hash') };
  hostWindow().cordova = { plugins: { smsRetriever } };
  hostWindow().device = { platform, uuid: '', manufacturer: '', model: '', version: '' };
  Object.assign(window, { fraudDetectionDevice: kit });
  TestBed.inject(PhoneStart).run();

  const shared = TestBed.inject(PaySharedDataService);
  await eventually(() => expect(shared.payAppVars().isBiometricOn).toBe(true));
  expect(shared.deviceInfo().hashCode).toBe(hashCode);
  expect(told.slice(0, 4)).toEqual([
    customer,
    'setTargetUrl /gateway/signals/',
    'setLogUrl /gateway/signals/log',
    first,
  ]);
  expect(told.slice(3 + capabilities)).toEqual(['enableDebugLogs', 'run', 'attachToWebView']);
});
