import { BusinessRules } from '../../pay-authenticate/services/login-reply';

/** The bank's record of a wallet. Its member names travel as they are. */
export type WalletDetails = BusinessRules & {
  walletNumber: string;
  availableBalance: number;
  viban: string;
  fullName: string;
  passwordMigrated: boolean;
  userUnderReview: boolean;
  pep: boolean;
  hasVat?: boolean | null;
  vatRegistrationNumber?: string | null;
  workDetails?: { industry?: string; occupation?: string };
  accountBasicInfo?: { incomeSource?: string; monthlyIncomeAmount?: string };
  additionalIncomSource?: string;
  additionalIncomeAmount?: string;
  addressDetails?: {
    buildingNumber?: string;
    street?: string;
    district?: string;
    additionalNumber?: string;
    unitNumber?: string;
  };
  userContactInfo?: { city?: string; postalCode?: string };
};
