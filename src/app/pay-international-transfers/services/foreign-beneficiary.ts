import type { CodeDescItem, DynamicFieldDescriptor, DynamicValues } from '@quorvin-mobile/ui';
import type { SavedBeneficiary } from '../../pay-shared/components/beneficiaries/saved-beneficiary';

/** Western Union, or the bank's own direct network. */
export type Network = 'western-union' | 'orvex-direct';

/** What the bank has asked about a beneficiary, by the index of the field. */
export type StoredAnswer = { index: string; value: string };

/** Somebody abroad whom the customer has saved. */
export type ForeignBeneficiary = SavedBeneficiary & {
  beneficiaryType: string;
  countryCode: string;
  countryDesc: string;
  /** The currency's code. */
  currency: string;
  currencyDesc: string;
  remittanceType: string;
  remittanceTypeDesc?: string;
  /** Only for who is paid at a bank; some have just the name. */
  beneficiaryBankDetail?: { bankCode?: string; bankName?: string };
  bankName?: string;
  dynamicFields?: StoredAnswer[];
};

/** A bank of the direct network tells how it pays out, and through which other bank. */
export type ForeignBank = CodeDescItem & {
  actualRemittanceType?: string;
  correspondantBank?: string;
};

/** The choices that decide what else the bank asks about a new beneficiary. */
export type BeneficiaryBasics = {
  shortName: string;
  country: CodeDescItem;
  currency: CodeDescItem;
  remitanceType: CodeDescItem;
  bank?: ForeignBank;
};

/** A beneficiary before the bank has taken it. */
export type NewBeneficiary = {
  network: Network;
  basicData: BeneficiaryBasics;
  /** The fields that have been filled, each with its value. */
  dynamicData: DynamicFieldDescriptor[];
};

/** The whole form as it was left: it is filled with this when the customer comes back from the confirmation. */
export type FilledForm = {
  lists: Partial<Record<string, ForeignBank[] | null>>;
  chosen: Partial<Omit<BeneficiaryBasics, 'shortName'>>;
  bankCode: string;
  fields: DynamicFieldDescriptor[];
  values: DynamicValues;
};

/** On the receipt of the addition. */
export type AddedBeneficiary = NewBeneficiary & { beneficiaryCode: string; time: string };

/** As the bank takes it. */
export type NewBeneficiaryRequest = {
  beneficiaryType?: 'westernUnion';
  nickname: string;
  currency: string;
  countryCode: string;
  remittanceType?: string;
  beneficiaryBankDetail?: { bankCode: string; correspondingBankCode: string };
  dynamicFields: StoredAnswer[];
  fullName?: string;
};

/** With the words that the confirmation shows for it. */
export type ToldAnswer = StoredAnswer & { label?: string; textVal?: string };

/** What an edit makes of a beneficiary, and what the confirmation shows of it. */
export type BeneficiaryEdit = Pick<
  ForeignBeneficiary,
  | 'beneficiaryCode'
  | 'nickname'
  | 'fullName'
  | 'countryDesc'
  | 'currencyDesc'
  | 'remittanceTypeDesc'
  | 'bankName'
> & {
  /** Absent when only the nickname has changed. */
  dynamicFields?: ToldAnswer[];
};

export const bankNameOf = ({ beneficiaryBankDetail, bankName }: ForeignBeneficiary) =>
  beneficiaryBankDetail?.bankName || bankName;
