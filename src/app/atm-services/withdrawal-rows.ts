import { exceeds } from '@quorvin-mobile/utility';
import { DetailRow } from '../pay-shared/components/rows/detail-row';
import { CashWithdrawal } from './services/cash-withdrawal.service';

/** On the confirmation and on the receipt. */
export const withdrawalRows = ({
  amount,
  feeAmount,
  vatAmount = 0,
}: CashWithdrawal): DetailRow[] => [
  { label: 'CashWithdrawal.CASH_WITHDRAW', value: 'CashWithdrawal.QUORVIN_ATM', look: 'key' },
  { label: 'Home.latest-trx.amount', value: amount, look: 'amount', isMain: true },
  { label: 'Home.latest-trx.fees', value: feeAmount, look: 'amount' },
  {
    label: 'International_transfers.WU_money_transfer.VAT',
    value: exceeds(vatAmount, 0) ? vatAmount : undefined,
    look: 'amount',
  },
];
