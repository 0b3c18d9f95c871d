import { Location } from '@angular/common';
import { Component, inject, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import {
  ActivatedRouteSnapshot,
  NavigationEnd,
  provideRouter,
  Route,
  Router,
  RouterOutlet,
  withRouterConfig,
} from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { CustomerSession, RouteService } from '@quorvin-mobile/utility';
import { filter, firstValueFrom, skip } from 'rxjs';
import { provideFrame } from '../../libs/utility/src/lib/testing/frame';
import { afterLogin, beforeLogin, needs } from './guards';

let created: string[];

@Component({ template: '' })
class Screen {
  constructor() {
    created.push(inject(Location).path());
  }
}

@Component({ imports: [RouterOutlet], template: '<router-outlet />' })
class Feature {}

/** Each feature lies on its own root route, as in the application. */
const feature = (path: string): Route => ({
  path,
  component: Feature,
  children: [{ path: '**', component: Screen }],
});

beforeEach(() => {
  created = [];
  sessionStorage.clear();
  localStorage.clear();
  TestBed.configureTestingModule({
    providers: [
      provideFrame(),
      provideRouter(
        [
          ...beforeLogin([
            { path: '', pathMatch: 'full', component: Screen },
            feature('authenticate'),
          ]),
          ...afterLogin([feature(':feature')]),
        ],
        withRouterConfig({ onSameUrlNavigation: 'reload' }),
      ),
    ],
  });
});

/** Visits the addresses in turn, takes one step back and answers where it ends. */
async function stepBack(...urls: string[]): Promise<string> {
  const router = TestBed.inject(Router);
  router.setUpLocationChangeListener();
  if (urls.length) {
    const harness = await RouterTestingHarness.create();
    for (const url of urls) await harness.navigateByUrl(url);
  }
  created = [];
  const ended = firstValueFrom(
    router.events.pipe(filter((event) => event instanceof NavigationEnd)),
  );
  TestBed.inject(Location).back();
  await ended;
  return router.url;
}

it.each([
  { fLogin: 'N', leadsTo: '/authenticate/login' },
  { fLogin: '', leadsTo: '/authenticate/signup' },
])('without a login the wallet leads to $leadsTo', async ({ fLogin, leadsTo }) => {
  localStorage.setItem('fLogin', fLogin);
  const harness = await RouterTestingHarness.create('/home/home');
  const router = TestBed.inject(Router);
  expect(router.url).toBe(leadsTo);
  TestBed.inject(CustomerSession).open();
  await harness.navigateByUrl('/home/home');
  expect(router.url).toBe('/home/home');
});

it.each([
  { from: '/gift/gift-results', home: true },
  { from: '/add-balance/hyper-pay-result?id=1', home: true },
  { from: '/menu', home: true },
  { from: '/menu/contact-us', home: false },
  { from: '/cards/pay-issuecard', home: true },
  { from: '/home/offers-list', home: true },
  { from: '/home/home', home: true },
  { from: '/home/home/otp', home: false },
  { from: '/bevola/bevola-summary', home: true },
  { from: '/sdad/pay-multisummary', home: true },
  { from: '/store/results', home: true },
  { from: '/international-transfers/confirmation-success', home: true },
  { from: '/international-transfers/wu-money-transfer-confirmation-success;a=1', home: true },
  { from: '/authenticate/side-menu', home: false },
  { from: '/cards/pay-cardlist', home: true },
  { from: '/cards/pay-cardlist/otp', home: false },
])('a step back from $from ends on the dashboard: $home', async ({ from, home }) => {
  TestBed.inject(CustomerSession).open();
  const behind = '/local-transfer/local-transfer-confirm';
  expect(await stepBack(behind, from)).toBe(home ? '/home/home' : behind);
  expect(created).not.toContain(home ? behind : '/home/home');
});

it.each(['/home/home', '/sdad/bills'])(
  'the login behind %s is never opened by a step back',
  async (from) => {
    localStorage.setItem('fLogin', 'N');
    TestBed.inject(CustomerSession).open();
    expect(await stepBack('/authenticate/login', from)).toBe('/home/home');
    expect(created).not.toContain('/authenticate/login');
  },
);

it('a second step back, before the first has ended on the dashboard, ends there too', async () => {
  TestBed.inject(CustomerSession).open();
  const loads = (): Promise<boolean> => new Promise((done) => setTimeout(done, 50, true));
  TestBed.inject(Router).resetConfig([
    ...beforeLogin([feature('authenticate')]),
    ...afterLogin([{ ...feature('home'), canActivate: [loads] }, feature('sdad')]),
  ]);
  const harness = await RouterTestingHarness.create('/authenticate/login');
  await harness.navigateByUrl('/home/home');
  await harness.navigateByUrl('/sdad/bills');
  TestBed.inject(Router).setUpLocationChangeListener();
  TestBed.inject(Location).back();
  expect(await stepBack()).toBe('/home/home');
  expect(created).not.toContain('/authenticate/login');
});

it.each([
  { kind: 'an address', start: '/amount' },
  { kind: 'a function', start: ({ data }: ActivatedRouteSnapshot) => data['start'] as string },
])('a screen without its data gives its place to the start, named by $kind', async ({ start }) => {
  const order = signal<string | undefined>('250');
  const canActivate = [needs(order, start)];
  TestBed.inject(Router).resetConfig([
    { path: 'confirm', component: Screen, canActivate, data: { start: '/amount' } },
    { path: '**', component: Screen },
  ]);
  const harness = await RouterTestingHarness.create('/list');
  await harness.navigateByUrl('/confirm');
  expect(TestBed.inject(Router).url).toBe('/confirm');
  await harness.navigateByUrl('/paid');
  order.set(undefined);
  expect(await stepBack()).toBe('/amount');
  expect(await stepBack()).toBe('/list');
});

it.each([1, 2])(
  'an arrow ends where it leads, though the frame of a page takes %i of its steps',
  async (taken) => {
    TestBed.inject(CustomerSession).open();
    const [route, location] = [TestBed.inject(RouteService), TestBed.inject(Location)];
    route.init();
    const harness = await RouterTestingHarness.create('/local-transfer');
    await harness.navigateByUrl('/local-transfer/local-transfer-confirm');
    await harness.navigateByUrl('/gift/gift-results');
    const go = location.historyGo.bind(location);
    vi.spyOn(location, 'historyGo').mockImplementation((steps = 0) => go(steps + taken));
    TestBed.inject(Router).setUpLocationChangeListener();
    created = [];
    const ended = firstValueFrom(route.currentUrl$.pipe(skip(1)));
    route.returnTo('/local-transfer');
    expect(await ended).toBe('/local-transfer');
    expect(created).not.toContain('/local-transfer/local-transfer-confirm');
  },
);
