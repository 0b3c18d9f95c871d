import { sendCode, takeCode } from '../bank/codes.ts';
import type { Call, Family } from '../bank/family.ts';
import { CODES, ok, Refusal } from '../bank/reply.ts';

const PATH = 'core-management/v1/user/:walletNumber/quorvin-login';

/** Every customer's login to internet banking. */
const LOGIN = { username: 'customer', password: 'Riyadh-24' };
/** What a bank token shows in place of a code by SMS. */
const TOKEN = '123456';

const family: Family = [
  {
    method: 'POST',
    path: `${PATH}/prepare`,
    answer: (call) => {
      logIn(call);
      const { walletNumber, firstName, fatherName } = call.customer;
      const transactionId = sendCode('bank login', call.customer);
      return ok(
        {
          cif: `7${walletNumber}`,
          userId: LOGIN.username,
          quorvinId: walletNumber,
          firstName,
          fatherName,
        },
        { authentication: { transactionId, preferredAuthenticationMethod: 'smsToken' } },
      );
    },
  },
  {
    method: 'POST',
    path: `${PATH}/confirm`,
    answer: (call) => {
      logIn(call);
      const { info, type, transactionId } = call.body['authentication'] as Record<string, unknown>;
      const code = type === 'token' ? TOKEN : undefined;
      takeCode('bank login', call.customer, transactionId, info, code);
      const { walletNumber } = call.customer;
      const accounts = [
        { accountNumebr: `1${walletNumber}`, availableBalance: 15400.5, accountIndex: '1' },
        { accountNumebr: `2${walletNumber}`, availableBalance: 320, accountIndex: '2' },
      ];
      return ok({ accounts: accounts.map((account) => ({ ...account, currencyDesc: 'SAR' })) });
    },
  },
];

function logIn({ session, body }: Call): void {
  const { username, password } = LOGIN;
  if (session.open(body['username']) !== username || session.open(body['password']) !== password)
    throw new Refusal(CODES.wrongLogin);
}

export default family;
