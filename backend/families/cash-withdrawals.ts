import Big from 'big.js';
import type { Family } from '../bank/family.ts';
import { book } from '../bank/ledger.ts';
import { CODES, ok, Refusal } from '../bank/reply.ts';

type Withdrawal = { terminal?: string; amount?: string; feeAmount?: number; vatAmount?: number };

/** The one machine that hands out cash. */
const TERMINAL = '12345';
/** No machine has so much. */
const TOO_MUCH = 900;

const family: Family = [
  {
    method: 'GET',
    path: 'cards-management/v1/:walletNumber/fees/cash-withdraw',
    answer: ({ query }) => {
      const { fees, vat } = chargesOf(query['amount'] ?? '');
      return ok({ feeAmount: fees, vatAmount: vat, bankFeeAmount: 0, bankVatAmount: 0 });
    },
  },
  {
    method: 'POST',
    path: 'cards-management/v1/:walletNumber/atm/withdraw',
    answer: ({ customer, body }) => {
      const { terminal, amount = '', feeAmount, vatAmount } = body as Withdrawal;
      const { fees, vat } = chargesOf(amount);
      if (terminal !== TERMINAL || feeAmount !== fees || vatAmount !== vat)
        throw new Refusal(CODES.invalidData);
      const { transactionRefNumber } = book(customer, {
        transactionRequestType: 'COUT_ATM',
        transactionType: 'DR',
        amount,
        fees,
        vat,
        terminalId: terminal,
      });
      return ok({ referenceNumber: transactionRefNumber });
    },
  },
];

/** The smallest amount is free. */
function chargesOf(amount: string): { fees: number; vat: number } {
  if (!/^\d+(\.\d+)?$/.test(amount)) throw new Refusal(CODES.invalidData);
  const value = new Big(amount);
  if (value.lte(0) || !value.mod(100).eq(0)) throw new Refusal(CODES.invalidData);
  if (value.eq(TOO_MUCH)) throw new Refusal(CODES.limitExceeded);
  return value.eq(100) ? { fees: 0, vat: 0 } : { fees: 5.5, vat: 0.83 };
}

export default family;
