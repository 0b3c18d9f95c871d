/*
 * Shows a customer's points and turns them into wallet money in two steps. Prepare sends a code,
 * and confirm takes it back under the same 'points' purpose, books a credit and lowers the
 * balance. The balance is a mutable record that account gets through memory, so confirm relies on
 * memory handing back the same record each time.
 */
import Big from 'big.js';
import { sendCode, takeCode } from '../bank/codes.ts';
import { memory, type Customer } from '../bank/customer.ts';
import type { Family } from '../bank/family.ts';
import { book } from '../bank/ledger.ts';
import { CODES, ok, Refusal } from '../bank/reply.ts';

const PATH = 'cards-management/v1/:walletNumber/bevola-topup';
const POINTS_PER_RIYAL = 100;

const family: Family = [
  { method: 'GET', path: `${PATH}/is-active`, answer: () => ok({ bevolaStatus: 'ACTIVE' }) },
  {
    method: 'GET',
    path: `${PATH}/get-points`,
    answer: ({ customer }) => {
      if (!customer.hasPoints) return ok({ bevolaStatus: 'USER_DOES_NOT_HAVE_BEVOLA_ACCOUNT' });
      const { points } = account(customer);
      return ok({
        bevolaStatus: 'ACTIVE',
        bevolaPoints: points,
        amount: new Big(points).div(POINTS_PER_RIYAL).toNumber(),
        exchangeRate: POINTS_PER_RIYAL,
      });
    },
  },
  {
    method: 'POST',
    path: `${PATH}/redeem-points/prepare`,
    answer: ({ customer }) => {
      const otpRef = sendCode('points', customer);
      return ok({ otpRef, phoneNumber: customer.mobileNumber });
    },
  },
  {
    method: 'POST',
    path: `${PATH}/redeem-points/confirm`,
    answer: ({ customer, body, language }) => {
      const { redeemPoints, redeemAmount } = body as Record<string, number>;
      const own = account(customer);
      // The amount is priced in whole points, rounded down: 12.50 riyals cost 1250. The request
      // may give up more points than the price but not fewer, and never more than the customer
      // owns.
      const price = new Big(redeemAmount).times(POINTS_PER_RIYAL).round(0, Big.roundDown);
      const isWorthIt = redeemPoints > 0 && price.lte(redeemPoints) && redeemPoints <= own.points;
      if (!customer.hasPoints || !isWorthIt) throw new Refusal(CODES.invalidData);
      takeCode('points', customer, body['otpRef'], body['otp']);
      book(customer, {
        transactionRequestType: 'CIN_BEVOLA',
        transactionRequestTypeDesc: `${redeemPoints} ${language === 'en' ? 'points' : 'نقطة'}`,
        transactionType: 'CR',
        amount: redeemAmount,
      });
      // Comes after the code and the booking, so a refusal in either leaves the points as they
      // were.
      own.points -= redeemPoints;
      return ok({ redeemPoints, redeemAmount });
    },
  },
];

/** What the customer has gathered in the points programme. */
const account = (customer: Customer): { points: number } =>
  memory(customer, 'points', () => ({ points: 12500 }));

export default family;
