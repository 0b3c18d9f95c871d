import { counterpartyOf, isAuthorized, TransactionRecord } from '../../services/transaction-record';

/** The dashboard and the full list tell different things about the other party. */
export type RowPlace = 'dashboard' | 'list';

const BY_BANK = ['COUT_SARIE', 'COUT_QUORVIN'];
const TRANSFERS = ['PAY_WALLET', 'PAYMENT_REQUEST', 'COUT_WU', 'COUT_EXPRESS', 'COUT_SARIE'];

/** What stands under the type of a transaction. `text` translates a key. */
export function rowLines(
  record: TransactionRecord,
  place: RowPlace,
  category: string,
  text: (key: string) => string,
): string[] {
  const { transactionRequestType: type = '', beneficiaryName } = record;
  const goesOut = record.transactionType === 'DR';
  const comesIn = record.transactionType === 'CR';
  const who = counterpartyOf(record);
  const lines: (string | undefined)[][] = [];

  if (place === 'dashboard' && !BY_BANK.includes(type)) lines.push([beneficiaryName]);
  if (type === 'COUT_GIFT' && (goesOut || comesIn))
    lines.push([text('COUT_GIFT'), category, text(goesOut ? 'GFT_TO' : 'GFT_FROM'), who]);
  if (place === 'list' && TRANSFERS.includes(type) && (goesOut || comesIn))
    lines.push([category, text(goesOut ? 'TRX_PAY_TO' : 'TRX_TRANS_FROM'), who]);
  if (type === 'COUT_MOBILE' && (comesIn || (goesOut && !isAuthorized(record))))
    lines.push([text(goesOut ? 'TRX_PAY_TO' : 'TRX_TRANS_FROM'), category, who]);

  return lines.map((parts) => parts.filter(Boolean).join(' ')).filter(Boolean);
}
