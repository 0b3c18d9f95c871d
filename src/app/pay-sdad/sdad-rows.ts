import { DetailRow, outcomeRow, Status, timeRow } from '../pay-shared/components/rows/detail-row';
import { BillDetails, BillForEdit, PaymentResult } from './service/sdad-records';

/** Whose bill it is: the same three lines on every screen. */
export const billRows = (
  billerName: string,
  serviceType: string,
  account: string,
  accountLabel = 'Sdad.accNo',
): DetailRow[] => [
  { label: 'Sdad.billernamecode', value: billerName, look: 'long' },
  { label: 'Sdad.Confirmation.ServiceType', value: serviceType },
  { label: accountLabel, value: account, look: 'number' },
];

/** A bill to be added, or one that has been. */
export const detailsRows = (bill: BillDetails): DetailRow[] => [
  ...billRows(bill.billerName, bill.billServiceType, bill.billNumOrBillingAcct),
  { label: 'Sdad.Confirmation.billNickName', value: bill.billNickname },
];

/** A bill that the wallet keeps. */
export const savedBillRows = (bill: BillForEdit): DetailRow[] =>
  detailsRows({ ...bill, billNickname: bill.billDesc, billServiceType: bill.svcType });

/** What the bank tells about a payment, as far as it does. */
export const paidRows = ({ totalAmount, transactionId }: PaymentResult): DetailRow[] => [
  { label: 'Sdad.Paid_Amount_OneTime', value: totalAmount, look: 'amount', isMain: true },
  { label: 'Home.latest-trx.ref-number', value: transactionId, look: 'number', isMain: true },
];

/** One paid bill in a shared text. */
export const sharedBill = (
  service: string,
  amount: DetailRow['value'],
  transactionId: string | undefined,
  time: string,
  status: Status,
): (string | DetailRow)[] => [
  'TRX_TYPE_PAY_BILL',
  { label: 'Home.latest-trx.trx-type', value: service },
  { label: 'Home.latest-trx.amount', value: amount, look: 'amount' },
  { label: 'Home.latest-trx.ref-number', value: transactionId },
  timeRow(time),
  outcomeRow(status),
];
