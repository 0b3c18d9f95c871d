import { chargeRows, Charges, chargesOf } from '../pay-shared/components/rows/charges';
import { DetailRow } from '../pay-shared/components/rows/detail-row';

type QuotedTopUp = Charges & { cardBrand: string; amount: number };

export const topUpTotal = (topUp: QuotedTopUp) => chargesOf(topUp).plus(topUp.amount);

/** What a card will be charged. */
export const topUpRows = ({ cardBrand, amount, ...quote }: QuotedTopUp): DetailRow[] => [
  { label: 'Hyper-Pay.card-type', value: `Hyper-Pay.${cardBrand}`, look: 'key' },
  { label: 'Home.latest-trx.amount', value: amount, look: 'amount', isMain: true },
  ...chargeRows(quote),
];

/** The receipt repeats what the confirmation has promised. */
export const chargedRows = (amount: string | number | undefined, quote: Charges): DetailRow[] => [
  ...chargeRows(quote),
  { label: 'TRX_TOTAL_AMOUNT', value: amount && chargesOf(quote).plus(amount), look: 'amount' },
];
