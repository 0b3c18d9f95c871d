import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import {
  AuthenticateTokenService,
  DEBUG_LOG,
  LocaleService,
  XhrHost,
} from '@quorvin-mobile/utility';
import { AppComponent } from './app.component';
import { AppModule } from './app.module';
import { PAY_THEMES_IMAGES } from './pay-shared/enums/pay-themes.const';
import { PaySharedDataService } from './pay-shared/services/pay-shared-data.service';
import { eventually } from '../../libs/utility/src/lib/testing/frame';

const PREPARE = '/quorvinpay/authentication/v1/login/prepare';

beforeEach(() => {
  localStorage.clear();
  sessionStorage.clear();
  document.body.className = '';
  TestBed.configureTestingModule({
    imports: [AppModule],
    providers: [provideHttpClientTesting(), { provide: DEBUG_LOG, useValue: () => undefined }],
  });
});

function start(stored: Record<string, string> = {}): HttpTestingController {
  for (const [key, value] of Object.entries(stored)) localStorage.setItem(key, value);
  TestBed.createComponent(AppComponent);
  TestBed.tick();
  return TestBed.inject(HttpTestingController);
}

it('asks the bank for a session in a browser, as the device that it passes for', () => {
  const [{ request }] = start({ 'app-token': 'of another tab' }).match(PREPARE);
  expect(localStorage.getItem('app-token')).toBeNull();
  expect(request.body).toEqual({
    platformVersion: '10',
    deviceId: 'WAP,WAP,WAP',
    deviceName: 'WAP',
    platform: 'ANDROID',
  });
  expect(request.headers.get('app_version')).toBe('2.0.0');
  expect(request.headers.get('Authorization')).toBe('');
});

it('takes up what a reload has left, and drops the identity number', () => {
  sessionStorage.setItem('app-token', 'of the last run');
  const network = start({
    biometricOn: 'true',
    walletNumber: '9660000001',
    'app-theme': 'founding',
    poiNumber: '1000000001',
  });
  expect(network.match(PREPARE)).toEqual([]);
  expect(TestBed.inject(AuthenticateTokenService).TOKEN$.value).toBe('of the last run');
  const shared = TestBed.inject(PaySharedDataService);
  expect(shared.payAppVars()).toEqual({ appVersion: '2.0.0', isBiometricOn: true });
  expect(shared.walletInfo().walletNumber).toBe('9660000001');
  expect(shared.activeThemeImgs()).toBe(PAY_THEMES_IMAGES.FOUNDING);
  expect(document.body.className).toBe('founding-theme');
  expect(localStorage.getItem('poiNumber')).toBeNull();
});

it.each([
  { stored: '"en"', language: 'en', direction: 'ltr' },
  { stored: '', language: 'ar', direction: 'rtl' },
])('starts in $language with $stored stored', async ({ stored, language, direction }) => {
  const network = start({ LANG: stored });
  await eventually(() => expect(document.documentElement.dir).toBe(direction));
  expect(TestBed.inject(LocaleService).getCurrentLanguage()).toBe(language);
  expect(network.match(`./assets/i18n/${language}.json`)).toHaveLength(1);
});

it('shows what the bank sends as text, never as markup', () => {
  sessionStorage.setItem('app-token', 'held');
  const application = TestBed.createComponent(AppComponent);
  TestBed.tick();
  TestBed.inject(XhrHost).toast('error', '<b>Closed</b> & gone');
  TestBed.tick();
  const page = application.nativeElement as HTMLElement;
  expect(page.querySelector('.alert-message[role=alert]')!.textContent).toBe(
    '<b>Closed</b> & gone',
  );
});

it('has the bottom navigation, except on full pages and while a field has the focus', async () => {
  const page = TestBed.createComponent(AppComponent).nativeElement as HTMLElement;
  const hasNavigation = (): boolean => {
    TestBed.tick();
    return !!page.querySelector('pay-footer');
  };
  expect(hasNavigation()).toBe(false);
  sessionStorage.setItem('logged-in', 'true');
  await TestBed.inject(Router).navigateByUrl('/menu');
  await eventually(() => expect(hasNavigation()).toBe(true));
  const { showFooter } = TestBed.inject(PaySharedDataService);
  showFooter.set(true);
  expect(hasNavigation()).toBe(false);
  showFooter.set(false);
  expect(hasNavigation()).toBe(true);
  await TestBed.inject(Router).navigateByUrl('/authenticate/login?from=menu');
  expect(hasNavigation()).toBe(false);
});

it('begins with the splash when the first address leads nowhere', async () => {
  const page = TestBed.createComponent(AppComponent).nativeElement as HTMLElement;
  await TestBed.inject(Router).navigateByUrl('/nowhere');
  expect(page.querySelector('pay-splash')).not.toBeNull();
});
