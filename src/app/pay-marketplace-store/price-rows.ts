import { DetailRow } from '../pay-shared/components/rows/detail-row';
import { StoreProduct } from './services/store.service';

/** What the total is made of, on the confirmation and on the receipt. */
export const priceRows = ({ priceBeforeVat, vat }: StoreProduct): DetailRow[] => [
  { label: 'Store.Result.Item_Price', value: priceBeforeVat, look: 'amount' },
  { label: 'Store.Result.Vat', value: vat, look: 'amount' },
];
