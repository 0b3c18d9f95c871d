/*
 * Turns a fixed table of Western Union transfers into history rows, which `pastMovements` merges
 * with its own. Ages are counted back from the moment of the call, so the rows stay recent however
 * late the bank starts. The received amount is computed from the rate in `CURRENCIES`: 640 to INR
 * gives 640 × 26.5 = "16960.00". Each row takes two new references, one for the wallet and one
 * after "WU-".
 */
import Big from 'big.js';
import { CURRENCIES } from './abroad.ts';
import { bankTime, newReference, type Movement } from './ledger.ts';

/**
 * In milliseconds, to be subtracted from `Date.now()`.
 */
const DAY = 86_400_000;

/**
 * Name, country and currency repeat an entry of `peopleAbroad`; nothing links the two, so change
 * them together. The currency must be a key of `CURRENCIES`, or the lookup of the rate throws.
 */
const AMINA = { beneficiaryName: 'Amina Rahman', receiverCountry: 'IN', receivedCurrency: 'INR' };
const THABO = { beneficiaryName: 'Thabo Nkosi', receiverCountry: 'ZA', receivedCurrency: 'ZAR' };
const SALEH = {
  beneficiaryName: 'Saleh Alhamdani',
  receiverCountry: 'YE',
  receivedCurrency: 'SAR',
};
/**
 * The phone number travels into the row unchanged with the other members that are not computed.
 */
const GRACE = {
  beneficiaryName: 'Grace Santos',
  receiverCountry: 'PH',
  receivedCurrency: 'PHP',
  receiverPhoneNumber: '00639171234567',
};

/** The states are those of `wu-history.ts`; what has none waits for its receiver. */
const TRANSFERS = [
  { daysAgo: 6, mtcn: '7204518830', amount: 640, ...AMINA },
  { daysAgo: 9, mtcn: '3381760254', amount: 1250.5, ...GRACE },
  { daysAgo: 11, mtcn: '5526093417', amount: 300, ...THABO, wuState: 'underWay' },
  { daysAgo: 14, mtcn: '9047215386', amount: 75, ...SALEH, wuState: 'onHold' },
  { daysAgo: 17, mtcn: '1698340572', amount: 1200, ...AMINA, wuState: 'paidOut' },
  { daysAgo: 20, mtcn: '4410987263', amount: 900, ...GRACE, wuState: 'paidOut' },
  { daysAgo: 24, mtcn: '8835526149', amount: 450, ...AMINA },
  { daysAgo: 28, mtcn: '2273904618', amount: 2000, ...SALEH, wuState: 'paidOut' },
  { daysAgo: 47, mtcn: '6659180432', amount: 1200, ...AMINA, wuState: 'paidOut' },
  { daysAgo: 78, mtcn: '7901443825', amount: 380.25, ...THABO, wuState: 'paidOut' },
  { daysAgo: 109, mtcn: '5187360294', amount: 1100, ...AMINA, wuState: 'paidOut' },
];

/** What somebody has sent home through Western Union in the last months. */
export const pastWuTransfers = (): Movement[] =>
  TRANSFERS.map(({ daysAgo, amount, receivedCurrency, ...transfer }) => ({
    ...transfer,
    transactionRequestType: 'COUT_WU',
    transactionType: 'DR',
    walletTransactionStatus: 'completed',
    amount,
    receivedAmount: new Big(amount).times(CURRENCIES[receivedCurrency].rate).toFixed(2),
    receivedCurrency,
    feesAmount: 15,
    vatAmount: 2.25,
    transactionRefNumber: newReference(),
    remittanceRefNumber: `WU-${newReference()}`,
    transactionDateTime: bankTime(Date.now() - daysAgo * DAY),
  }));
