import { Amount, exceeds } from '@quorvin-mobile/utility';
import { DetailRow } from '../../../pay-shared/components/rows/detail-row';
import { splitGift } from '../../services/gift-text';
import {
  CARD_PURCHASES,
  chargesOfRecord,
  counterpartyOf,
  TransactionRecord,
} from '../../services/transaction-record';

/** The record, and what is worked out from it. */
type Facts = TransactionRecord & {
  customer: string;
  who: string;
  notes?: string;
  fees?: Amount;
  vat?: Amount;
  time: string;
};

type Rule = Omit<DetailRow, 'value'> & {
  /** The request types and the direction that have the row; all of them without. */
  types?: string[];
  except?: string[];
  direction?: 'DR' | 'CR';
  value: Exclude<keyof Facts, 'showSplitBill'>;
};

const BETWEEN_WALLETS = ['COUT_MOBILE', 'PAYMENT_REQUEST', 'COUT_GIFT', 'PAY_WALLET'];
const BY_BANK = ['COUT_SARIE', 'COUT_QUORVIN'];
const ABROAD = ['COUT_WU', 'COUT_EXPRESS'];
const VOUCHER = ['PAY_ONECARD'];
const FREE = ['CIN_CARD_MADA', ...VOUCHER];

const RULES: Rule[] = [
  {
    except: VOUCHER,
    label: 'Home.latest-trx.amount',
    value: 'amount',
    look: 'amount',
    isMain: true,
  },
  {
    types: VOUCHER,
    label: 'Store.Result.Total',
    value: 'oneCardPriceAfterVat',
    look: 'amount',
    isMain: true,
  },
  {
    types: [...BETWEEN_WALLETS, ...BY_BANK, 'COUT_IPS', 'COUT_WU'],
    direction: 'DR',
    label: 'International_transfers.WU_transaction_details.Sender_name',
    value: 'customer',
    look: 'long',
  },
  {
    types: [...BY_BANK, 'COUT_IPS', ...ABROAD],
    label: 'TRX_BENEF_NAME',
    value: 'beneficiaryName',
    look: 'long',
  },
  { types: ABROAD, label: 'Sdad.Reference-Number', value: 'remittanceRefNumber', look: 'number' },
  { types: BETWEEN_WALLETS, direction: 'CR', label: 'TRX_PAY_FROM', value: 'who', look: 'long' },
  { types: BETWEEN_WALLETS, direction: 'DR', label: 'TRX_PAY_TO', value: 'who', look: 'long' },
  {
    types: ['REFUND'],
    direction: 'DR',
    label: 'Home.latest-trx.trx-pay-to',
    value: 'nickname',
    look: 'long',
  },
  {
    types: ['REFUND'],
    direction: 'CR',
    label: 'Home.latest-trx.trx-received-from',
    value: 'nickname',
    look: 'long',
  },
  {
    label: 'International_transfers.WU_money_transfer.Bank_name',
    value: 'bankName',
  },
  { label: 'Add_Balance_Iban.label', value: 'iban', look: 'long' },
  {
    types: [...CARD_PURCHASES, 'PAY_MOI', 'PAY_BILL', 'CIN_CASH_BACK'],
    label: 'Home.latest-trx.description',
    value: 'transactionRequestTypeDesc',
  },
  {
    types: ['COUT_ATM'],
    label: 'Home.latest-trx.trx-atm-id',
    value: 'terminalId',
  },
  {
    types: ['COUT_ATM'],
    label: 'Home.latest-trx.trx-atm-desc',
    value: 'transactionRequestTypeDesc',
  },
  { label: 'Wlt-to-Wlt.transfer.details.notes', value: 'notes', look: 'long' },
  { except: FREE, label: 'Home.latest-trx.fees', value: 'fees', look: 'amount' },
  {
    except: FREE,
    label: 'International_transfers.WU_money_transfer.VAT',
    value: 'vat',
    look: 'amount',
  },
  {
    types: VOUCHER,
    label: 'Store.Result.Item_Price',
    value: 'oneCardPriceBeforeVat',
    look: 'amount',
  },
  { types: VOUCHER, label: 'Store.Result.Vat', value: 'oneCardVat', look: 'amount' },
  { types: ['COUT_WU'], label: 'Home.latest-trx.mtcn', value: 'mtcn', look: 'number' },
  {
    except: ['COUT_EXPRESS'],
    label: 'Home.latest-trx.ref-number',
    value: 'transactionRefNumber',
    look: 'number',
  },
  { label: 'Home.latest-trx.date-time', value: 'time', look: 'number' },
];

/** What the details screen tells about a transaction, by its type and direction. `timeOf` writes its time. */
export function detailsOf(
  record: TransactionRecord,
  customer: string,
  timeOf: (isoDate: string) => string,
): { rows: DetailRow[]; hasVat: boolean } {
  const { transactionRequestType: type = '', transactionType, transactionDescription } = record;
  const { transactionDateTime } = record;
  const { fees, vat } = chargesOfRecord(record);
  const isGift = type === 'COUT_GIFT';
  const facts: Facts = {
    ...record,
    customer,
    who: counterpartyOf(record),
    notes: isGift ? splitGift(transactionDescription).message : transactionDescription,
    fees,
    vat,
    time: transactionDateTime ? timeOf(transactionDateTime) : '',
  };
  const rows = RULES.filter(
    ({ types, except, direction }) =>
      (types?.includes(type) ?? true) &&
      !except?.includes(type) &&
      (!direction || direction === transactionType),
  ).map(({ label, look, isMain, value }) => ({ label, look, isMain, value: facts[value] }));
  return { rows, hasVat: exceeds(vat ?? 0, 0) };
}
