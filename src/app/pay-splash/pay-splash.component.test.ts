import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { LogoComponent } from '../pay-shared/components/logo/logo.component';
import { PAY_THEMES, PayTheme } from '../pay-shared/enums/pay-themes.enum';
import { PaySharedDataService } from '../pay-shared/services/pay-shared-data.service';
import { PaySplashComponent } from './pay-splash.component';

@Component({ template: '' })
class Screen {}

beforeEach(() => {
  localStorage.clear();
  vi.useFakeTimers();
  TestBed.configureTestingModule({
    declarations: [PaySplashComponent],
    imports: [LogoComponent],
    providers: [provideRouter([{ path: '**', component: Screen }])],
  });
});

afterEach(() => vi.useRealTimers());

function open(theme: PayTheme = PAY_THEMES.DEFAULT): HTMLImageElement[] {
  TestBed.inject(PaySharedDataService).activeTheme.set(theme);
  const splash = TestBed.createComponent(PaySplashComponent);
  TestBed.tick();
  return [...splash.nativeElement.querySelectorAll('img')];
}

async function addressAfter(time: number): Promise<string> {
  await vi.advanceTimersByTimeAsync(time);
  return TestBed.inject(Router).url;
}

it.each([
  { ONBOARDING_DONE: '', fLogin: '', leadsTo: '/onboarding' },
  { ONBOARDING_DONE: '', fLogin: 'N', leadsTo: '/onboarding' },
  { ONBOARDING_DONE: 'true', fLogin: 'N', leadsTo: '/authenticate/login' },
  { ONBOARDING_DONE: 'true', fLogin: 'Y', leadsTo: '/authenticate/signup' },
  { ONBOARDING_DONE: 'true', fLogin: '', leadsTo: '/authenticate/signup' },
])('leads to $leadsTo: onboarding "$ONBOARDING_DONE", login "$fLogin"', async (phone) => {
  localStorage.setItem('ONBOARDING_DONE', phone.ONBOARDING_DONE);
  localStorage.setItem('fLogin', phone.fLogin);
  open();
  expect(await addressAfter(1999)).toBe('/');
  expect(await addressAfter(1)).toBe(phone.leadsTo);
});

it.each([
  { events: ['load', 'load', 'load', 'load'], leavesAfter: 2000 },
  { events: ['load', 'error', 'load', 'load'], leavesAfter: 2000 },
  { events: ['load', 'load', 'load'], leavesAfter: 5000 },
])('after $events of its founding pictures it leaves in $leavesAfter ms', async (given) => {
  const pictures = open(PAY_THEMES.FOUNDING);
  given.events.forEach((event, index) => pictures[index].dispatchEvent(new Event(event)));
  expect(await addressAfter(given.leavesAfter - 1)).toBe('/');
  expect(await addressAfter(1)).toBe('/onboarding');
});
