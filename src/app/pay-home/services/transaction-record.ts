import { Amount, formatAmount, readAmount, sum } from '@quorvin-mobile/utility';

/** One past transaction, with the bank's member names. Any of them may be missing. */
export type TransactionRecord = {
  transactionRequestType?: string;
  /** A description of the bank's own; for a gift a text, "#" and the number of the gift category. */
  transactionRequestTypeDesc?: string;
  /** "DR" is money out of the wallet, "CR" money in. */
  transactionType?: string;
  walletTransactionStatus?: string;
  amount?: number | string;
  feesAmount?: number | string;
  vatAmount?: number | string;
  bankFeesAmount?: number | string;
  bankVatAmount?: number | string;
  transactionRefNumber?: string;
  transactionDateTime?: string;
  /** The customer's note; for a gift the message, "#" and the id of the envelope's template. */
  transactionDescription?: string;
  beneficiaryName?: string;
  nickname?: string;
  mobileNumber?: string;
  bankName?: string;
  iban?: string;
  terminalId?: string;
  remittanceRefNumber?: string;
  mtcn?: string;
  oneCardPriceBeforeVat?: number | string;
  oneCardVat?: number | string;
  oneCardPriceAfterVat?: number | string;
  showSplitBill?: boolean;
};

/** One page of transactions, newest first. */
export type TransactionPage = { transactions?: TransactionRecord[] };

/** The bank holds the money back, and has not moved it yet. */
export const isAuthorized = ({ walletTransactionStatus }: TransactionRecord): boolean =>
  walletTransactionStatus?.toLowerCase() === 'initiated';

/** The bank's description of these is the shop's name. */
export const CARD_PURCHASES = [
  'PAY_VCARD',
  'PAY_VCARD_POS',
  'PAY_VCARD_POS_MADA',
  'PAY_VCARD_POS_VISA',
  'PAY_VCARD_ECOM',
  'PAY_VCARD_ECOM_MADA',
  'PAY_VCARD_ECOM_VISA',
  'PAY_VCARD_SETTLE',
];

/** The other party, by the best name that there is. */
export const counterpartyOf = ({
  beneficiaryName,
  nickname,
  mobileNumber,
}: TransactionRecord): string => beneficiaryName || nickname || mobileNumber || '';

export const isReceivedGift = ({
  transactionRequestType,
  transactionType,
}: TransactionRecord): boolean =>
  transactionRequestType === 'COUT_GIFT' && transactionType === 'CR';

/** The class that colours the amount and turns the arrow. */
export const directionOf = ({ transactionType }: TransactionRecord): 'is-out' | 'is-in' =>
  transactionType === 'DR' ? 'is-out' : 'is-in';

/** The amount with its sign, and its class. The direction gives the sign, so one below zero is a mistake and not shown. */
export function signedAmountOf(
  record: TransactionRecord,
): { text: string; look: string } | undefined {
  const amount = readAmount(record.amount);
  if (!amount || amount.lt(0)) return undefined;
  if (amount.eq(0)) return { text: formatAmount(amount), look: '' };
  const look = directionOf(record);
  return { text: (look === 'is-out' ? '-' : '+') + formatAmount(amount), look };
}

/** The wallet's part and the bank's, if there is one, in one sum; nothing when a part is no amount. */
export function chargesOfRecord(record: TransactionRecord): { fees?: Amount; vat?: Amount } {
  const { feesAmount, vatAmount, bankFeesAmount, bankVatAmount } = record;
  const hasBankPart = !!bankFeesAmount && !!bankVatAmount;
  const total = (...parts: (Amount | undefined)[]): Amount | undefined =>
    parts.every((part) => readAmount(part)) ? sum(parts) : undefined;
  return {
    fees: hasBankPart ? total(feesAmount, bankFeesAmount) : total(feesAmount),
    vat: hasBankPart ? total(vatAmount, bankVatAmount) : total(vatAmount),
  };
}

/** Records without a date come last. */
export function newestFirst(records: TransactionRecord[]): TransactionRecord[] {
  const times = new Map(
    records.map((record) => [record, Date.parse(record.transactionDateTime ?? '') || 0]),
  );
  return [...records].sort((one, other) => times.get(other)! - times.get(one)!);
}
