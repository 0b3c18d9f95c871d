import { randomUUID } from 'node:crypto';
import { isDeepStrictEqual } from 'node:util';
import Big from 'big.js';
import { sendCode, takeCode } from '../bank/codes.ts';
import type { Call, Family } from '../bank/family.ts';
import { book, requireRoom, type Booking } from '../bank/ledger.ts';
import { CODES, ok, Refusal, type Reply } from '../bank/reply.ts';
import { BANKS, beneficiariesOf } from './beneficiaries.ts';
import { TRANSFER_PURPOSES } from './lists-of-values.ts';

type Quote = {
  feeAmount: string;
  vatAmount: number;
  bankFeeAmount: number;
  bankVatAmount: string;
  transferNetwork: string;
};
type Prepared = { authentication: Reply['authentication']; booking: Booking };

const PATH = 'transfer-management/v1/quorvin-pay/:walletNumber/sarie/transfer';

const family: Family = [
  {
    method: 'GET',
    path: 'cards-management/v1/:walletNumber/fees/sarie',
    answer: ({ query }) => ok(quote(query['amount'], query['bank-code'])),
  },
  {
    method: 'POST',
    path: `${PATH}/prepare`,
    answer: (call) => {
      const booking = bookingOf(call);
      requireRoom(call.customer, booking);
      const authentication = {
        transactionId: randomUUID(),
        preferredAuthenticationMethod: 'smsToken',
      };
      const prepared: Prepared = { authentication, booking };
      return ok(
        { otpRef: sendCode('local transfer', call.customer, prepared) },
        { authentication },
      );
    },
  },
  {
    method: 'POST',
    path: `${PATH}/confirm`,
    answer: ({ customer, body }) => {
      const { otpRef, otp } = body;
      const prepared = takeCode<Prepared>('local transfer', customer, otpRef, otp);
      if (!isDeepStrictEqual(body['authentication'], prepared.authentication))
        throw new Refusal(CODES.invalidData);
      return ok({ referenceNumber: book(customer, prepared.booking).transactionRefNumber });
    },
  },
];

/** Part of it goes to the bank that is paid. Amounts come as numbers and as texts. */
function quote(amount: unknown, bankCode: unknown): Quote {
  if (!(Number(amount) > 0)) throw new Refusal(CODES.invalidData);
  const own = new Big(Number(amount)).times('0.002').plus(1).round(2);
  const others = new Big(Number(amount)).times('0.004').plus(2).round(2);
  return {
    feeAmount: own.toFixed(2),
    vatAmount: own.times('0.15').round(2).toNumber(),
    bankFeeAmount: others.toNumber(),
    bankVatAmount: others.times('0.15').toFixed(2),
    transferNetwork: BANKS.find(({ code }) => code === bankCode)?.network ?? 'SARIE',
  };
}

/** What the order comes to, if it is what has been quoted. */
function bookingOf({ customer, body, language }: Call): Booking {
  const { amount, bankCode, transferPurpose } = body;
  const receiver = beneficiariesOf(customer, 'local').find(
    ({ beneficiaryCode }) => beneficiaryCode === body['beneficiaryCode'],
  );
  const bank = receiver?.beneficiaryBankDetail;
  const purpose = TRANSFER_PURPOSES.find(({ code }) => code === transferPurpose);
  const { feeAmount, vatAmount, bankFeeAmount, bankVatAmount, transferNetwork } = quote(
    amount,
    bankCode,
  );
  const isAsQuoted =
    typeof amount === 'number' &&
    body['feesAmount'] === feeAmount &&
    body['vatAmount'] === vatAmount &&
    body['bankFeesAmount'] === bankFeeAmount &&
    body['bankVatAmount'] === bankVatAmount &&
    body['transferNetwork'] === transferNetwork;
  if (
    !isAsQuoted ||
    receiver?.beneficiaryStatus !== 'active' ||
    !bank ||
    bank.bankCode !== bankCode ||
    !purpose
  )
    throw new Refusal(CODES.invalidData);
  return {
    transactionRequestType: `COUT_${transferNetwork}`,
    transactionRequestTypeDesc: purpose[language],
    transactionType: 'DR',
    amount,
    fees: new Big(feeAmount).plus(bankFeeAmount).toFixed(2),
    vat: new Big(vatAmount).plus(bankVatAmount).toFixed(2),
    beneficiaryName: receiver.fullName,
    nickname: receiver.nickname,
    iban: receiver.beneficiaryAccountNumber,
    bankName: bank.bankName,
  };
}

export default family;
