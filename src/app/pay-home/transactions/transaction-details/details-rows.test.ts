import { valuesOf } from '../../../pay-shared/components/rows/detail-row';
import { TransactionRecord } from '../../services/transaction-record';
import { detailsOf } from './details-rows';

/** Label and value of every row, without the groups of the label keys. */
function told(record: TransactionRecord): string[] {
  const { rows } = detailsOf(record, 'Layan Alotaibi', () => '5-3-2024 | 10:24');
  return rows
    .map((row) => ({ label: row.label.split('.').at(-1), value: valuesOf(row).join() }))
    .filter(({ value }) => value)
    .map(({ label, value }) => `${label}: ${value}`);
}

const END = ['ref-number: 4071', 'date-time: 5-3-2024 | 10:24'];
const common = {
  amount: '250',
  feesAmount: '1',
  vatAmount: '0.15',
  transactionRefNumber: '4071',
  transactionDateTime: '2024-03-05T10:24:00',
};

it.each<{ name: string; record: TransactionRecord; rows: string[] }>([
  {
    name: 'a transfer to a wallet',
    record: {
      transactionRequestType: 'PAY_WALLET',
      transactionType: 'DR',
      nickname: 'Reem',
      transactionDescription: 'Trip #1',
    },
    rows: [
      'amount: 250.00',
      'Sender_name: Layan Alotaibi',
      'TRX_PAY_TO: Reem',
      'notes: Trip #1',
      'fees: 1.00',
      'VAT: 0.15',
      ...END,
    ],
  },
  {
    name: 'money from a wallet without a name',
    record: {
      transactionRequestType: 'COUT_MOBILE',
      transactionType: 'CR',
      mobileNumber: '0550001234',
    },
    rows: ['amount: 250.00', 'TRX_PAY_FROM: 0550001234', 'fees: 1.00', 'VAT: 0.15', ...END],
  },
  {
    name: 'a transfer to a bank, with the bank’s part of the fees',
    record: {
      transactionRequestType: 'COUT_SARIE',
      transactionType: 'DR',
      beneficiaryName: 'Reem Alsayer',
      bankName: 'Najd Bank',
      iban: 'SA44',
      bankFeesAmount: 2,
      bankVatAmount: '0.3',
    },
    rows: [
      'amount: 250.00',
      'Sender_name: Layan Alotaibi',
      'TRX_BENEF_NAME: Reem Alsayer',
      'Bank_name: Najd Bank',
      'label: SA44',
      'fees: 3.00',
      'VAT: 0.45',
      ...END,
    ],
  },
  {
    name: 'a transfer abroad',
    record: {
      transactionRequestType: 'COUT_WU',
      transactionType: 'DR',
      remittanceRefNumber: 'WU-5',
      mtcn: '72',
      bankFeesAmount: 2,
    },
    rows: [
      'amount: 250.00',
      'Sender_name: Layan Alotaibi',
      'Reference-Number: WU-5',
      'fees: 1.00',
      'VAT: 0.15',
      'mtcn: 72',
      ...END,
    ],
  },
  {
    name: 'a direct transfer',
    record: { transactionRequestType: 'COUT_EXPRESS', remittanceRefNumber: 'QD-9', feesAmount: '' },
    rows: ['amount: 250.00', 'Reference-Number: QD-9', 'VAT: 0.15', 'date-time: 5-3-2024 | 10:24'],
  },
  {
    name: 'a voucher',
    record: {
      transactionRequestType: 'PAY_ONECARD',
      oneCardPriceBeforeVat: 43.48,
      oneCardVat: 6.52,
      oneCardPriceAfterVat: 50,
    },
    rows: ['Total: 50.00', 'Item_Price: 43.48', 'Vat: 6.52', ...END],
  },
  {
    name: 'a top-up by mada',
    record: { transactionRequestType: 'CIN_CARD_MADA', transactionType: 'CR' },
    rows: ['amount: 250.00', ...END],
  },
  {
    name: 'cash from a machine',
    record: { transactionRequestType: 'COUT_ATM', terminalId: 'RUH-4' },
    rows: ['amount: 250.00', 'trx-atm-id: RUH-4', 'fees: 1.00', 'VAT: 0.15', ...END],
  },
])('tells about $name', ({ record, rows }) => {
  expect(told({ ...common, ...record })).toEqual(rows);
});

it.each(['COUT_QUORVIN', 'COUT_SARIE', 'COUT_IPS', 'COUT_WU', 'COUT_EXPRESS'])(
  'names who was paid by %s',
  (transactionRequestType) => {
    const paid = { transactionRequestType, transactionType: 'DR', beneficiaryName: 'Reem Alsayer' };
    expect(told(paid)).toContain('TRX_BENEF_NAME: Reem Alsayer');
  },
);

it.each([
  { description: 'Happy birthday#201', notes: 'Happy birthday' },
  { description: 'Gate #5, 8 pm#201', notes: 'Gate #5, 8 pm' },
  { description: 'We are #one', notes: 'We are #one' },
])('shows the message of a gift, and leaves the record as it is', ({ description, notes }) => {
  const gift = { transactionRequestType: 'COUT_GIFT', transactionDescription: description };
  expect(told(gift)).toContain(`notes: ${notes}`);
  expect(gift.transactionDescription).toBe(description);
});

it('has no row for a date that is missing', () => {
  expect(told({}).join()).not.toContain('date-time');
});

it.each([
  { vatAmount: '0.15', has: true },
  { vatAmount: 0, has: false },
  { vatAmount: 0, bankFeesAmount: 2, bankVatAmount: 0.3, has: true },
  { vatAmount: 0, bankVatAmount: 0.3, has: false },
  { vatAmount: '', has: false },
])('has an invoice: $has', ({ has, ...record }) => {
  expect(detailsOf(record, '', String).hasVat).toBe(has);
});
