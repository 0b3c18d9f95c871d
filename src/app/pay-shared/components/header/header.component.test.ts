import { Location } from '@angular/common';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { PayAlertService } from '@quorvin-mobile/ui';
import { LocaleService, ShareService } from '@quorvin-mobile/utility';
import {
  eventually,
  provideFrame,
  startIn,
} from '../../../../../libs/utility/src/lib/testing/frame';
import { UserProfileData } from '../../../user-profile/services/user-profile-data';
import { UserInformationDisclaimerService } from '../../services/user-information-disclaimer.service';
import { HeaderComponent } from './header.component';

const shareText = vi.fn().mockResolvedValue({});

afterEach(() => vi.unstubAllGlobals());

beforeEach(() => {
  localStorage.clear();
  startIn('en');
  shareText.mockClear();
  TestBed.configureTestingModule({
    providers: [
      ...provideFrame(),
      provideRouter([{ path: '**', children: [] }]),
      { provide: ShareService, useValue: { shareText } },
    ],
  });
  TestBed.inject(LocaleService);
});

function place(inputs: Record<string, unknown>) {
  const fixture = TestBed.createComponent(HeaderComponent);
  for (const name in inputs) fixture.componentRef.setInput(name, inputs[name]);
  TestBed.tick();
  const bar: HTMLElement = fixture.nativeElement;
  return {
    fixture,
    title: () => bar.querySelector('h1')?.textContent,
    buttons: () => [...bar.querySelectorAll('button')].map((button) => button.ariaLabel),
    tap: async (name: string) => {
      bar.querySelector<HTMLElement>(`[aria-label="${name}"]`)!.click();
      await fixture.whenStable();
    },
  };
}

it.each([
  { inputs: { HeaderType: 'ARROW' }, buttons: ['Back'] },
  { inputs: { HeaderType: 'ARROW', isResultsHeader: true, shareText: 'x' }, buttons: ['Share'] },
  {
    inputs: { HeaderType: 'BOTH', isResultsHeader: true, shareText: 'x' },
    buttons: ['Back', 'Share'],
  },
  { inputs: { HeaderType: 'ARROW', isResultsHeader: true }, buttons: [] },
  { inputs: { HeaderType: 'TITLE', backUrl: 'home' }, buttons: [] },
  { inputs: { HeaderType: 'LOGO', homeHeader: true }, buttons: ['SADAD bills', 'Profile'] },
  { inputs: { HeaderType: 'ARROW', showAdd: 'add' }, buttons: ['Back', 'Add'] },
])('shows $buttons for $inputs', ({ inputs, buttons }) => {
  expect(place(inputs).buttons()).toEqual(buttons);
});

it.each([
  { backUrl: undefined, leadsTo: '/before' },
  { backUrl: '0', leadsTo: '/here' },
  { backUrl: 'home', leadsTo: '/home' },
  { backUrl: '/sdad//bills', leadsTo: '/sdad/bills' },
])(
  'the arrow leads to $leadsTo for $backUrl, then tells the screen',
  async ({ backUrl, leadsTo }) => {
    const router = TestBed.inject(Router);
    router.initialNavigation();
    await router.navigateByUrl('/before');
    await router.navigateByUrl('/here');
    const header = place({ HeaderType: 'ARROW', backUrl });
    const told = vi.fn();
    header.fixture.componentInstance.clickBack.subscribe(told);
    await header.tap('Back');
    expect(TestBed.inject(Location).path()).toBe(leadsTo);
    expect(told).toHaveBeenCalledOnce();
  },
);

it("shares the screen's own text, and copies it where a browser can't share", async () => {
  const writeText = vi.fn().mockResolvedValue(undefined);
  const told = vi.spyOn(TestBed.inject(PayAlertService), 'success');
  const header = place({ isResultsHeader: true, shareText: '250 SAR to Reem' });
  vi.stubGlobal('navigator', { share: () => undefined, clipboard: { writeText } });
  await header.tap('Share');
  expect(shareText).toHaveBeenCalledExactlyOnceWith('250 SAR to Reem');
  vi.stubGlobal('navigator', { clipboard: { writeText } });
  await header.tap('Share');
  await eventually(() => expect(told).toHaveBeenCalledWith('Copied', expect.anything()));
  expect(writeText).toHaveBeenCalledExactlyOnceWith('250 SAR to Reem');
  expect(shareText).toHaveBeenCalledOnce();
});

it.each([
  { missing: true, review: true, opens: 'showKYCOverlay', leadsTo: '/' },
  { missing: false, review: true, opens: 'showUserUnderReview', leadsTo: '/' },
  { missing: false, review: false, opens: undefined, leadsTo: '/sdad' },
] as const)(
  'bills pass the gate: $opens, $leadsTo',
  async ({ missing, review, opens, leadsTo }) => {
    const disclaimer = TestBed.inject(UserInformationDisclaimerService);
    disclaimer.showKYCDisclaimer.set(missing);
    TestBed.inject(UserProfileData).userUnderReview.set(review);
    await place({ homeHeader: true }).tap('SADAD bills');
    expect(disclaimer.showKYCOverlay()).toBe(opens === 'showKYCOverlay');
    expect(disclaimer.showUserUnderReview()).toBe(opens === 'showUserUnderReview');
    expect(TestBed.inject(Router).url).toBe(leadsTo);
  },
);

it('earlier purchases are one tap away from the shop', async () => {
  await place({ HeaderType: 'STORE' }).tap('Previous purchases');
  expect(TestBed.inject(Router).url).toBe('/store/purchase-history');
});

it('the language switch offers the other language', async () => {
  const header = place({ whiteHeader: true, whiteLang: true });
  const offered = () => header.fixture.nativeElement.textContent.trim();
  expect(offered()).toBe('AR');
  header.fixture.nativeElement.querySelector('button').click();
  await header.fixture.whenStable();
  expect(offered()).toBe('EN');
  expect(localStorage.getItem('LANG')).toBe('"ar"');
});
