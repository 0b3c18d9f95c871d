import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { AlertService, QoAlertToken } from '@quorvin-mobile/ui';
import { Biometrics, patch } from '@quorvin-mobile/utility';
import { NEVER } from 'rxjs';
import {
  BACKEND_URL,
  eventually,
  provideFrame,
  startIn,
  TEXTS,
} from '../../../libs/utility/src/lib/testing/frame';
import { PaySharedDataService } from '../pay-shared/services/pay-shared-data.service';
import { UserProfileData } from './services/user-profile-data';
import UserProfileModule from './user-profile.module';

const UPDATE = BACKEND_URL + 'core-management/v1/wallet/9660000001/update';
const ANSWERS = {
  taken: { type: 'SUCCESS', code: 'I000000' },
  refused: { type: 'ERROR', code: 'E430210' },
  lost: undefined,
};
type Outcome = keyof typeof ANSWERS;

let harness: RouterTestingHarness;
let shared: PaySharedDataService;
let profile: UserProfileData;
let enrolled: boolean;

beforeEach(async () => {
  localStorage.clear();
  startIn('en');
  enrolled = true;
  TestBed.configureTestingModule({
    providers: [
      provideFrame(),
      provideRouter([{ path: 'user-profile', loadChildren: () => UserProfileModule }]),
      { provide: Biometrics, useValue: { exist: true, isAvailable: async () => enrolled } },
      { provide: QoAlertToken, useValue: { closeOnEscape: true, animationDuration: 0 } },
    ],
  });
  shared = TestBed.inject(PaySharedDataService);
  profile = TestBed.inject(UserProfileData);
  patch(shared.walletInfo, { walletNumber: '9660000001' });
  harness = await RouterTestingHarness.create();
});

afterEach(() => vi.restoreAllMocks());

const page = (): HTMLElement => harness.fixture.nativeElement as HTMLElement;
const tap = (selector: string): void => page().querySelector<HTMLElement>(selector)!.click();

async function settle(): Promise<void> {
  await new Promise((later) => setTimeout(later));
  TestBed.tick();
}

/** What the wallet update has sent. */
async function answer(outcome: Outcome): Promise<Record<string, unknown>> {
  const sent = TestBed.inject(HttpTestingController).expectOne(UPDATE);
  if (ANSWERS[outcome]) sent.flush({ status: ANSWERS[outcome] });
  else sent.error(new ProgressEvent('error'));
  await settle();
  return sent.request.body as Record<string, unknown>;
}

describe('the biometric switch', () => {
  const box = (): HTMLInputElement => page().querySelector('[role=switch]')!;

  async function open(isBiometricOn: boolean): Promise<void> {
    patch(shared.payAppVars, { isBiometricOn });
    await harness.navigateByUrl('/user-profile');
    await settle();
    expect(box().checked).toBe(isBiometricOn);
  }

  it.each<{ outcome: Outcome; before: boolean; after: boolean }>([
    { outcome: 'taken', before: false, after: true },
    { outcome: 'taken', before: true, after: false },
    { outcome: 'refused', before: true, after: true },
    { outcome: 'lost', before: false, after: false },
  ])('$outcome by the bank, $before becomes $after', async ({ outcome, before, after }) => {
    await open(before);
    box().click();
    await settle();
    expect(await answer(outcome)).toMatchObject({ bioRecognition: !before });
    expect([box().checked, shared.payAppVars().isBiometricOn]).toEqual([after, after]);
    expect(localStorage.getItem('biometricOn')).toBe(outcome === 'taken' ? String(after) : null);
  });

  it('is there on a phone alone', async () => {
    Object.assign(TestBed.inject(Biometrics), { exist: false });
    await harness.navigateByUrl('/user-profile');
    expect(page().textContent).not.toContain(TEXTS.en.UserProfile.FaceID);
  });

  it('goes back at once while the phone is offline', async () => {
    vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
    await open(true);
    box().click();
    await settle();
    expect(box().checked).toBe(true);
  });

  it('blames nothing on the phone before it has answered', async () => {
    vi.spyOn(TestBed.inject(Biometrics), 'isAvailable').mockReturnValue(new Promise(() => {}));
    await harness.navigateByUrl('/user-profile');
    expect(page().textContent).not.toContain(TEXTS.en.UserProfile.BIOMETRIC_NOT_ENROLLED);
  });

  it('stays off when the phone knows no finger and no face', async () => {
    const told = vi.spyOn(TestBed.inject(AlertService), 'showAlert').mockReturnValue(NEVER);
    await open(false);
    enrolled = false;
    box().click();
    await settle();
    expect(box().checked).toBe(false);
    TestBed.inject(HttpTestingController).expectNone(UPDATE);
    expect(told.mock.calls[0][0]).toBe(TEXTS.en.UserProfile.BIOMETRIC_NOT_ENROLLED);
  });
});

it('opens the forms as screens of their own, whatever was left behind', async () => {
  profile.viewAsSteps.set(true);
  await harness.navigateByUrl('/user-profile');
  tap('[href$=update-profile-information]');
  await eventually(() => expect(page().textContent).toContain('Personal information'));
  expect(page().querySelector('.header [aria-label=Back]')).not.toBeNull();
});
