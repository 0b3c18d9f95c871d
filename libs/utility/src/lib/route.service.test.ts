import { Location } from '@angular/common';
import { Component, inject } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import {
  NavigationEnd,
  NavigationError,
  provideRouter,
  Router,
  withRouterConfig,
} from '@angular/router';
import { filter, firstValueFrom, skip } from 'rxjs';
import { BroadcastService } from './broadcast';
import { RouteService } from './route.service';
import { provideFrame, startIn } from './testing/frame';

@Component({ template: '' })
class Page {}

let keys: string[];
let isFilled: boolean;

function start(language: 'ar' | 'en'): RouteService {
  localStorage.clear();
  startIn(language);
  const data = { rows: 3 };
  const routes = [
    { path: 'start', redirectTo: 'b' },
    {
      path: 'order',
      component: Page,
      canActivate: [() => isFilled || inject(Router).parseUrl('/c')],
    },
    {
      path: 'late',
      component: Page,
      canActivate: [() => isFilled || new Promise<never>((_, fail) => setTimeout(fail, 400))],
    },
    ...['a', 'b', 'c', 'd'].map((path) => ({ path, component: Page, data })),
  ];
  TestBed.configureTestingModule({
    providers: [
      provideFrame(),
      provideRouter(
        routes,
        withRouterConfig({ onSameUrlNavigation: 'reload', resolveNavigationPromiseOnError: true }),
      ),
    ],
  });
  keys = [];
  TestBed.inject(BroadcastService)
    .get()
    .subscribe((message) => keys.push(message!.key.replace('RoutingAnimation', '')));
  const service = TestBed.inject(RouteService);
  service.init();
  TestBed.inject(Router).setUpLocationChangeListener();
  return service;
}

/** An address to open, or "back" and "forward" for a step in the browser's history. */
async function go(...steps: string[]): Promise<void> {
  const router = TestBed.inject(Router);
  for (const step of steps) {
    const ended = firstValueFrom(router.events.pipe(filter((e) => e instanceof NavigationEnd)));
    if (step === 'back' || step === 'forward') TestBed.inject(Location)[step]();
    else await router.navigateByUrl(step);
    await ended;
  }
}

it.each([
  { language: 'en', keys: ['forward', 'forward', 'backward', 'backward'] },
  { language: 'ar', keys: ['backward', 'backward', 'forward', 'forward'] },
] as const)('slides pages in $language', async ({ language, keys: expected }) => {
  start(language);
  await go('/a', '/b', 'back', 'forward');
  expect(keys).toEqual(expected);
});

it('slides back to the screen that a guard puts in the place of the last one', async () => {
  isFilled = true;
  const service = start('en');
  await go('/a', '/order', '/b');
  isFilled = false;
  await go('back');
  expect([service.previousUrl$.value, service.currentUrl$.value]).toEqual(['/a', '/c']);
  expect(keys.at(-1)).toBe('backward');
});

it.each([
  { steps: ['/a', '/b', '/c', 'back'], urls: ['/a', '/b', '/c'], previous: '/a', current: '/b' },
  {
    steps: ['/a', '/b', '/c', 'back', '/d'],
    urls: ['/a', '/b', '/d'],
    previous: '/b',
    current: '/d',
  },
  { steps: ['/a', '/b', 'back', 'forward'], urls: ['/a', '/b'], previous: '/a', current: '/b' },
  { steps: ['/a', '/b', '/b'], urls: ['/a', '/b'], previous: '/a', current: '/b' },
  { steps: ['/a', '/b', 'back', 'back'], urls: ['/'], previous: null, current: '/' },
])('after $steps the history is $urls at $current', async ({ steps, urls, previous, current }) => {
  const service = start('ar');
  await go(...steps);
  expect(service.history.map(({ url }) => url)).toEqual(urls);
  expect(service.previousUrl$.value).toBe(previous);
  expect(service.currentUrl$.value).toBe(current);
});

it('knows a screen again which the customer has left before the browser had its new number', async () => {
  const service = start('en');
  await go('/a', '/b', '/c');
  vi.spyOn(TestBed.inject(Location), 'replaceState').mockImplementationOnce(() => undefined);
  await go('back', 'forward', 'back');
  expect(service.history.map(({ url }) => url)).toEqual(['/a', '/b', '/c']);
});

it('returns once when it is tapped twice', async () => {
  const service = start('en');
  await go('/a', '/b', '/c', '/d');
  const ended = firstValueFrom(service.currentUrl$.pipe(skip(1)));
  service.returnTo('/b');
  service.returnTo('/b');
  expect(await ended).toBe('/b');
  await new Promise((later) => setTimeout(later, 50));
  expect(TestBed.inject(Router).url).toBe('/b');
});

it('steps no further back than the browser remembers, though Firefox counts one entry too many', async () => {
  const service = start('en');
  await go('/a', ...Array.from({ length: 30 }, () => ['/b', '/c']).flat());
  const steps = vi.spyOn(TestBed.inject(Location), 'historyGo');
  vi.spyOn(history, 'length', 'get').mockReturnValue(51);
  const ended = firstValueFrom(service.currentUrl$.pipe(skip(1)));
  service.returnTo('/a');
  await ended;
  expect(steps).toHaveBeenCalledExactlyOnceWith(-49);
});

it('returns at the second attempt when a page could not be loaded at the first', async () => {
  isFilled = true;
  const service = start('en');
  await go('/a', '/late', '/b');
  isFilled = false;
  const events = TestBed.inject(Router).events;
  const failed = firstValueFrom(events.pipe(filter((event) => event instanceof NavigationError)));
  service.returnTo('/late');
  await failed;
  isFilled = true;
  const ended = firstValueFrom(service.currentUrl$.pipe(skip(1)));
  service.returnTo('/late');
  expect(await ended).toBe('/late');
});

it('hands back what a screen had received, once after a step back', async () => {
  const service = start('ar');
  await go('/a?type=1', '/b');
  expect(service.findHistory('/a?type=1')).toBe(false);
  const ended = firstValueFrom(service.currentUrl$.pipe(filter((url) => url !== '/b')));
  service.customBackAction = true;
  service.backAction();
  service.customBackAction = false;
  service.backAction();
  await ended;
  expect(service.findHistory('/a?type=1')).toEqual({ rows: 3 });
  expect(service.findHistory('/a?type=1')).toBe(false);
  service.clearCache();
  await go('/c');
  expect(service.history.map(({ url }) => url)).toEqual(['/c']);
});

it.each([
  { steps: ['/a', '/b', '/c'], returns: '/a', back: null },
  { steps: ['/a', '/b?tab=1', '/c', '/d'], returns: '/b', back: '/a' },
  { steps: ['/a', '/start', '/c', '/d'], returns: '/start', back: '/a' },
  { steps: ['/b', '/a', '/b', '/c'], returns: '/b', back: '/a' },
  { steps: ['/a', '/b', '/c'], returns: '/d', back: '/b' },
  { steps: ['/a', '/b', '/c', 'back'], returns: '/c', back: '/a' },
])('returns to $returns after $steps, with $back behind it', async (given) => {
  const service = start('en');
  await go(...given.steps);
  const ended = firstValueFrom(service.currentUrl$.pipe(skip(1)));
  service.returnTo(given.returns);
  await ended;
  expect(keys.at(-1)).toBe('backward');
  expect(service.previousUrl$.value).toBe(given.back);
  const { length } = service.history;
  if (given.back) await go('back');
  expect(TestBed.inject(Router).url).toBe(given.back ?? '/a');
  expect(service.history).toHaveLength(length);
});
