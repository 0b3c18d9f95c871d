/*
 * Covers registration, passcode changes and the steps that bring a wallet back into use. Where the
 * body has to identify the customer, named opens the two encrypted numbers and finds the owner;
 * the other routes take the customer from the call or the path. Steps that send a code and steps
 * that take it must use the same purpose string. Every new passcode goes through takePasscode.
 */
import { sendCode, takeCode } from '../bank/codes.ts';
import type { Customer } from '../bank/customer.ts';
import { findCustomer } from '../bank/customers.ts';
import type { Call, Family, Service } from '../bank/family.ts';
import { CODES, ok, Refusal } from '../bank/reply.ts';

/**
 * Exactly four digits, so 0042 passes while 42 and 00421 do not.
 */
const PASSCODE = /^[0-9]{4}$/;

const family: Family = [
  {
    method: 'POST',
    path: 'core-management/v1/user/register',
    needs: 'session',
    answer: (call) => {
      const member = named(call);
      // The numbers must lead to the very member this session already holds, and that member must
      // not have a wallet yet.
      if (member !== call.session.member || member.hasWallet) throw new Refusal(CODES.invalidData);
      // Comes before the wallet is opened, so a malformed passcode leaves the member unregistered.
      takePasscode(call, member);
      member.hasWallet = true;
      call.session.customer = member;
      return ok({ walletNumber: member.walletNumber, otpRef: sendCode('register', member) });
    },
  },
  {
    method: 'POST',
    path: 'core-management/v1/user/forget-password/prepare',
    needs: 'session',
    answer: (call) => {
      const customer = named(call);
      if (!customer.hasWallet) throw new Refusal(CODES.noWallet);
      const { walletNumber } = customer;
      return ok({ walletNumber, otpRef: sendCode('passcode', customer) });
    },
  },
  {
    method: 'POST',
    path: 'core-management/v1/user/forget-password/confirm',
    needs: 'session',
    answer: (call) => {
      const customer = named(call);
      if (call.body['walletNumber'] !== customer.walletNumber) throw new Refusal(CODES.invalidData);
      // The code is taken before anything changes, so a wrong one leaves both the passcode and the
      // lock alone.
      takeCode('passcode', customer, call.body['otpRef'], call.body['otp']);
      takePasscode(call, customer);
      customer.failedLogins = 0;
      customer.lockedFor = 0;
      return ok();
    },
  },
  {
    method: 'POST',
    path: 'core-management/v1/user/:walletNumber/change-password',
    answer: (call) => {
      const { customer, session, body } = call;
      // This route does not go through named, so it has to check the body itself before opening
      // its fields.
      session.check(body);
      if (session.open(body['oldPassword']) !== customer.passcode)
        throw new Refusal(CODES.wrongLogin);
      takePasscode(call, customer);
      return ok();
    },
  },
  ...confirmed('reactivate', (customer) => (customer.dormant = false)),
  ...confirmed('renewId', (customer) => (customer.idExpired = false)),
  {
    method: 'POST',
    path: 'core-management/v1/wallet/:walletNumber/delink-device',
    needs: 'session',
    answer: ({ params }) => {
      if (!findCustomer({ walletNumber: params['walletNumber'] }))
        throw new Refusal(CODES.noWallet);
      return ok();
    },
  },
];

/** The customer whose two numbers the body names, encrypted. */
function named({ session, body }: Call): Customer {
  session.check(body);
  const customer = findCustomer({
    mobileNumber: session.open(body['mobileNumber']),
    poiNumber: session.open(body['poiNumber']),
  });
  if (!customer) throw new Refusal(CODES.notTheOwner);
  return customer;
}

/**
 * Expects that the caller has already run session.check on the body. It throws before it writes,
 * so a refused passcode keeps the old one.
 */
function takePasscode({ session, body }: Call, customer: Customer): void {
  const passcode = session.open(body['passCode']);
  if (!PASSCODE.test(passcode)) throw new Refusal(CODES.invalidData);
  customer.passcode = passcode;
  customer.passwordMigrated = true;
}

/** A change of the wallet that a code confirms. */
function confirmed(step: string, change: (customer: Customer) => void): Service[] {
  // The step names both the path and the purpose of the code. For 'renewId' this gives
  // renewId/prepare and renewId/confirm, and a code sent for one step is asked for under that step
  // only.
  const path = `core-management/v1/wallet/:walletNumber/${step}`;
  return [
    {
      method: 'POST',
      path: `${path}/prepare`,
      answer: ({ customer }) => ok({ otpRef: sendCode(step, customer) }),
    },
    {
      method: 'POST',
      path: `${path}/confirm`,
      answer: ({ customer, body }) => {
        takeCode(step, customer, body['otpRef'], body['otp']);
        change(customer);
        return ok();
      },
    },
  ];
}

export default family;
