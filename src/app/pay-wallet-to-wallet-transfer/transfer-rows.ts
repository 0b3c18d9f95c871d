import { DetailRow } from '../pay-shared/components/rows/detail-row';
import { QuotedTransfer } from './services/wallet-transfer.service';

/** One person's transfer, on the confirmation and on the receipt. `mark` stands beside "Transfer to". */
export const walletTransferRows = (transfer: QuotedTransfer, mark = ''): DetailRow[] => [
  {
    label: 'Wlt-to-Wlt.transfer.list.transfer-to',
    value: [transfer.name || transfer.nickName, transfer.mobileNumber],
    look: 'long',
    mark,
  },
  { label: 'Home.latest-trx.amount', value: transfer.amount, look: 'amount', isMain: true },
  { label: 'Wlt-to-Wlt.transfer.details.notes', value: transfer.note },
  { label: 'Home.latest-trx.fees', value: transfer.feesAmount || 0, look: 'amount' },
  {
    label: 'International_transfers.WU_money_transfer.VAT',
    value: transfer.vatAmount || 0,
    look: 'amount',
  },
];
