import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { RouterTestingHarness } from '@angular/router/testing';
import { CustomerSession, RouteService } from '@quorvin-mobile/utility';
import { BACKEND_URL, eventually } from '../../../../libs/utility/src/lib/testing/frame';
import { TransactionRecord } from '../../pay-home/services/transaction-record';
import { PayInternationalTransfersService } from '../../pay-international-transfers/services/pay-international-transfers.service';
import { address, page, startFeature, SUCCESS, texts } from '../../pay-shared/testing/feature';
import type { ActiveFilters } from '../../pay-shared/components/filter-btn/filter-btn.component';
import PayLocalTransferModule from '../pay-local-transfer.module';
import { LocalTransferService } from '../services/local-transfer.service';

const ERROR = { type: 'ERROR', code: 'E000001' };
const HISTORY = `${BACKEND_URL}core-management/v1/9660000001/transaction?max-records=300`;
const BENEFICIARIES = `${BACKEND_URL}transfer-management/v1/quorvin-pay/beneficiaries/local`;
const PERIOD = {
  'from-date': { value: '01-02-2026', translate: 'from' },
  'to-date': { value: '28-02-2026', translate: 'to' },
};
const IPS = { value: 'COUT_IPS', translate: 'Instant transfer (SARIE)' };

let service: LocalTransferService;
let harness: RouterTestingHarness;

beforeEach(async () => {
  harness = await startFeature('local-transfer', PayLocalTransferModule);
  service = TestBed.inject(LocalTransferService);
});

/** Opens the tab of a customer who has saved somebody. */
async function openHistory(): Promise<void> {
  await harness.navigateByUrl('/local-transfer/local-transactions');
  const bank = TestBed.inject(HttpTestingController);
  bank.expectOne(`${BENEFICIARIES}/metadata`).flush({ status: SUCCESS });
  const beneficiaries = [{ beneficiaryCode: '1', nickname: 'Reem', beneficiaryStatus: 'active' }];
  bank.expectOne(BENEFICIARIES).flush({ status: SUCCESS, response: { beneficiaries } });
  TestBed.tick();
}

/** Answers the open requests of the history, and hands back what they have asked for. */
async function answer(
  answers: Record<string, TransactionRecord[] | typeof ERROR> = {},
): Promise<string[]> {
  const open = TestBed.inject(HttpTestingController).match(({ url }) => url.startsWith(HISTORY));
  for (const sent of open) {
    const type = /COUT_\w+/.exec(sent.request.url)![0];
    const told = answers[type] ?? [];
    sent.flush(
      Array.isArray(told)
        ? { status: SUCCESS, response: { transactions: told } }
        : { status: told },
    );
  }
  await harness.fixture.whenStable();
  return open.map(({ request }) => request.url.replace(HISTORY, ''));
}

it.each<{ filters: ActiveFilters; asked: string[] }>([
  {
    filters: {},
    asked: ['&trx-req-type=COUT_QUORVIN', '&trx-req-type=COUT_IPS', '&trx-req-type=COUT_SARIE'],
  },
  { filters: { state: IPS }, asked: ['&trx-req-type=COUT_IPS'] },
  {
    filters: PERIOD,
    asked: ['COUT_QUORVIN', 'COUT_IPS', 'COUT_SARIE'].map(
      (type) => `&from-date=01-02-2026&to-date=28-02-2026&trx-req-type=${type}`,
    ),
  },
])('asks for $asked.length of the types', async ({ filters, asked }) => {
  service.currentFilters.set(filters);
  await openHistory();
  expect(await answer()).toEqual(asked);
  expect(texts('.notice')).toEqual(['There are no transfers at the moment']);
});

const transfer = (type: string, day: string): TransactionRecord => ({
  transactionRequestType: type,
  transactionType: 'DR',
  amount: '1500.5',
  beneficiaryName: `${type} ${day}`,
  transactionDateTime: day && `2026-02-${day}T10:00:00+03:00`,
});

it('asks for nothing more when the session ends', async () => {
  service.currentFilters.set({ state: IPS });
  await openHistory();
  await answer();
  TestBed.inject(CustomerSession).end();
  await harness.fixture.whenStable();
  expect(await answer()).toEqual([]);
});

it('lists all types newest first', async () => {
  await openHistory();
  await answer({
    COUT_SARIE: [transfer('COUT_SARIE', '05'), transfer('COUT_SARIE', '')],
    COUT_IPS: [transfer('COUT_IPS', '07'), transfer('COUT_IPS', '05')],
    COUT_QUORVIN: [transfer('COUT_QUORVIN', '05')],
  });
  expect(texts('pay-past-transfer .row-text > bdi')).toEqual([
    'COUT_IPS 07',
    'COUT_QUORVIN 05',
    'COUT_IPS 05',
    'COUT_SARIE 05',
    'COUT_SARIE',
  ]);
  expect(texts('pay-past-transfer .line > *').slice(0, 4)).toEqual([
    'Outgoing transfer to',
    '-1,500.50 SAR',
    'Instant transfer (SARIE)',
    expect.stringMatching(/^7-2-2026/),
  ]);
});

it('tells neither sign nor name where the direction is unknown', async () => {
  await openHistory();
  await answer({ COUT_IPS: [{ ...transfer('COUT_IPS', ''), transactionType: undefined }] });
  expect(texts('pay-past-transfer')).toEqual(['1,500.50 SAR Instant transfer (SARIE)']);
});

it('says that a part is missing, and loads it', async () => {
  await openHistory();
  await answer({ COUT_IPS: [transfer('COUT_IPS', '07')], COUT_SARIE: ERROR });
  expect(texts('pay-past-transfer')).toHaveLength(1);
  expect(texts('.notice p')).toEqual(['The transactions could not be loaded']);

  page().querySelector<HTMLElement>('.notice button')!.click();
  TestBed.tick();
  expect(texts('pay-past-transfer')).toHaveLength(1);
  await answer({ COUT_IPS: [transfer('COUT_IPS', '07')] });
  expect(texts('.notice')).toEqual([]);
});

it('drops the old rows with a removed filter', async () => {
  service.currentFilters.set({ state: IPS, ...PERIOD });
  await openHistory();
  await answer({ COUT_IPS: [transfer('COUT_IPS', '07')] });
  page().querySelector<HTMLElement>('.chip')!.click();
  TestBed.tick();
  expect(texts('pay-past-transfer')).toEqual([]);
  expect(await answer()).toHaveLength(3);
  expect(service.currentFilters()).toEqual(PERIOD);
});

it.each([
  { name: 'goes with a step back', returnsTo: undefined, filters: {} },
  { name: "stays after the header's arrow", returnsTo: '/home/home', filters: { state: IPS } },
])('a filter $name', async ({ returnsTo, filters }) => {
  service.currentFilters.set({ state: IPS });
  await openHistory();
  await answer();
  TestBed.inject(RouteService).returnsTo = returnsTo;
  window.dispatchEvent(new PopStateEvent('popstate'));
  expect(service.currentFilters()).toEqual({ state: IPS });
  await harness.navigateByUrl('/home/home');
  expect(service.currentFilters()).toEqual(filters);
});

it.each<{ record: TransactionRecord; rows: string[]; tab: number }>([
  {
    record: {
      ...transfer('COUT_SARIE', '05'),
      transactionRequestTypeDesc: 'Rent',
      feesAmount: '5',
      vatAmount: 0.75,
      bankFeesAmount: 2,
      bankVatAmount: '0.30',
      transactionRefNumber: '4071',
    },
    rows: [
      'Transaction type Transfer to local bank',
      'Amount 1,500.50 SAR',
      'Description Rent',
      'Fees 7.00 SAR',
      'VAT 1.05 SAR',
      'Reference number 4071',
      expect.stringMatching(/^Date and time 5-2-2026/) as string,
    ],
    tab: 1,
  },
  {
    record: {
      transactionRequestType: 'COUT_EXPRESS',
      transactionRequestTypeDesc: 'Direct',
      amount: 850,
      feesAmount: 'free',
      vatAmount: '0',
    },
    rows: ['Transaction type QuorvinPay Direct transfer', 'Amount 850.00 SAR', 'VAT 0.00 SAR'],
    tab: 2,
  },
])('tells about a $record.transactionRequestType', async ({ record, rows, tab }) => {
  service.localTrxObj.set(record);
  await harness.navigateByUrl('/local-transfer/local-transaction-details');
  expect(texts('dl > div')).toEqual(rows);
  expect(TestBed.inject(PayInternationalTransfersService).activeTab()).toBe(tab);
});

it.each([
  { chosen: 1, from: '2026-02-01', to: '2026-02-28', filters: { state: IPS, ...PERIOD } },
  { chosen: 1, from: '2026-02-01', to: '', filters: { state: IPS } },
  { chosen: -1, from: '2026-02-01', to: '', filters: undefined },
  { chosen: -1, from: '', to: '', filters: undefined },
])('filters by type $chosen from "$from" to "$to"', async ({ chosen, from, to, filters }) => {
  await harness.navigateByUrl('/local-transfer/local-transaction-filter');
  page().querySelectorAll<HTMLElement>('pay-chips input')[chosen]?.click();
  TestBed.tick();
  for (const [selector, day] of Object.entries({ datepicker: from, 'datepicker:last-child': to }))
    if (day)
      harness.fixture.debugElement
        .query(By.css(selector))
        .triggerEventHandler('inputModelChange', day);
  TestBed.tick();
  const apply = page().querySelector<HTMLButtonElement>('.foot button')!;
  expect(apply.disabled).toBe(!filters);
  if (!filters) return;
  apply.click();
  expect(service.currentFilters()).toEqual(filters);
  await eventually(() => expect(address()).toBe('/local-transfer'));
  expect(texts('pay-tabs [aria-pressed=true]')).toEqual(['Transfer history']);
});
