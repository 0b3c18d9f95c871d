import type { CodeDescItem } from '@quorvin-mobile/ui';
import type { Amount } from '@quorvin-mobile/utility';

export type PayOrRefund = 'payment' | 'refund';

/** One field of the form, as the bank describes it. */
export type MoiFieldDescriptor = {
  label: string;
  /** Its name: others hang on it by their `parentIndex`. */
  integrationTagName: string;
  /** "number", "text" or "listOfValue". A field of any other type has no control. */
  type: string;
  /** The number of its list. */
  lOVType?: string;
  /** Comes with the first choice above, for a list that hangs on one. */
  lovList?: CodeDescItem[];
  parentIndex?: string;
  requiredInPaymentOrRefund: PayOrRefund | 'both';
  required?: boolean;
  minWidth?: number;
  maxWidth?: number;
  /** Of the first field, whatever field that is: the customer's identity number. */
  value?: string;
};

/** A filled field, as the bank takes it. */
export type MoiFieldValue = {
  label: string;
  index: string;
  /** The code of a choice, or the typed text. */
  value?: string;
  /** The same as the customer reads it. */
  description?: string;
  isFormValid: 'false';
};

/** What is paid, and to whom. */
export type MoiBillerAndService = {
  billerName: string;
  billerId: string;
  serviceId: string;
  serviceDesc: string;
  applyTax: string;
  payOrRefund: PayOrRefund;
};

/** The bank's answer to a filled form. */
export type MoiEnquiryResponse = {
  totalFeeAmount?: Amount;
  groupPaymentId?: string;
  paymentId?: string;
};

/** What the confirmation shows and the bank gets. */
export type MoiOrder = {
  billerAndService: MoiBillerAndService;
  dynamicFields: MoiFieldValue[];
  enquireResponse: MoiEnquiryResponse;
};

/** The first reference is that of a payment, the second that of a refund. */
export type MoiPaymentResult = {
  payemntRefrenceInfo?: string;
  refundId?: string;
  totalAmount?: Amount;
};

/** The last payment or refund. */
export type MoiReceipt = Omit<MoiOrder, 'enquireResponse'> & {
  result: MoiPaymentResult;
  /** Nobody knows the end without it. */
  statusCode?: string;
  time: string;
};
