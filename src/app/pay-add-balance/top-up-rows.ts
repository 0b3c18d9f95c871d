import { sum } from '@quorvin-mobile/utility';
import { DetailRow } from '../pay-shared/components/rows/detail-row';
import { TopUpFeeQuote } from './service/hyper-pay-add-balance.service';

type QuotedTopUp = TopUpFeeQuote & { cardBrand: string; amount: number };

export const feesOf = (quote: TopUpFeeQuote) =>
  sum([quote.feeAmount, quote.vatAmount, quote.bankFeeAmount, quote.bankVatAmount]);

export const totalOf = (topUp: QuotedTopUp) => feesOf(topUp).plus(topUp.amount);

/** What a card will be charged. The bank's own fee and its VAT stand in the total alone. */
export const rowsOf = ({ cardBrand, amount, feeAmount, vatAmount }: QuotedTopUp): DetailRow[] => [
  { label: 'Hyper-Pay.card-type', value: `Hyper-Pay.${cardBrand}`, look: 'key' },
  { label: 'Home.latest-trx.amount', value: amount, look: 'amount', isMain: true },
  { label: 'Home.latest-trx.fees', value: feeAmount || 0, look: 'amount' },
  {
    label: 'International_transfers.WU_money_transfer.VAT',
    value: vatAmount || 0,
    look: 'amount',
  },
];
