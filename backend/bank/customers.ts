/*
 * Keeps the bank's customers in one array in memory. Loading the module makes one customer for
 * each entry of `STATES` and then the friends from the sample contacts; `freshCustomer` adds more
 * later. All of them come from `make`, which lays the differences over a complete wallet, and
 * `findCustomer` searches the same array, so a change to a found customer stays for later calls.
 */
import { SAMPLE_CONTACTS } from '../../src/environments/sample-contacts.ts';
import type { Customer } from './customer.ts';
import { pastMovements } from './history.ts';

const PASSCODE = '1357';

/**
 * Goes up with every `make`, whatever the state, so wallet numbers and IBANs differ between
 * customers.
 */
let count = 0;

/** A complete wallet; `differences` make the special cases. */
function make(differences: Partial<Customer> & { mobileNumber: string }): Customer {
  const number = String(++count).padStart(4, '0');
  // The first customer, 0500000001, gets the `poiNumber` 1000000001 and the wallet 96600000001.
  // Defaults come before the differences, which therefore win. History and shelves are made anew
  // on each call, so no two customers share them.
  return {
    poiNumber: `10${differences.mobileNumber.slice(2)}`,
    passcode: PASSCODE,
    walletNumber: `9660000${number}`,
    hasWallet: true,
    firstName: 'Layan',
    fatherName: 'Saad',
    familyName: 'Alotaibi',
    arabicName: 'ليان سعد العتيبي',
    tier: 'G',
    basicTier: false,
    dormant: false,
    idExpired: false,
    passwordMigrated: true,
    lockedFor: 0,
    failedLogins: 0,
    bioRecognition: false,
    profileImage: null,
    accountBasicInfoCompleted: true,
    nationalAddressComplete: true,
    userUnderReview: false,
    walletRisk: 'L',
    hasPoints: true,
    hasCards: true,
    foundingTheme: false,
    balance: '8250.75',
    iban: `SA0380000000608010${number}00`,
    limits: [
      { name: 'monthlyOutgoingLimit', limit: 20000, remaining: 12400 },
      { name: 'dailyOutgoingLimit', limit: 10000, remaining: 9000 },
      { name: 'monthlyIncomingLimit', limit: 20000, remaining: 20000 },
      { name: 'dailyIncomingLimit', limit: 20000, remaining: 20000 },
    ],
    movements: pastMovements(),
    shelves: new Map(),
    // What the bank remembers of one customer must not reach the next in the same state.
    ...structuredClone(differences),
  };
}

/** The states that the flows know, by name. A test asks for a fresh customer in one of them. */
export const STATES = {
  complete: {},
  new: {
    hasWallet: false,
    hasCards: false,
    tier: 'B',
    basicTier: true,
    balance: '0.00',
    movements: [],
    limits: [
      { name: 'monthlyOutgoingLimit', limit: 20000, remaining: 20000 },
      { name: 'dailyOutgoingLimit', limit: 10000, remaining: 10000 },
      { name: 'monthlyIncomingLimit', limit: 20000, remaining: 20000 },
      { name: 'dailyIncomingLimit', limit: 20000, remaining: 20000 },
    ],
  },
  basic: { tier: 'B', basicTier: true },
  dormant: { dormant: true },
  expired: { idExpired: true },
  locked: { lockedFor: 15 },
  oldPasscode: { passwordMigrated: false },
  addressMissing: { hasCards: false, nationalAddressComplete: false },
  profileMissing: {
    hasCards: false,
    accountBasicInfoCompleted: false,
    nationalAddressComplete: false,
  },
  underReview: { userUnderReview: true },
} satisfies Record<string, Partial<Customer>>;

export type State = keyof typeof STATES;

/**
 * The position in `STATES` fixes the number: "complete" has 0500000001, "new" 0500000002,
 * "underReview" 0500000010. A state inserted in the middle shifts all that follow.
 */
const customers: Customer[] = Object.values(STATES).map((state, index) =>
  make({ mobileNumber: `05000000${String(index + 1).padStart(2, '0')}`, ...state }),
);

/** Somebody whom nobody else meets. */
export function freshCustomer(state: State = 'complete', wishes: Partial<Customer> = {}): Customer {
  // The array only grows, so each call gets a new number: with 18 customers present it is
  // 0511100018.
  const mobileNumber = `0511${String(100000 + customers.length)}`;
  // The wishes come last and override both the state and the generated mobile number.
  const customer = make({ mobileNumber, ...STATES[state], ...wishes });
  customers.push(customer);
  return customer;
}

/**
 * Every given member must be strictly equal, and the oldest match wins. An empty `wanted` matches
 * the first customer.
 */
export const findCustomer = (wanted: Partial<Customer>): Customer | undefined =>
  customers.find((customer) =>
    Object.entries(wanted).every(([member, value]) => customer[member as keyof Customer] === value),
  );

/** Friends of every customer who tries the wallet in a browser. */
for (const { displayName, numbers } of SAMPLE_CONTACTS.slice(0, 8)) {
  // The empty `fatherName` replaces the default one, and `fullName` skips it.
  const [firstName, familyName] = displayName.split(' ');
  freshCustomer('complete', { mobileNumber: numbers[0], firstName, fatherName: '', familyName });
}
