/** A biller of SADAD; government billers are of a type of their own. */
export type Biller = {
  billerId: string;
  billerDesc: string;
  /** The `desc` of its category. */
  billerTypeDesc?: string;
};

/** The first category stands for all of them. */
export type BillerCategory = { code: string; desc: string };

/** What a biller is paid for. Most members only travel on, into the payment. */
export type BillerService = {
  serviceId: string;
  serviceDesc: string;
  billIdTypes: string;
  applyTax: string;
  typeOfPayment: string;
  mainBillIdLabel?: string;
  mainBillIdHint?: string;
};

export const BILL_STATUSES = [
  'BillPaid',
  'BillPartialPd',
  'BillOverPd',
  'BillUnpaid',
  'BillDeactive',
] as const;
export type BillStatus = (typeof BILL_STATUSES)[number];

/** A bill that the wallet keeps. */
export type Bill = {
  billId: string;
  /** The customer's own name for it. */
  billDesc: string;
  billerId: string;
  billerName: string;
  billNumOrBillingAcct: string;
  billIdType: string;
  amount?: string | number;
  dueDateTime?: string;
  billCycle?: string;
  svcType: string;
  billStatusCode: BillStatus;
};

/** The bill that is renamed, deleted or activated, with the list that it stands in. */
export type BillForEdit = Bill & { inactivebill: boolean };

/** A bill to be added. */
export type BillDetails = {
  billIdType: string;
  billNickname: string;
  billNumOrBillingAcct: string;
  billerId: string;
  billerName: string;
  billServiceType: string;
};

/** One of several saved bills, as it is paid. */
export type PayableBill = {
  billNumOrBillingAcct: string;
  billIdType: string;
  /** The bank's own value, or the number that the customer has entered in its place. */
  amount?: string | number;
  billerId: string;
  dueDateTime?: string;
  billingCycle?: string;
  serviceDescription: string;
  /** Its place among the bills that are paid together: the result names it. */
  billIndex: string;
  walletNumber?: string;
  billerName: string;
};

/** What the bank tells about a payment. */
export type PaymentResult = { transactionId?: string; totalAmount?: string | number };

/** What has become of one of several bills: "I000000" when it was paid. */
export type BillPaymentResult = PaymentResult & { billIndex: string; statusCode: string };

/** A payment for a bill that the wallet doesn't keep. */
export type OneTimePayment = {
  billNumOrBillingAcct: string;
  billIdType: string;
  amount: string;
  billerId: string;
  billerName: string;
  serviceDescription: string;
  applyTax: string;
  payemntType: string;
  /** As the bank has named it, if it has. */
  dueAmount?: string;
};

/** What the bank knows about a bill before it is paid. "0.00" means that nothing is due. */
export type AmountInquiry = { dueAmount?: string; availableAmountList?: string[] };

/** What the confirmation is about, one of them at most: it is written whole. */
export type SdadOrder = { OneTP?: OneTimePayment; billDetails?: BillDetails };

/** Each of several bills with its outcome, if the bank has told it. */
export type BillsReceipt = {
  bills: (PayableBill & { result?: BillPaymentResult })[];
  time: string;
};

export type OneTimeReceipt = {
  payment: OneTimePayment;
  result: PaymentResult;
  /** Unset while the bank has not said that it has paid. */
  statusCode?: string;
  time: string;
};

/** A bill that has been added, or activated again. */
export type SavedBillReceipt = { bill: BillDetails; isActivated: boolean; time: string };
