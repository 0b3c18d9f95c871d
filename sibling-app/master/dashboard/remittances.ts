/** A saved beneficiary. The channel is "VOREL" for the own network and anything else for Western Union. */
export type RemittanceBeneficiary = {
  name: string;
  countryName?: string;
  countryCode: string;
  bank?: string;
  currency?: string;
  remitType?: string;
  /** A PNG picture as Base64 text. */
  image?: string;
  type?: string;
  referenceNumber: string;
};

export type RemittanceStatus = { code?: string; desc?: string };

/** A transfer that has been sent. */
export type RemittanceTransaction = {
  beneficiaryName: string;
  mtcn: string;
  referenceNumber: string;
  beneficiaryBankName?: string;
  beneficiaryCountryName?: string;
  beneficiaryCountry: string;
  /** The address of a picture. */
  image?: string;
  currency: string;
  amount: number | string;
  status?: RemittanceStatus;
  issueDate: string;
  channelType?: string;
  cancellable: boolean;
};

export type FeeQuery = { amount: number; convertedAmountCurrency: string; promoCode: string };

export type FeeQuote = FeeQuery & {
  convertedAmount: number;
  sarExchangeRate: number;
  vatAmount: number;
  /** The fees with their VAT. */
  feesVatIncluded: number;
  totalPaymentAmount: number;
};

export type TransactionMetaData = {
  transactionId: string;
  functionId: string;
  checkoutUrl: string;
};
