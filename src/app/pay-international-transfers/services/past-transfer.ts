import type { Amount } from '@quorvin-mobile/utility';

/** Which transfers through Western Union a list shows: all, or those with a request for a refund or new data. */
export type WuOperation = 'all' | 'refund' | 'update';

/** Days as YYYY-MM-DD. */
export type WuFilters = { fromDate?: string; toDate?: string; mtcn?: string };

export type WuTransaction = {
  /** The MTCN. */
  moneyTransferControlNumber: string;
  fundTransferReferenceNumber?: string;
  westernUnionReferenceNumber?: string;
  beneficiaryName?: string;
  statusDesc?: string;
  totalAmount?: Amount;
  date?: string;
};

export type RefundRequest = Pick<
  WuTransaction,
  'moneyTransferControlNumber' | 'statusDesc' | 'westernUnionReferenceNumber'
>;

/** What the customer wants to change about the receiver. */
export type Amendment = {
  firstName: string;
  secondName: string;
  thirdName: string;
  lastName: string;
  phoneNumber: string;
};

export type UpdateRequest = Pick<WuTransaction, 'moneyTransferControlNumber' | 'statusDesc'> &
  Omit<Amendment, 'phoneNumber'> & { mobileNumber?: string };

export type WuTransactionDetails = {
  transactionStatusDesc?: string;
  sentAmount?: Amount;
  sentAmountCurrencyDesc?: string;
  targetAmount?: Amount;
  targetAmountCurrencyDesc?: string;
  date?: string;
  receiverFirstName?: string;
  receiverLastName?: string;
  receiverCountryDesc?: string;
  receiverPhoneNumber?: string;
  refundEnabled?: boolean;
  updateEnabled?: boolean;
};

/** The transfer on the screen, with its numbers. */
export type OpenedTransaction = WuTransactionDetails & { mtcn: string; refNumber?: string };

export const receiverOf = (details: WuTransactionDetails): string =>
  [details.receiverFirstName, details.receiverLastName].join(' ');

/** A row of a list, with the request that the list is about. */
export type PastWuTransfer = {
  transfer: WuTransaction;
  request?: Partial<RefundRequest & UpdateRequest>;
};

/** A request for a refund or for new data, on its own screen. */
export type OpenedRequest = Required<PastWuTransfer> & { operation: Exclude<WuOperation, 'all'> };
