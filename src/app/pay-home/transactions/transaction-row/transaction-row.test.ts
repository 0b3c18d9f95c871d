import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { QoAlertModule } from '@quorvin-mobile/ui';
import { provideFrame, startIn } from '../../../../../libs/utility/src/lib/testing/frame';
import { PayTrxsService } from '../../services/pay-trxs.service';
import { TransactionRecord } from '../../services/transaction-record';
import { RowPlace } from './row-lines';
import { TransactionRowComponent } from './transaction-row.component';

const REEM = { beneficiaryName: 'Reem Alsayer', nickname: 'Reem', mobileNumber: '0550001234' };
const GIFT = { transactionRequestType: 'COUT_GIFT', transactionRequestTypeDesc: 'Gift#1' };

function draw(record: TransactionRecord, place: RowPlace): HTMLElement {
  const row = TestBed.createComponent(TransactionRowComponent);
  row.componentRef.setInput('record', record);
  row.componentRef.setInput('place', place);
  row.detectChanges();
  return row.nativeElement as HTMLElement;
}

const textOf = (element: HTMLElement): string =>
  [...element.querySelectorAll('.row > span')]
    .map(({ textContent }) => textContent)
    .join(' ')
    .replace(/\s+/g, ' ')
    .trim();

beforeEach(() => {
  startIn('en');
  const anyAddress = [{ path: '**', children: [] }];
  TestBed.configureTestingModule({
    imports: [QoAlertModule.forRoot({ closeOnEscape: true, animationDuration: 0 })],
    providers: [...provideFrame(), provideRouter(anyAddress)],
  });
});

it.each<{ record: TransactionRecord; dashboard: string; list: string }>([
  {
    record: {
      transactionRequestType: 'PAY_WALLET',
      transactionType: 'DR',
      amount: 1234.5,
      ...REEM,
    },
    dashboard: 'Wallet transfer Reem Alsayer -1,234.50 SAR',
    list: 'Wallet transfer Paid to Reem Alsayer -1,234.50 SAR',
  },
  {
    record: { transactionRequestType: 'COUT_SARIE', transactionType: 'CR', amount: '20', ...REEM },
    dashboard: 'Transfer to local bank +20.00 SAR',
    list: 'Transfer to local bank Paid by Reem Alsayer +20.00 SAR',
  },
  {
    record: { transactionRequestType: 'COUT_QUORVIN', transactionType: 'DR', amount: 20, ...REEM },
    dashboard: 'Transfer to Quorvin account -20.00 SAR',
    list: 'Transfer to Quorvin account Paid to Reem Alsayer -20.00 SAR',
  },
  {
    record: { transactionRequestType: 'COUT_IPS', transactionType: 'DR', amount: 2500, ...REEM },
    dashboard: 'Instant transfer (SARIE) Reem Alsayer -2,500.00 SAR',
    list: 'Instant transfer (SARIE) Paid to Reem Alsayer -2,500.00 SAR',
  },
  {
    record: {
      transactionRequestType: 'PAY_BILL',
      transactionRequestTypeDesc: 'Electricity - 10024517',
      transactionType: 'DR',
      amount: 412.35,
    },
    dashboard: 'SADAD bill payment Electricity - 10024517 -412.35 SAR',
    list: 'SADAD bill payment Electricity - 10024517 -412.35 SAR',
  },
  {
    record: { ...GIFT, transactionType: 'DR', amount: 0, mobileNumber: '0550001234' },
    dashboard: 'Gift Birthday gift to 0550001234 0.00 SAR',
    list: 'Gift Birthday gift to 0550001234 0.00 SAR',
  },
  {
    record: { ...GIFT, transactionType: 'CR', amount: 75.5, ...REEM },
    dashboard: 'Gift Birthday gift from Reem Alsayer +75.50 SAR',
    list: 'Gift Birthday gift from Reem Alsayer +75.50 SAR',
  },
  {
    record: {
      transactionRequestType: 'PAY_VCARD_POS',
      transactionRequestTypeDesc: 'Najd Bakeries',
      transactionType: 'DR',
      amount: 38,
    },
    dashboard: 'POS purchase Najd Bakeries -38.00 SAR',
    list: 'POS purchase Najd Bakeries -38.00 SAR',
  },
  {
    record: { transactionRequestType: 'COUT_MOBILE', transactionType: 'DR', amount: 60, ...REEM },
    dashboard: 'Transfer by mobile number Paid to Reem Alsayer -60.00 SAR',
    list: 'Transfer by mobile number Paid to Reem Alsayer -60.00 SAR',
  },
  {
    record: {
      transactionRequestType: 'COUT_MOBILE',
      transactionType: 'DR',
      walletTransactionStatus: 'Initiated',
      amount: -5,
      nickname: 'Reem',
    },
    dashboard: 'Pending Transfer by mobile number Reem',
    list: 'Pending Transfer by mobile number Reem',
  },
  {
    record: {
      transactionRequestType: 'CIN_BEVOLA',
      transactionRequestTypeDesc: '3000 points',
      amount: 30,
    },
    dashboard: '3000 points +30.00 SAR',
    list: '3000 points +30.00 SAR',
  },
])('tells "$list"', ({ record, dashboard, list }) => {
  expect([textOf(draw(record, 'dashboard')), textOf(draw(record, 'list'))]).toEqual([
    dashboard,
    list,
  ]);
});

it('shows a date only when there is one', () => {
  const [dated, undated] = ['2024-03-05T10:24:00', undefined].map((transactionDateTime) =>
    textOf(draw({ transactionDateTime }, 'list')),
  );
  expect(dated).toContain('5-3-2024 | 10:24');
  expect(undated).toBe('');
});

it.each([
  { record: { ...GIFT, transactionType: 'CR' }, screen: '/home/received-gift' },
  { record: { ...GIFT, transactionType: 'DR' }, screen: '/home/trx-details' },
  { record: { transactionType: 'CR' }, screen: '/home/trx-details' },
])('opens $screen', async ({ record, screen }) => {
  draw(record, 'list').querySelector('button')!.click();
  await new Promise((later) => setTimeout(later));
  expect(TestBed.inject(Router).url).toBe(screen);
  expect(TestBed.inject(PayTrxsService).transactionDetails()).toBe(record);
});
