import { HttpTestingController, TestRequest } from '@angular/common/http/testing';
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { ActivatedRoute, convertToParamMap, Params, provideRouter } from '@angular/router';
import { QoAlertModule } from '@quorvin-mobile/ui';
import { XhrHost } from '@quorvin-mobile/utility';
import {
  eventually,
  provideFrame,
  RecordingHost,
  startIn,
} from '../../../../../libs/utility/src/lib/testing/frame';
import { PayCardListService } from '../../../pay-cards/services/pay-card-list.service';
import { PayTrxsService } from '../../services/pay-trxs.service';
import { TransactionRecord } from '../../services/transaction-record';
import { TransactionListComponent } from './transaction-list.component';

const DOWN = { status: 503, statusText: 'Down' };
let params: Params;
let screen: ComponentFixture<TransactionListComponent>;

function open(fromCards = ''): void {
  params = { fromCards };
  screen = TestBed.createComponent(TransactionListComponent);
  screen.detectChanges();
}

/** The one request under way, which must carry the given part of the address. */
const asked = (part: string): TestRequest =>
  TestBed.inject(HttpTestingController).expectOne(({ url }) => url.includes(part));

function answer(
  request: TestRequest,
  transactions: TransactionRecord[],
  matchedRecords = 120,
): void {
  request.flush({
    status: { type: 'SUCCESS', code: 'I000000' },
    response: { transactions },
    paginationInfo: { matchedRecords: String(matchedRecords) },
  });
  screen.detectChanges();
}

function scrollDown(): void {
  const body = (screen.nativeElement as HTMLElement).querySelector('.screen-body')!;
  body.scrollTop += 100;
  body.dispatchEvent(new Event('scroll'));
  screen.detectChanges();
}

const amounts = (): string[] =>
  [...(screen.nativeElement as HTMLElement).querySelectorAll('.row-end b')].map(({ textContent }) =>
    textContent!.replace(/\D0*$/, '').slice(1),
  );

const record = (amount: number, day?: string, type = 'PAY_WALLET'): TransactionRecord => ({
  transactionRequestType: type,
  amount,
  transactionDateTime: day && `2024-03-${day}T10:00:00+03:00`,
});

beforeEach(() => {
  startIn('en');
  TestBed.configureTestingModule({
    imports: [QoAlertModule.forRoot({ closeOnEscape: true, animationDuration: 0 })],
    providers: [
      ...provideFrame(),
      provideRouter([]),
      {
        provide: ActivatedRoute,
        useFactory: () => ({ snapshot: { paramMap: convertToParamMap(params) } }),
      },
    ],
  });
});

afterEach(() => TestBed.inject(HttpTestingController).verify());

it('loads page after page, newest first, and records without a date last', () => {
  open();
  answer(asked('max-records=50&offset=1'), [record(1), record(2, '05')]);
  scrollDown();
  scrollDown();
  answer(asked('offset=51'), [record(3, '07'), record(4, '03')]);
  expect(amounts()).toEqual(['3', '2', '4', '1']);
  scrollDown();
  answer(asked('offset=101'), []);
  scrollDown();
});

it('puts a payment first that comes while the customer looks for it', async () => {
  vi.useFakeTimers();
  history.replaceState({ awaitsPayment: true }, '');
  open();
  const old = { ...record(1, '05'), transactionRefNumber: '1' };
  answer(asked('offset=1'), [old]);
  await vi.advanceTimersByTimeAsync(5000);
  asked('offset=1').flush(null, DOWN);
  expect((TestBed.inject(XhrHost) as RecordingHost).told).toEqual([]);
  await vi.advanceTimersByTimeAsync(5000);
  answer(asked('offset=1'), [{ ...record(2, '06'), transactionRefNumber: '2' }, old]);
  expect(amounts()).toEqual(['2', '1']);
  scrollDown();
  answer(asked('offset=52'), []);
  screen.destroy();
  await vi.advanceTimersByTimeAsync(5000);
  history.replaceState(null, '');
  vi.useRealTimers();
});

it('asks for a failed page again at the next scroll', () => {
  open();
  answer(asked('offset=1'), [record(1, '05')]);
  scrollDown();
  asked('offset=51').flush(null, DOWN);
  screen.detectChanges();
  expect(screen.nativeElement.textContent).toContain('The transactions could not be loaded');
  scrollDown();
  answer(asked('offset=51'), [record(2, '04')]);
  expect(amounts()).toEqual(['1', '2']);
});

it('shows nothing of the old filter after a change', () => {
  const trxType = { text: 'Gift', value: 'COUT_GIFT' };
  TestBed.inject(PayTrxsService).currentFilters.set({ trxType });
  open();
  answer(asked('trx-req-type=COUT_GIFT'), [record(1, '05')]);
  scrollDown();
  const old = asked('offset=51');
  (screen.nativeElement as HTMLElement).querySelector<HTMLElement>('.chip')!.click();
  screen.detectChanges();
  expect(old.cancelled).toBe(true);
  answer(asked('offset=1'), [record(2, '05')], 1);
  expect(amounts()).toEqual(['2']);
  expect(TestBed.inject(PayTrxsService).currentFilters()).toEqual({});
});

it.each([
  { count: 70, asksFirst: false },
  { count: undefined, asksFirst: true },
  { count: NaN, asksFirst: true },
])('chooses the card transactions among all, with the count $count', ({ count, asksFirst }) => {
  if (count !== undefined) TestBed.inject(PayCardListService).setMaxTransactionRecords(count);
  open('true');
  if (asksFirst) answer(asked('max-records=1&offset=1'), [record(9)], 70);
  answer(asked('max-records=70&offset=1'), [
    record(1, '01', 'PAY_VCARD_POS'),
    record(2, '02'),
    record(3, '03', 'PAY_VCARD_REFUND'),
  ]);
  expect(amounts()).toEqual(['1', '3']);
  scrollDown();
});

it('draws a long history of the cards in steps', async () => {
  TestBed.inject(PayCardListService).setMaxTransactionRecords(120);
  open('true');
  answer(
    asked('max-records=120'),
    Array.from({ length: 120 }, (_, index) => record(index + 1, '01', 'PAY_VCARD_POS')),
  );
  expect(amounts()).toHaveLength(20);
  for (const rows of [50, 100, 120, 120]) {
    await eventually(() => expect(amounts()).toHaveLength(rows));
    scrollDown();
  }
  expect(amounts()[119]).toBe('120');
});

it('does not pass off a refused count as a wallet without card transactions', () => {
  open('true');
  asked('max-records=1&').flush({ status: { type: 'ERROR', code: 'E430210' } });
  screen.detectChanges();
  expect(screen.nativeElement.textContent).toContain('The transactions could not be loaded');
});
