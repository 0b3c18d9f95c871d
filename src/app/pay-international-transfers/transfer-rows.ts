import { environment } from '../../environments/environment';
import { chargeRows, chargesOf } from '../pay-shared/components/rows/charges';
import { DetailRow } from '../pay-shared/components/rows/detail-row';
import { TransferOrder, TransferSummary } from './services/transfer-order';

export const TEXTS = 'International_transfers.WU_money_transfer.';

/** A transfer, with the same figures on the confirmation and on the receipt. */
export function abroadRows({
  network,
  summary,
}: Pick<TransferOrder, 'network' | 'summary'>): DetailRow[] {
  const isWu = network === 'western-union';
  const { currency } = summary;
  const isForeign = currency !== 'SAR';
  return [
    { label: TEXTS + 'Beneficiary_short_name', value: summary.nickname },
    { label: TEXTS + 'Full_name', value: summary.fullName, look: 'long' },
    { label: TEXTS + 'Country', value: summary.country },
    { label: TEXTS + 'Currency', value: summary.currencyDesc },
    { label: TEXTS + 'Remittance_type', value: summary.remittanceType },
    { label: TEXTS + 'Bank_name', value: summary.bank },
    // One that has expired takes nothing off.
    { label: TEXTS + 'Promo_code', value: Number(summary.promoDiscount) ? summary.promoCode : '' },
    isWu
      ? { label: TEXTS + 'Transfer_reason', value: summary.formReason?.desc }
      : { label: TEXTS + 'Transfer_purpose', value: summary.formPurpose.desc },
    {
      label: TEXTS + 'SAR_Amount',
      value: isForeign ? summary.amountInSAR : undefined,
      look: 'amount',
      isMain: true,
    },
    {
      label: TEXTS + 'Converted_Amount',
      value: summary.convertedAmount,
      look: 'amount',
      currency,
      isMain: !isForeign,
    },
    { label: TEXTS + 'ExchangeRate', value: summary.rate, look: 'number' },
    ...(isWu ? wuChargeRows(summary) : chargeRows(summary, TEXTS + 'Fees_amount')),
    { label: 'Vat.label', value: environment.VAT_REGISTRATION_NUMBER, look: 'number' },
    { label: TEXTS + 'Question', value: summary.question },
    { label: TEXTS + 'Answer', value: summary.answer },
    { label: TEXTS + 'Date', value: summary.transactionDate, look: 'number' },
  ];
}

/** All that the customer pays for a transfer through Western Union; a tap shows what it is made of. */
function wuChargeRows(summary: TransferSummary): DetailRow[] {
  const { bankFeeAmount, bankVatAmount, feeAmount, promoDiscount, vatAmount } = summary;
  const parts: DetailRow[] = [
    { label: TEXTS + 'wu-fees', value: bankFeeAmount, look: 'amount' },
    { label: TEXTS + 'wu-vat', value: bankVatAmount, look: 'amount' },
    { label: 'Home.latest-trx.fees', value: feeAmount, look: 'amount' },
    { label: TEXTS + 'VAT', value: vatAmount, look: 'amount' },
    {
      label: TEXTS + 'promo_discount',
      value: Number(promoDiscount) ? promoDiscount : undefined,
      look: 'amount',
    },
  ];
  return [{ label: TEXTS + 'Fees_amount', value: chargesOf(summary), look: 'amount', parts }];
}
