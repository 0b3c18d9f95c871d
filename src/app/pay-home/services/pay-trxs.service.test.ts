import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { LocaleService, patch } from '@quorvin-mobile/utility';
import { BACKEND_URL, provideFrame, startIn } from '../../../../libs/utility/src/lib/testing/frame';
import type { ActiveFilters } from '../../pay-shared/components/filter-btn/filter-btn.component';
import { matchedRecordsOf } from '../../pay-shared/components/paged-list/paged-list';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { PayTrxsService } from './pay-trxs.service';

let trxs: PayTrxsService;

beforeEach(() => {
  startIn('en');
  TestBed.configureTestingModule({ providers: [...provideFrame(), provideRouter([])] });
  trxs = TestBed.inject(PayTrxsService);
  patch(TestBed.inject(PaySharedDataService).walletInfo, { walletNumber: '9660000001' });
});

const trxType = { text: 'Wallet transfer', value: 'PAY_WALLET' };
const period = {
  'to-date': { translate: 'to', value: '31-03-2024' },
  'from-date': { translate: 'from', value: '01-03-2024' },
};

it.each<{ filters?: ActiveFilters; tail: string }>([
  { tail: '' },
  { filters: { 'mobile-number': { value: '0550001234' } }, tail: '' },
  { filters: { trxType }, tail: '&trx-req-type=PAY_WALLET' },
  {
    filters: { trxType, ...period },
    tail: '&from-date=01-03-2024&to-date=31-03-2024&trx-req-type=PAY_WALLET',
  },
])('asks for a page with "$tail"', ({ filters, tail }) => {
  trxs.getAllTrx({ records: 50, offset: 51, filters }).subscribe();
  TestBed.inject(HttpTestingController).expectOne(
    `${BACKEND_URL}core-management/v1/9660000001/transaction?max-records=50&offset=51${tail}`,
  );
});

it.each([
  ['Gift#3', 'Wedding'],
  ['Gift#3#5', 'Wedding'],
  ['Gift#9', ''],
  ['Gift#', ''],
  ['Gift', ''],
  [undefined, ''],
])('names the category of %s', (transactionRequestTypeDesc, name) => {
  expect(trxs.giftCategoryOf({ transactionRequestTypeDesc })).toBe(name);
});

it('names the gift categories in the language of the moment', () => {
  TestBed.inject(LocaleService).changeLanguage('ar');
  expect(trxs.getGiftCategories()[3]).toEqual({ id: 4, name: 'تخرج' });
});

it.each([
  ['120', 120],
  [120, 120],
  ['many', 0],
  [undefined, 0],
])('reads the count %s', (matchedRecords, count) => {
  const reply = { status: { type: 'SUCCESS' }, paginationInfo: { matchedRecords } };
  expect(matchedRecordsOf(reply)).toBe(count);
});
