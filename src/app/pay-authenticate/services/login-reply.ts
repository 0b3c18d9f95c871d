/** What decides where a customer goes after a login; the wallet's details carry the same members. */
export type BusinessRules = {
  walletTier: string;
  basicTier: boolean;
  idExpired: boolean;
  dormant: boolean;
  accountBasicInfoCompleted: boolean;
  nationalAddressComplete: boolean;
  walletRisk: string;
  profileImage?: string | null;
};

/** The answer to a login with a passcode. */
export type LoginReply = BusinessRules & {
  walletNumber: string;
  poiNumber: string;
  firstName?: string | null;
  fatherName?: string | null;
  familyName?: string | null;
  fullName?: string | null;
  bioRecognition: boolean;
};

/** The answer to the code that binds a phone to a wallet. */
export type SignInReply = {
  walletNumber: string;
  newMember: boolean;
  basicTier: boolean;
  passwordMigrated: boolean;
};
