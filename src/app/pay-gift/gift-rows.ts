import { DetailRow } from '../pay-shared/components/rows/detail-row';
import { Beneficiary } from '../pay-shared/services/pay-contacts-list.service';
import { Gift } from './services/gift-selected-beneficiaries.service';

/** Who gets it, on the confirmation and on the receipt. `mark` stands beside "Gift to". */
export const personRow = ({ name, nickName, mobileNumber }: Beneficiary, mark = ''): DetailRow => ({
  label: 'Gifts.Select_benf.title',
  value: [name || nickName, mobileNumber],
  look: 'long',
  mark,
});

/** What each of the persons gets. Gifts are free. */
export const giftRows = (
  { amount, message }: Pick<Gift, 'amount' | 'message'>,
  persons = 1,
): DetailRow[] => [
  {
    ...(persons > 1
      ? { label: 'Gifts.Confirm.Amountforeach', mark: `× ${persons}` }
      : { label: 'Home.latest-trx.amount' }),
    value: amount,
    look: 'amount',
    isMain: true,
  },
  { label: 'Gifts.Confirm.Message', value: message, look: 'long' },
  { label: 'Home.latest-trx.fees', value: 0, look: 'amount' },
  { label: 'International_transfers.WU_money_transfer.VAT', value: 0, look: 'amount' },
];
