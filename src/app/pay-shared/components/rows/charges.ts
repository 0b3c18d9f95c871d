import { Amount, sum } from '@quorvin-mobile/utility';
import { DetailRow } from './detail-row';

/** What a payment costs besides its amount: the wallet's part, and that of the bank or network behind it. What is missing costs nothing. */
export type Charges = {
  feeAmount?: Amount;
  vatAmount?: Amount;
  bankFeeAmount?: Amount;
  bankVatAmount?: Amount;
};

export const chargesOf = ({ feeAmount, vatAmount, bankFeeAmount, bankVatAmount }: Charges) =>
  sum([feeAmount, bankFeeAmount, vatAmount, bankVatAmount]);

/** Fees and VAT. The customer sees both parts as one: with the amount they make up the total. */
export const chargeRows = (charges: Charges, feesLabel = 'Home.latest-trx.fees'): DetailRow[] => [
  { label: feesLabel, value: sum([charges.feeAmount, charges.bankFeeAmount]), look: 'amount' },
  {
    label: 'International_transfers.WU_money_transfer.VAT',
    value: sum([charges.vatAmount, charges.bankVatAmount]),
    look: 'amount',
  },
];
