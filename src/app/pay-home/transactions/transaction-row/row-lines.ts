import {
  CARD_PURCHASES,
  counterpartyOf,
  isAuthorized,
  TransactionRecord,
} from '../../services/transaction-record';

/** The dashboard and the full list tell different things about the other party. */
export type RowPlace = 'dashboard' | 'list';

const DESCRIBED = [...CARD_PURCHASES, 'PAY_BILL', 'PAY_MOI'];
/** The dashboard leaves it to the list and the details to name the other party. */
const BY_BANK = ['COUT_SARIE', 'COUT_QUORVIN'];
const TRANSFERS = [
  'PAY_WALLET',
  'PAYMENT_REQUEST',
  'COUT_WU',
  'COUT_EXPRESS',
  'COUT_IPS',
  ...BY_BANK,
];

/** What stands under the type of a transaction: whom or which shop it was with. `text` translates a key. */
export function rowLine(
  record: TransactionRecord,
  place: RowPlace,
  category: string,
  text: (key: string, values?: { category: string; name: string }) => string,
): string {
  const { transactionRequestType: type = '', transactionRequestTypeDesc: description } = record;
  const { transactionType, beneficiaryName } = record;
  const goesOut = transactionType === 'DR';
  const name = counterpartyOf(record);
  const isTransfer = type === 'COUT_MOBILE' || (place === 'list' && TRANSFERS.includes(type));

  if (description && DESCRIBED.includes(type)) return description;
  if (name && (goesOut || transactionType === 'CR')) {
    if (type === 'COUT_GIFT' && category)
      return text(goesOut ? 'GFT_SENT_TO' : 'GFT_RECEIVED_FROM', { category, name });
    if (type === 'COUT_GIFT') return `${text(goesOut ? 'GFT_TO' : 'GFT_FROM')} ${name}`;
    // Money waits for whoever has no wallet yet: nobody has been paid.
    if (type === 'COUT_MOBILE' && goesOut && isAuthorized(record)) return name;
    if (isTransfer) return `${text(goesOut ? 'TRX_PAY_TO' : 'TRX_TRANS_FROM')} ${name}`;
  }
  return place === 'dashboard' && !BY_BANK.includes(type) ? (beneficiaryName ?? '') : '';
}
