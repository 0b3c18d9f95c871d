import { exceeds, product, readAmount } from '@quorvin-mobile/utility';
import { rateOf } from './exchange';
import { ForeignBeneficiary } from './foreign-beneficiary';
import { summaryOf, TransferEntries, TransferOrder, TransferQuote } from './transfer-order';

/** A quote, and the amount in riyals that it is for. */
export type DirectQuote = { riyals: number | string; quote: TransferQuote };

/** As typed, or worked out with the first quote. */
export const inRiyals = (
  { amount, currency }: TransferEntries,
  { exchangeRate = '' }: TransferQuote,
): number | string => (currency.code === 'SAR' ? amount : product(exchangeRate, amount).toFixed(2));

/** The riyals to ask about once more, when the typed foreign amount would not arrive with those of the first quote. */
export function nearerRiyals(
  { amount, currency }: TransferEntries,
  { riyals, quote }: DirectQuote,
): string | undefined {
  const arriving = readAmount(quote.principleAmount);
  if (currency.code === 'SAR' || !arriving?.gt(0) || arriving.eq(amount)) return undefined;
  const nearer = product(riyals, amount).div(arriving).toFixed(2);
  return nearer === riyals ? undefined : nearer;
}

/** Nothing when the bank does not say what arrives. */
export function directOrder(
  benef: ForeignBeneficiary,
  entries: TransferEntries,
  { riyals, quote }: DirectQuote,
): TransferOrder | undefined {
  const { bankFeeAmount, bankVatAmount, feeAmount, principleAmount = 0, vatAmount } = quote;
  const { beneficiaryCode, currency } = benef;
  if (!exceeds(principleAmount, 0)) return undefined;
  return {
    network: 'orvex-direct',
    beneficiaryCode,
    summary: {
      ...summaryOf(benef, entries, quote, rateOf('orvex-direct', quote, riyals)),
      amountInSAR: riyals,
      convertedAmount: principleAmount,
    },
    body: {
      amount: riyals,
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
