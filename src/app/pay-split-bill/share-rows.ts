import { DetailRow } from '../pay-shared/components/rows/detail-row';
import { Beneficiary } from '../pay-shared/services/pay-contacts-list.service';

/** One person's share, on the confirmation and on the receipt. */
export const shareRows = ({ nickName, mobileNumber, amount }: Beneficiary): DetailRow[] => [
  { label: 'split-bill.dividen-contact', value: [nickName, mobileNumber], look: 'long' },
  { label: 'Home.latest-trx.amount', value: amount, look: 'amount', isMain: true },
];
