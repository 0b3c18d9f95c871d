import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { DEBUG_LOG, LocaleConfigService } from '@quorvin-mobile/utility';
import { LANGUAGES } from '../../pay-utility/constants/language.const';
import PayOnboardingModule from '../pay-onboarding.module';
import { eventually } from '../../../../libs/utility/src/lib/testing/frame';

const OPENED = new Date('2026-02-14T10:24:00');

@Component({ template: '' })
class Screen {}

beforeEach(() => {
  localStorage.clear();
  vi.useFakeTimers({ toFake: ['Date'], now: OPENED });
  TestBed.configureTestingModule({
    providers: [
      provideTranslateService(),
      provideRouter([
        { path: 'onboarding', loadChildren: () => PayOnboardingModule },
        { path: '**', component: Screen },
      ]),
      { provide: LocaleConfigService, useValue: LANGUAGES },
      { provide: DEBUG_LOG, useValue: () => undefined },
    ],
  });
});

afterEach(() => vi.useRealTimers());

const entries = (): Record<string, string> => {
  const { firstAppLaunch, LaunchTime, ONBOARDING_DONE, giftsNo } = localStorage;
  return { firstAppLaunch, LaunchTime, ONBOARDING_DONE, giftsNo };
};

it('notes the first launch when it opens, and that it is done only when the customer goes on', async () => {
  localStorage.setItem('giftsNo', '["G1"]');
  const { routeNativeElement: screen } = await RouterTestingHarness.create('/onboarding');
  const launch = { firstAppLaunch: 'true', LaunchTime: String(OPENED) };
  expect(entries()).toEqual({ ...launch, giftsNo: '["G1"]' });

  vi.setSystemTime('2026-02-14T10:31:00');
  const skip = [...screen!.querySelectorAll('button')].find(
    ({ textContent }) => textContent === 'Onboarding.skip',
  );
  skip!.click();
  await eventually(() => expect(TestBed.inject(Router).url).toBe('/authenticate/signup'));
  expect(entries()).toEqual({ ...launch, giftsNo: '[]', ONBOARDING_DONE: 'true' });
});

it.each([
  { before: { firstAppLaunch: 'false', LaunchTime: 'long ago' }, launch: 'long ago' },
  { before: {}, launch: String(OPENED) },
])('shows once: whoever comes back goes on to the sign-up', async ({ before, launch }) => {
  Object.assign(localStorage, before, { ONBOARDING_DONE: 'true' });
  await RouterTestingHarness.create('/onboarding');
  expect(TestBed.inject(Router).url).toBe('/authenticate/signup');
  expect(entries()).toMatchObject({ firstAppLaunch: 'true', ...before, LaunchTime: launch });
});
