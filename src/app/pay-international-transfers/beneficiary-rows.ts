import { DetailRow } from '../pay-shared/components/rows/detail-row';
import { BeneficiaryEdit, NewBeneficiary } from './services/foreign-beneficiary';
import { TEXTS } from './transfer-rows';

/** A new beneficiary. Only the confirmation tells the customer's own words beside "Other". */
export const newBeneficiaryRows = (
  { basicData, dynamicData }: NewBeneficiary,
  tellsOwnWords: boolean,
): DetailRow[] => [
  { label: TEXTS + 'Beneficiary_short_name', value: basicData.shortName },
  { label: TEXTS + 'Country', value: basicData.country.desc },
  { label: TEXTS + 'Currency', value: basicData.currency.desc },
  { label: TEXTS + 'Remittance_type', value: basicData.remitanceType.desc },
  { label: TEXTS + 'Bank_name', value: basicData.bank?.desc },
  ...dynamicData.map(({ label = '', value }) => ({
    label,
    value:
      typeof value === 'object'
        ? [value.desc || value.code, tellsOwnWords ? value.textValue : undefined]
        : value,
  })),
];

/** What an edit does not change. */
export const fixedRows = (
  benef: Omit<BeneficiaryEdit, 'beneficiaryCode' | 'nickname'>,
): DetailRow[] => [
  { label: TEXTS + 'Full_name', value: benef.fullName, look: 'long' },
  { label: TEXTS + 'Remittance_type', value: benef.remittanceTypeDesc },
  { label: TEXTS + 'Currency', value: benef.currencyDesc },
  { label: TEXTS + 'Country', value: benef.countryDesc },
  { label: TEXTS + 'Bank_name', value: benef.bankName },
];
