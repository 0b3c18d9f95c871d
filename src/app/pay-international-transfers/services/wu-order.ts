import { dayOf, exceeds, twoDigits, writeDate } from '@quorvin-mobile/utility';
import type { DeviceRecord } from '../../pay-shared/services/pay-shared-data.service';
import { rateOf } from './exchange';
import { ForeignBeneficiary } from './foreign-beneficiary';
import { summaryOf, TransferEntries, TransferOrder, TransferQuote } from './transfer-order';

/** Nothing without a counterpart to the amount: it would be unknown what leaves, or what arrives. */
export function wuOrder(
  benef: ForeignBeneficiary,
  entries: TransferEntries,
  quote: TransferQuote,
  deviceInfo: DeviceRecord,
): TransferOrder | undefined {
  const { amount, currency, promoCode = '', purpose, question, answer, reason } = entries;
  const { bankFeeAmount, bankVatAmount, feeAmount, principleAmount, promoDiscount, vatAmount } =
    quote;
  if (!principleAmount || !exceeds(principleAmount, 0) || !reason) return undefined;
  const isInRiyals = currency.code === 'SAR';
  const [amountInSAR, convertedAmount] = isInRiyals
    ? [amount, principleAmount]
    : [principleAmount, amount];
  return {
    network: 'western-union',
    beneficiaryCode: benef.beneficiaryCode,
    summary: {
      ...summaryOf(benef, entries, quote, rateOf('western-union', quote, amountInSAR)),
      amountInSAR,
      convertedAmount,
      promoDiscount,
      transactionDate: now(),
    },
    body: {
      transferPurposeCode: purpose.code,
      feeAmount,
      vatAmount,
      wuTransactionReason: reason.code,
      bankFeeAmount,
      bankVatAmount,
      promoDiscount,
      amountCurrency: currency,
      promoCode: promoCode || null,
      amount,
      ...(!isInRiyals && { amountInSAR: amount }),
      ...(question && { wuQuestion: question, wuAnswer: answer }),
      deviceInfo,
    },
  };
}

/** 2026-03-05 | 13:09:00 */
function now(): string {
  const moment = new Date();
  const time = [moment.getHours(), moment.getMinutes(), moment.getSeconds()].map(twoDigits);
  return `${writeDate(dayOf(moment), 'YYYY-MM-DD')} | ${time.join(':')}`;
}
