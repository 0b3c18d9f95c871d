import { sum } from '@quorvin-mobile/utility';
import { DetailRow } from '../pay-shared/components/rows/detail-row';
import { TopUpFeeQuote } from './service/hyper-pay-add-balance.service';

type QuotedTopUp = TopUpFeeQuote & { cardBrand: string; amount: number };

export const feesOf = (quote: TopUpFeeQuote) =>
  sum([quote.feeAmount, quote.vatAmount, quote.bankFeeAmount, quote.bankVatAmount]);

export const topUpTotal = (topUp: QuotedTopUp) => feesOf(topUp).plus(topUp.amount);

/** Ours and those of the card's bank together: with the amount they make up the total. */
const feeRows = (quote: TopUpFeeQuote): DetailRow[] => [
  {
    label: 'Home.latest-trx.fees',
    value: sum([quote.feeAmount, quote.bankFeeAmount]).toNumber(),
    look: 'amount',
  },
  {
    label: 'International_transfers.WU_money_transfer.VAT',
    value: sum([quote.vatAmount, quote.bankVatAmount]).toNumber(),
    look: 'amount',
  },
];

/** What a card will be charged. */
export const topUpRows = ({ cardBrand, amount, ...quote }: QuotedTopUp): DetailRow[] => [
  { label: 'Hyper-Pay.card-type', value: `Hyper-Pay.${cardBrand}`, look: 'key' },
  { label: 'Home.latest-trx.amount', value: amount, look: 'amount', isMain: true },
  ...feeRows(quote),
];

/** The receipt repeats what the confirmation has promised. */
export const chargedRows = (
  amount: string | number | undefined,
  quote: TopUpFeeQuote,
): DetailRow[] => [
  ...feeRows(quote),
  { label: 'TRX_TOTAL_AMOUNT', value: amount && feesOf(quote).plus(amount), look: 'amount' },
];
