/*
 * Tops up the wallet from the customer's accounts in internet banking. Prepare checks the login
 * and sends a code, confirm checks the login again together with the code and lists the accounts,
 * and the top-up names one of them by its `accountIndex`. The accounts are kept per customer
 * through `memory`, and a top-up lowers the balance on the kept object.
 */
import Big from 'big.js';
import { sendCode, takeCode } from '../bank/codes.ts';
import { memory, type Customer } from '../bank/customer.ts';
import type { Call, Family } from '../bank/family.ts';
import { book } from '../bank/ledger.ts';
import { CODES, ok, Refusal } from '../bank/reply.ts';

/**
 * These names go out on the wire as they stand, since confirm spreads the whole account into its
 * answer; renaming one changes the reply.
 */
type Account = { accountNumebr: string; availableBalance: number; accountIndex: string };

const PATH = 'core-management/v1/user/:walletNumber/quorvin-login';
const TOPUP = 'cards-management/v1/:walletNumber';

/** Every customer's login to internet banking. */
const LOGIN = { username: 'customer', password: 'Riyadh-24' };
/** What a bank token shows in place of a code by SMS. */
const TOKEN = '123456';
const FEES = { feeAmount: '1.00', vatAmount: '0.15' };

const family: Family = [
  {
    method: 'POST',
    path: `${PATH}/prepare`,
    answer: (call) => {
      logIn(call);
      const { walletNumber, firstName, fatherName } = call.customer;
      // The client sends this id back inside `authentication` on confirm, where it picks out the
      // code to check.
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
      // Only the type `token` passes a fixed code on; for other types the argument stays
      // undefined.
      const code = type === 'token' ? TOKEN : undefined;
      takeCode('bank login', call.customer, transactionId, info, code);
      const currencyDesc = call.language === 'en' ? 'SAR' : 'ريال سعودي';
      return ok({
        accounts: accountsOf(call.customer).map((account) => ({ ...account, currencyDesc })),
      });
    },
  },
  { method: 'GET', path: `${TOPUP}/fees/quorvin-topup`, answer: () => ok(FEES) },
  {
    method: 'POST',
    path: `${TOPUP}/quorvin-topup`,
    answer: ({ customer, body: { amount, accountIndex } }) => {
      const account = accountsOf(customer).find((one) => one.accountIndex === accountIndex);
      if (!account || typeof amount !== 'number') throw new Refusal(CODES.invalidData);
      // The account pays the amount and both fees, while the wallet is credited with the amount.
      // Decimal arithmetic keeps the limit exact: from 320, an amount of 318.85 leaves 0 and goes
      // through, 319 leaves -0.15 and is refused.
      const left = new Big(account.availableBalance)
        .minus(amount)
        .minus(FEES.feeAmount)
        .minus(FEES.vatAmount);
      if (left.lt(0)) throw new Refusal(CODES.balanceTooLow);
      const { transactionRefNumber } = book(customer, {
        transactionType: 'CR',
        transactionRequestType: 'CIN_WALLET',
        amount,
        fees: FEES.feeAmount,
        vat: FEES.vatAmount,
      });
      // Comes after `book`, so a booking that throws leaves the account as it was.
      account.availableBalance = left.toNumber();
      return ok({
        transactionId: transactionRefNumber,
        referenceNumber: transactionRefNumber,
        totalTransactionAmount: new Big(amount).toFixed(2),
      });
    },
  },
];

const accountsOf = (customer: Customer): Account[] =>
  memory(customer, 'bank accounts', () => [
    {
      accountNumebr: `1${customer.walletNumber}`,
      availableBalance: 15400.5,
      accountIndex: '1',
    },
    { accountNumebr: `2${customer.walletNumber}`, availableBalance: 320, accountIndex: '2' },
  ]);

/**
 * `open` itself refuses a value that can't be decrypted or lacks the session's prefix, with
 * `invalidData`; only a readable but different login ends in `wrongBankLogin`.
 */
function logIn({ session, body }: Call): void {
  const { username, password } = LOGIN;
  if (session.open(body['username']) !== username || session.open(body['password']) !== password)
    throw new Refusal(CODES.wrongBankLogin);
}

export default family;
