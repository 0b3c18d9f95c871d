import type { CodeDescItem } from '@quorvin-mobile/ui';
import { Amount, sum } from '@quorvin-mobile/utility';
import { Charges, chargesOf } from '../../pay-shared/components/rows/charges';
import type { DeviceRecord } from '../../pay-shared/services/pay-shared-data.service';
import { writeRate } from './exchange';
import { bankNameOf, ForeignBeneficiary } from './foreign-beneficiary';

/** The bank's charges, and what arrives. */
export type TransferQuote = Charges & {
  promoDiscount?: Amount;
  /** Western Union: foreign money for a riyal. Direct network: riyals for a unit of foreign money. */
  exchangeRate?: Amount;
  /** The beneficiary's currency. */
  principleCurrency?: string;
  /** The amount that was asked about, in the other currency. */
  principleAmount?: Amount;
};

/** The question to Western Union. */
export type WuQuoteRequest = { amount: number; promoCode: string | null; amountCurrency: string };

/** A transfer as the customer sees it, on the confirmation and on the receipt. */
export type TransferSummary = Charges &
  Pick<TransferQuote, 'promoDiscount'> & {
    nickname: string;
    fullName?: string;
    country: string;
    currencyDesc: string;
    remittanceType?: string;
    bank?: string;
    /** The code of the beneficiary's currency. */
    currency: string;
    amountInSAR: Amount;
    /** In the beneficiary's currency. */
    convertedAmount: Amount;
    /** "1 SAR = 74.30 PKR", for foreign money. */
    rate?: string;
    promoCode?: string;
    question?: string;
    answer?: string;
    transactionDate?: string;
    /** The entries of the form, which is filled from them when the customer comes back. */
    formAmount: number;
    formCurrency: CodeDescItem;
    formPurpose: CodeDescItem;
    formReason?: CodeDescItem;
  };

/** A transfer as Western Union takes it. */
export type WuTransferBody = Charges & {
  transferPurposeCode: string;
  wuTransactionReason: string;
  promoDiscount?: Amount;
  amountCurrency: CodeDescItem;
  promoCode: string | null;
  /** As typed, in the currency above. */
  amount: number;
  /** In spite of its name: the amount once more, if it was typed in the beneficiary's currency. */
  amountInSAR?: number;
  wuQuestion?: string;
  wuAnswer?: string;
  deviceInfo: DeviceRecord;
};

/** What comes with the code. */
export type WuCode = {
  otp: string;
  otpRef?: string;
  wuSessionId?: string;
  authentication?: string;
};

/** A transfer as the direct network takes it. */
export type DirectTransferBody = {
  /** In riyals, beside the beneficiary's currency. */
  amount: number | string;
  amountCurrency: string;
  bankFeesAmount?: Amount;
  bankVatAmount?: Amount;
  beneficiaryCode: string;
  feesAmount?: Amount;
  transferPurpose: string;
  vatAmount?: Amount;
};

/** The transfer under way: what the customer sees is what is sent, and to whom. */
export type TransferOrder = { beneficiaryCode: string; summary: TransferSummary } & (
  | { network: 'western-union'; body: WuTransferBody }
  | { network: 'orvex-direct'; body: DirectTransferBody }
);

export type WuResult = { mtcn?: string; referenceNumber?: string };
export type DirectResult = { referenceNumber?: string; remittanceReferenceNumber?: string };

/** The last transfer. */
export type AbroadReceipt = Pick<TransferOrder, 'network' | 'summary'> &
  WuResult &
  DirectResult & { time: string };

/** What the customer has entered. */
export type TransferEntries = {
  amount: number;
  currency: CodeDescItem;
  purpose: CodeDescItem;
  /** The rest is for Western Union. */
  reason?: CodeDescItem;
  promoCode?: string;
  /** Asked of the receiver before the money is paid out, in some countries. */
  question?: string;
  answer?: string;
};

/** What both networks tell alike. */
export function summaryOf(
  benef: ForeignBeneficiary,
  { amount, currency, purpose, reason, promoCode, question, answer }: TransferEntries,
  { bankFeeAmount, bankVatAmount, feeAmount, vatAmount }: TransferQuote,
  rate: Parameters<typeof writeRate>[0] | undefined,
): Omit<TransferSummary, 'amountInSAR' | 'convertedAmount'> {
  return {
    nickname: benef.nickname,
    fullName: benef.fullName,
    country: benef.countryDesc,
    currencyDesc: benef.currencyDesc,
    remittanceType: benef.remittanceTypeDesc,
    bank: bankNameOf(benef),
    currency: benef.currency,
    rate: rate && benef.currency !== 'SAR' ? writeRate(rate, benef.currency) : undefined,
    formAmount: amount,
    formCurrency: currency,
    formPurpose: purpose,
    formReason: reason,
    promoCode,
    question,
    answer,
    feeAmount,
    vatAmount,
    bankFeeAmount,
    bankVatAmount,
  };
}

/** What leaves the wallet. */
export const abroadTotal = (summary: TransferSummary): Amount =>
  sum([summary.amountInSAR, chargesOf(summary)]);
