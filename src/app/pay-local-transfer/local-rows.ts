import { Amount, sum } from '@quorvin-mobile/utility';
import { chargeRows, chargesOf } from '../pay-shared/components/rows/charges';
import { DetailRow } from '../pay-shared/components/rows/detail-row';
import { LocalOrder } from './services/local-transfer.service';

/** Bank, IBAN, full name and nickname, in this order. */
export const accountRows = (benef: LocalOrder): DetailRow[] => [
  {
    label: 'International_transfers.Beneficiaries_transactions.benef_bank_name',
    value: benef.bankDesc ?? benef.beneficiaryBankDetail?.bankName,
  },
  {
    label: 'International_transfers.Beneficiaries_transactions.benef_iban',
    value: benef.beneficiaryAccountNumber,
    look: 'long',
  },
  {
    label: 'International_transfers.Beneficiaries_transactions.benef_name',
    value: benef.fullName,
    look: 'long',
  },
  {
    label: 'International_transfers.WU_money_transfer.Beneficiary_short_name',
    value: benef.nickname,
  },
];

/** What leaves the wallet. */
export const localTotal = ({ amount, feesData }: LocalOrder): Amount =>
  sum([amount, chargesOf(feesData ?? {})]);

/** Amount, fees, VAT and purpose, in this order. The customer sees both banks' parts as one. */
export const localTransferRows = ({
  amount,
  feesData,
  transferPurpose,
}: LocalOrder): DetailRow[] => [
  { label: 'Home.latest-trx.amount', value: amount, look: 'amount', isMain: true },
  ...chargeRows(feesData ?? {}),
  {
    label: 'International_transfers.WU_money_transfer.Transfer_purpose',
    value: transferPurpose?.recDesc,
  },
];
