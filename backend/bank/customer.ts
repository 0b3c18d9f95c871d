import type { Movement } from './ledger.ts';

export type Limit = { name: string; limit: number; remaining: number };

/** One customer with everything that the bank remembers until it is restarted. */
export type Customer = {
  mobileNumber: string;
  poiNumber: string;
  passcode: string;
  walletNumber: string;
  /** False until the wallet is registered with a passcode. */
  hasWallet: boolean;
  firstName: string;
  fatherName: string;
  familyName: string;
  /** The name as the identity portal gives it, in Arabic. */
  arabicName: string;
  /** "X" stands for any other: these customers can top up from their account at the bank. */
  tier: 'P' | 'B' | 'G' | 'VOREL' | 'X';
  basicTier: boolean;
  dormant: boolean;
  idExpired: boolean;
  passwordMigrated: boolean;
  /** Minutes that the wallet stays locked. */
  lockedFor: number;
  failedLogins: number;
  bioRecognition: boolean;
  profileImage: string | null;
  accountBasicInfoCompleted: boolean;
  nationalAddressComplete: boolean;
  userUnderReview: boolean;
  walletRisk: 'L' | 'H';
  /** Takes part in the points programme. */
  hasPoints: boolean;
  /** Has had digital cards before: one that was stolen, and a valid one. */
  hasCards: boolean;
  /** The bank celebrates its founding day with this customer. */
  foundingTheme: boolean;
  balance: string;
  iban: string;
  limits: Limit[];
  movements: Movement[];
  /** What single features remember about the customer, through `memory`. */
  shelves: Map<string, unknown>;
};

/** A feature's own memory about a customer, made on first use. */
export function memory<T>(customer: Customer, shelf: string, first: () => T): T {
  if (!customer.shelves.has(shelf)) customer.shelves.set(shelf, first());
  return customer.shelves.get(shelf) as T;
}

export const fullName = (customer: Customer): string =>
  [customer.firstName, customer.fatherName, customer.familyName].filter(Boolean).join(' ');
