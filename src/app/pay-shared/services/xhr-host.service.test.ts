import { Location } from '@angular/common';
import { TestBed } from '@angular/core/testing';
import { NavigationEnd, provideRouter, Router, withRouterConfig } from '@angular/router';
import { CustomerSession, RouteService } from '@quorvin-mobile/utility';
import { filter, firstValueFrom } from 'rxjs';
import { provideFrame } from '../../../../libs/utility/src/lib/testing/frame';
import { afterLogin } from '../../guards';
import { PayXhrHost } from './xhr-host.service';

it('nobody steps back from the transactions to a payment whose result is unknown', async () => {
  TestBed.configureTestingModule({
    providers: [
      provideFrame(),
      provideRouter(
        afterLogin([{ path: '**', children: [] }]),
        withRouterConfig({ onSameUrlNavigation: 'reload' }),
      ),
    ],
  });
  TestBed.inject(CustomerSession).open();
  TestBed.inject(RouteService).init();
  const router = TestBed.inject(Router);
  router.setUpLocationChangeListener();
  const seen: string[] = [];
  router.events.subscribe((event) => {
    if (event instanceof NavigationEnd) seen.push(event.urlAfterRedirects);
  });
  for (const url of ['/home/home', '/gift/gift-confirm', '/gift/gift-confirm/otp'])
    await router.navigateByUrl(url);

  await TestBed.inject(PayXhrHost).openOutcome();
  expect(router.url).toBe('/home/all-trxs');
  for (let step = 0; step < 3; step++) {
    const ended = firstValueFrom(router.events.pipe(filter((e) => e instanceof NavigationEnd)));
    TestBed.inject(Location).back();
    await ended;
  }
  expect(seen.slice(3)).toEqual([
    '/home/home',
    '/home/all-trxs',
    ...Array<string>(3).fill('/home/home'),
  ]);
});
