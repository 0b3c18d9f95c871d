/*
 * Signs customers in and out. Prepare hands out the public key and the session's prefix, and both
 * later sign-in calls must name the transaction that prepare returned. From there login goes one
 * of two ways: a passcode puts the customer on the session, while a `poi` only sends a code, which
 * the otp path exchanges for `session.member`. Failed passcodes are counted on the customer, not
 * on the session, so a new prepare does not reset them.
 */
import { sendCode, takeCode } from '../bank/codes.ts';
import { fullName, type Customer } from '../bank/customer.ts';
import { findCustomer, freshCustomer } from '../bank/customers.ts';
import type { Family } from '../bank/family.ts';
import { CODES, ok, Refusal, type Reply } from '../bank/reply.ts';
import { PUBLIC_KEY } from '../bank/secrets.ts';
import { endSession, type Session } from '../bank/sessions.ts';

const ATTEMPTS = 3;

const family: Family = [
  {
    method: 'POST',
    path: 'authentication/v1/login/prepare',
    needs: 'nobody',
    answer: ({ session }) =>
      ok(
        { passwordEncryptionKey: PUBLIC_KEY, passwordEncryptionPrefix: session.prefix },
        { authentication: { transactionId: session.transactionId } },
      ),
  },
  {
    method: 'POST',
    path: 'authentication/v1/login',
    needs: 'session',
    answer: ({ session, body }) => {
      session.check(body);
      const mobileNumber = session.open(body['username']);
      if (body['poi']) return signIn(mobileNumber, session.open(body['poi']));
      return login(session, findCustomer({ mobileNumber }), session.open(body['password']));
    },
  },
  {
    method: 'POST',
    path: 'authentication/v1/login/otp',
    needs: 'session',
    answer: ({ session, body }) => {
      session.check(body);
      // Nobody has to be logged in here, so no customer is passed; who it is comes back with the
      // code, as `signIn` gave the customer to `sendCode`.
      const member = takeCode<Customer>('sign-in', undefined, body['otpRef'], body['otp']);
      session.member = member;
      return ok({ ...rules(member), newMember: !member.hasWallet, otpRef: body['otpRef'] });
    },
  },
  {
    method: 'POST',
    path: 'authentication/v1/quorvinpay/logout',
    answer: ({ session }) => {
      endSession(session);
      return ok();
    },
  },
];

/** Whoever is unknown to the bank becomes a new member; a number of somebody else's is refused. */
function signIn(mobileNumber: string, poiNumber: string): Reply {
  // The new customer is made only when neither number is found. The mobile number of one customer
  // with the `poiNumber` of another finds the first, and the comparison of both numbers then
  // refuses it.
  const customer =
    findCustomer({ mobileNumber }) ??
    findCustomer({ poiNumber }) ??
    freshCustomer('new', { mobileNumber, poiNumber });
  if (customer.mobileNumber !== mobileNumber || customer.poiNumber !== poiNumber)
    throw new Refusal(CODES.notTheOwner);
  return ok({ otpRef: sendCode('sign-in', customer, customer) });
}

function login(session: Session, customer: Customer | undefined, passcode: string): Reply {
  // An unknown number and a customer without a wallet get the same answer as a wrong passcode.
  if (!customer?.hasWallet) throw new Refusal(CODES.wrongLogin);
  // The value of `lockedFor` goes out as a suffix of the code, after a dot.
  if (customer.lockedFor) throw new Refusal(`${CODES.locked}.${customer.lockedFor}`);
  // Stands before the comparison, so once the attempts are used up even the right passcode is
  // refused.
  if (customer.failedLogins >= ATTEMPTS) throw new Refusal(CODES.attemptsUsedUp);
  if (customer.passcode !== passcode) {
    customer.failedLogins++;
    // The third failure raises the count from 2 to 3 and already answers `attemptsUsedUp`; the
    // first two answer `wrongLogin`.
    throw new Refusal(customer.failedLogins >= ATTEMPTS ? CODES.attemptsUsedUp : CODES.wrongLogin);
  }
  customer.failedLogins = 0;
  session.customer = customer;
  const { firstName, fatherName, familyName, poiNumber, profileImage } = customer;
  return ok({
    ...rules(customer),
    firstName,
    fatherName,
    familyName,
    fullName: fullName(customer),
    poiNumber,
    profileImage,
    walletTier: customer.tier,
    walletStatus: customer.dormant ? 'dormant' : 'active',
    availableBalance: customer.balance,
    viban: customer.iban,
    otpTimeout: 120,
    walletRisk: customer.walletRisk,
  });
}

/** What decides where the customer goes next. */
const rules = ({
  walletNumber,
  bioRecognition,
  basicTier,
  idExpired,
  dormant,
  accountBasicInfoCompleted,
  nationalAddressComplete,
  passwordMigrated,
}: Customer): Partial<Customer> => ({
  walletNumber,
  bioRecognition,
  basicTier,
  idExpired,
  dormant,
  accountBasicInfoCompleted,
  nationalAddressComplete,
  passwordMigrated,
});

export default family;
