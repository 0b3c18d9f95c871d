import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { provideFrame, startIn } from '../../../../../libs/utility/src/lib/testing/frame';
import { StoreService } from '../../../pay-marketplace-store/services/store.service';
import { FooterComponent } from './pay-footer.component';

let labels: (selector?: string) => string[];

beforeEach(async () => {
  startIn('en');
  const routes = [
    { path: 'home', pathMatch: 'full' as const, redirectTo: 'home/home' },
    { path: '**', children: [] },
  ];
  TestBed.configureTestingModule({ providers: [...provideFrame(), provideRouter(routes)] });
  const fixture = TestBed.createComponent(FooterComponent);
  labels = (selector = 'a') => {
    TestBed.tick();
    const items: HTMLElement[] = [...fixture.nativeElement.querySelectorAll(selector)];
    return items.map((item) => item.textContent!.trim());
  };
  await fixture.whenStable();
});

afterEach(() => {
  sessionStorage.clear();
  localStorage.clear();
});

it.each([
  { address: '/home/trx-details', marks: ['Home'] },
  { address: '/home/offers-details;id=7', marks: ['Offers'] },
  { address: '/atm-services/cash-withdrawal', marks: ['ATM'] },
  { address: '/menu/faqs?from=home', marks: ['Menu', 'Home'] },
  { address: '/wallet-to-wallet-transfer', marks: [] },
])('marks $marks at $address', async ({ address, marks }) => {
  await TestBed.inject(Router).navigateByUrl(address);
  expect(labels('[aria-current]')).toEqual(marks);
});

it('offers the shop in place of the offers as soon as the marketplace is open', () => {
  expect(labels()).toEqual(['Menu', 'Cards', 'Home', 'ATM', 'Offers']);
  TestBed.inject(StoreService).isActiveMArketPlace.set(true);
  expect(labels()).toEqual(['Menu', 'Cards', 'Home', 'Shop', 'ATM']);
});

it('asks the bank itself after a reload in a browser, which keeps the session', () => {
  sessionStorage.setItem('logged-in', 'true');
  TestBed.createComponent(FooterComponent);
  TestBed.inject(HttpTestingController)
    .expectOne(({ url }) => url.endsWith('qp-vouchers/is-active'))
    .flush({ status: {}, response: { isActive: true } });
  expect(labels()).toContain('Shop');
  expect(localStorage.getItem('market-open')).toBe('true');
});
