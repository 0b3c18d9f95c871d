import { fullName, type Customer } from '../bank/customer.ts';
import { findCustomer } from '../bank/customers.ts';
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
      const customer = findCustomer({ mobileNumber: session.open(body['username']) });
      return login(session, customer, session.open(body['password']));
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

function login(session: Session, customer: Customer | undefined, passcode: string): Reply {
  if (!customer?.hasWallet) throw new Refusal(CODES.wrongLogin);
  if (customer.lockedFor) throw new Refusal(`${CODES.locked}.${customer.lockedFor}`);
  if (customer.passcode !== passcode) {
    customer.failedLogins++;
    throw new Refusal(customer.failedLogins >= ATTEMPTS ? CODES.attemptsUsedUp : CODES.wrongLogin);
  }
  customer.failedLogins = 0;
  session.customer = customer;
  const { firstName, fatherName, familyName, poiNumber, walletNumber, profileImage } = customer;
  return ok({
    firstName,
    fatherName,
    familyName,
    fullName: fullName(customer),
    poiNumber,
    walletNumber,
    profileImage,
    walletTier: customer.tier,
    walletStatus: customer.dormant ? 'dormant' : 'active',
    availableBalance: customer.balance,
    viban: customer.iban,
    bioRecognition: customer.bioRecognition,
    otpTimeout: 120,
    basicTier: customer.basicTier,
    idExpired: customer.idExpired,
    dormant: customer.dormant,
    accountBasicInfoCompleted: customer.accountBasicInfoCompleted,
    nationalAddressComplete: customer.nationalAddressComplete,
    passwordMigrated: customer.passwordMigrated,
    walletRisk: 'L',
  });
}

export default family;
