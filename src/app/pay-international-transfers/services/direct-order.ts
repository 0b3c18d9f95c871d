import type { CodeDescItem } from '@quorvin-mobile/ui';
import { exceeds, product, readAmount } from '@quorvin-mobile/utility';
import { ForeignBeneficiary } from './foreign-beneficiary';
import { summaryOf, TransferEntries, TransferOrder, TransferQuote } from './transfer-order';

/** The network's rate is riyals for a unit of foreign money; a riyal buys `principleAmount`. */
export function directExchange(
  { exchangeRate = '', principleAmount = '', principleCurrency }: TransferQuote,
  { code }: CodeDescItem,
  typed: number | string,
): string {
  const amount = readAmount(typed);
  const [from, to, rate] =
    code === 'SAR'
      ? ['SAR', principleCurrency, principleAmount]
      : [principleCurrency, 'SAR', exchangeRate];
  return amount
    ? `${typed} ${from} = ${product(rate, amount).toFixed(4)} ${to}`
    : `1 ${from} = ${rate} ${to}`;
}

/** As typed, or worked out with the first quote. */
export const inRiyals = (
  { amount, currency }: TransferEntries,
  { exchangeRate = '' }: TransferQuote,
): number | string => (currency.code === 'SAR' ? amount : product(exchangeRate, amount).toFixed(2));

/** The quote is the one for this amount in riyals. Nothing without a rate, or when nothing would leave or arrive. */
export function directOrder(
  benef: ForeignBeneficiary,
  entries: TransferEntries,
  amountInSAR: number | string,
  quote: TransferQuote,
): TransferOrder | undefined {
  const { bankFeeAmount, bankVatAmount, feeAmount, vatAmount } = quote;
  const { beneficiaryCode, currency } = benef;
  const rate = readAmount(quote.exchangeRate);
  const convertedAmount = rate?.gt(0) ? readAmount(amountInSAR)!.div(rate).toFixed(2) : 0;
  if (!exceeds(convertedAmount, 0)) return undefined;
  return {
    network: 'orvex-direct',
    beneficiaryCode,
    summary: {
      ...summaryOf(benef, entries, quote),
      amountInSAR,
      convertedAmount,
    },
    body: {
      amount: amountInSAR,
      amountCurrency: currency,
      bankFeesAmount: bankFeeAmount,
      bankVatAmount,
      beneficiaryCode,
      feesAmount: feeAmount,
      transferPurpose: entries.purpose.code,
      vatAmount,
    },
  };
}
