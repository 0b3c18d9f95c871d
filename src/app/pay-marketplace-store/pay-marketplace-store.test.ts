import { TestBed } from '@angular/core/testing';
import { PayAlertService } from '@quorvin-mobile/ui';
import { eventually } from '../../../libs/utility/src/lib/testing/frame';
import {
  address,
  page,
  requestTo,
  startFeature,
  SUCCESS,
  texts,
} from '../pay-shared/testing/feature';
import PayStoreModule from './pay-store.module';
import { StoreMerchant, StoreProduct, StoreService } from './services/store.service';

const deviceInfo = { platformVersion: '10' };
const VOUCHERS = 'market/v1/qp-vouchers/';

const merchant = (code: string, desc: string): StoreMerchant => ({
  code,
  desc,
  iconUrl: '',
  categoryDesc: 'Shopping',
});
const OASIS = merchant('m/1', 'Oasis Books');
const DUNES = merchant('m2', 'Dune Games');

const product = (productId: string, desc: string, priceAfterVat: number): StoreProduct => ({
  productId,
  desc,
  imageUrl: '',
  priceBeforeVat: 50,
  vat: 7.5,
  priceAfterVat,
  howToUse: '',
});
const TICKET = { ...product('p1', 'Ticket', 57.5), merchantCode: OASIS.code };

beforeEach(() => {
  // The page of the unit tests has no such question.
  vi.stubGlobal('matchMedia', () => ({ matches: false }));
});

afterEach(() => vi.unstubAllGlobals());

const open = async (screen: string): Promise<void> => {
  const harness = await startFeature('store', PayStoreModule);
  await harness.navigateByUrl(`/store/${screen}`);
};
const names = (): string[] => texts('.tiles bdi:not(.amount)');
const type = (text: string): void => {
  const box = page().querySelector<HTMLInputElement>('[type=search]')!;
  box.value = text;
  box.dispatchEvent(new Event('input'));
  TestBed.tick();
};
const choose = (chip: number): void => {
  page().querySelectorAll<HTMLElement>('pay-chips input')[chip].click();
  TestBed.tick();
};

const found = (selector: string): Promise<HTMLElement> =>
  eventually(() => {
    const element = page().querySelector<HTMLElement>(selector);
    expect(element).not.toBeNull();
    return element!;
  });

async function answer(path: string, response: object): Promise<void> {
  (await requestTo(VOUCHERS + path)).flush({ status: SUCCESS, response });
  TestBed.tick();
}

it('shows the merchants of the chip tapped last, and searches those of all', async () => {
  await open('store');
  const categories = ['Shopping', 'Games'].map((desc) => ({ code: desc, desc }));
  await answer('categories', { categories });
  await answer('merchants', { merchants: [OASIS, DUNES] });
  await eventually(() => expect(names()).toEqual(['Oasis Books', 'Dune Games']));

  choose(1);
  const overtaken = await requestTo(VOUCHERS + 'merchants?category=Shopping');
  choose(2);
  await answer('merchants?category=Games', { merchants: [DUNES] });
  await eventually(() => expect(names()).toEqual(['Dune Games']));
  expect(overtaken.cancelled).toBe(true);

  type('oasis');
  expect(names()).toEqual(['Oasis Books']);
  type('');
  expect(names()).toEqual(['Oasis Books', 'Dune Games']);
  expect(page().querySelector<HTMLInputElement>('pay-chips input')!.checked).toBe(true);
});

it('moves the banners on, the first after the last, but not under a finger', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  try {
    await open('store');
    await answer('images', { images: ['/1.svg', '/2.svg'] });
    const slider = await found('pay-slider');
    const place = (): string => slider.querySelector<HTMLElement>('div')!.style.translate;
    const wait = (): void => {
      vi.advanceTimersByTime(5000);
      TestBed.tick();
    };
    const start = place();
    wait();
    const next = place();
    expect(next).not.toBe(start);
    slider.dispatchEvent(new Event('pointerenter'));
    TestBed.tick();
    wait();
    expect(place()).toBe(next);
    slider.dispatchEvent(new Event('pointerleave'));
    TestBed.tick();
    wait();
    expect(place()).toBe(start);
  } finally {
    vi.useRealTimers();
  }
});

it('keeps the order by price during a search, and the order of the bank among equals', async () => {
  const harness = await startFeature('store', PayStoreModule);
  TestBed.inject(StoreService).merchantData.set(OASIS);
  await harness.navigateByUrl('/store/item-list');
  const products = [
    product('a', 'Novel', 50),
    product('b', 'Gift card', 100),
    product('c', 'Poems, novels', 50),
    product('d', 'Novels', 8300),
  ];
  await answer('products?merchant=m%2F1', { products });
  await eventually(() => expect(names()).toHaveLength(4));
  const order = (row: number): void => {
    page().querySelectorAll<HTMLElement>('qo-bottom-overlay .row')[row].click();
    TestBed.tick();
  };
  order(0);
  expect(names()).toEqual(['Novels', 'Gift card', 'Novel', 'Poems, novels']);
  type('nOvel');
  expect(names()).toEqual(['Novels', 'Novel', 'Poems, novels']);
  order(1);
  expect(names()).toEqual(['Novel', 'Poems, novels', 'Novels']);
  page().querySelector<HTMLElement>('.section-head button')!.click();
  TestBed.tick();
  expect(names()).toEqual(['Novel', 'Poems, novels', 'Novels']);
  expect(page().querySelector('.is-ordered')).toBeNull();
});

it.each([{ voucherPin: 'AB-12' }, { voucherPin: undefined }])(
  'buys what has been confirmed, once: code $voucherPin',
  async ({ voucherPin }) => {
    const harness = await startFeature('store', PayStoreModule);
    const store = TestBed.inject(StoreService);
    store.selectedProduct.set(TICKET);
    const figures = (): string[] =>
      [...page().querySelectorAll('dl > div')].map((row) =>
        row.querySelector('bdi')!.textContent.trim(),
      );
    await harness.navigateByUrl('/store/store-product-confirm');
    expect(figures()).toEqual(['Ticket', '50.00', '7.50']);
    const flow = store.purchase(TICKET);

    flow.sendCode().subscribe();
    const prepared = await requestTo(VOUCHERS + 'purchase/prepare');
    expect(prepared.request.body).toEqual({ productId: 'p1', deviceInfo });
    prepared.flush({ status: SUCCESS });
    flow.confirm('1234', { status: SUCCESS, response: { otpRef: 'ref-2' } }).subscribe();
    const confirmed = await requestTo(VOUCHERS + 'purchase/confirm');
    expect(confirmed.request.body).toEqual({
      merchant: 'm/1',
      productId: 'p1',
      otp: '1234',
      otpRef: 'ref-2',
      deviceInfo,
    });
    confirmed.flush({ status: SUCCESS });

    await harness.navigateByUrl(flow.confirmed({ status: SUCCESS, response: { voucherPin } }));
    const code = voucherPin ?? 'You will find the code under Previous purchases';
    expect(figures().slice(0, -1)).toEqual([code, '57.50', 'Ticket', '50.00', '7.50']);
    await harness.navigateByUrl('/store/store-product-confirm');
    expect(address()).toBe('/store/store');
  },
);

it.each([
  { products: [product('p1', 'Ticket', 60)], leadsTo: '/store/store-product-details', told: [] },
  {
    products: [],
    leadsTo: '/store/purchase-history',
    told: ['This product is no longer available'],
  },
])('buys again what is still sold: $leadsTo', async ({ products, leadsTo, told }) => {
  await open('purchase-history');
  const error = vi.spyOn(TestBed.inject(PayAlertService), 'error');
  const purchase = {
    productId: 'p1',
    merchantId: 'm/1',
    productNameAr: 'تذكرة',
    productNameEn: 'Ticket',
    imageURL: '',
    endUserPriceIncludingVAT: 57.5,
    issueDate: '2026-03-05T15:07:00',
    couponNumber: 'AB-12',
  };
  const purchasedEvouchers = [purchase, { ...purchase, couponNumber: '' }];
  const history = await requestTo('market/v1/9660000001/qp-vouchers/purchase');
  history.flush({ status: SUCCESS, response: { purchasedEvouchers } });
  const again = await found('.card .button');
  expect(page().querySelector('.card')!.textContent).toContain('5-3-2026 | 3:07 PM');
  expect(texts('.code')[1]).toContain('The code is on its way');
  expect(page().querySelectorAll('qo-copy-button')).toHaveLength(1);
  again.click();
  again.click();
  await answer('products?merchant=m%2F1&product=p1', { products });
  await eventually(() => expect(address()).toBe(leadsTo));
  expect(error.mock.calls.map(([text]) => text)).toEqual(told);
  expect(TestBed.inject(StoreService).selectedProduct()?.merchantCode).toBe(
    products.length ? 'm/1' : undefined,
  );
});
