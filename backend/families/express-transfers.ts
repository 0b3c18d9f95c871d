import { randomUUID } from 'node:crypto';
import { isDeepStrictEqual } from 'node:util';
import Big from 'big.js';
import { CURRENCIES } from '../bank/abroad.ts';
import { sendCode, takeCode } from '../bank/codes.ts';
import type { Call, Family } from '../bank/family.ts';
import { book, newReference, requireRoom, type Booking } from '../bank/ledger.ts';
import { CODES, ok, Refusal, type Reply } from '../bank/reply.ts';
import { beneficiariesOf } from './beneficiaries.ts';
import { TRANSFER_PURPOSES } from './lists-of-values.ts';

type Prepared = { authentication: Reply['authentication']; booking: Booking };

const PATH = 'transfer-management/v1/quorvin-pay/:walletNumber/express/transfer';
/** Up to how many riyals, and the fees: the wallet's own and that of the bank abroad. */
const STEPS = [
  { upTo: 500, own: 5, others: 2 },
  { upTo: 1500, own: 8, others: 4 },
  { upTo: Infinity, own: 12, others: 6 },
];

const family: Family = [
  {
    method: 'GET',
    path: 'cards-management/v1/:walletNumber/fees/express',
    answer: ({ query }) => ok(quote(query['source-amount'], query['target-currency'])),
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
      const otpRef = sendCode('express transfer', call.customer, prepared);
      return ok({ otpRef }, { authentication });
    },
  },
  {
    method: 'POST',
    path: `${PATH}/confirm`,
    answer: ({ customer, body }) => {
      const { otpRef, otp } = body;
      const prepared = takeCode<Prepared>('express transfer', customer, otpRef, otp);
      if (!isDeepStrictEqual(body['authentication'], prepared.authentication))
        throw new Refusal(CODES.invalidData);
      const remittanceRefNumber = `QD-${newReference()}`;
      const { transactionRefNumber } = book(customer, { ...prepared.booking, remittanceRefNumber });
      return ok({
        referenceNumber: transactionRefNumber,
        remittanceReferenceNumber: remittanceRefNumber,
      });
    },
  },
];

/** For an amount in riyals. */
function quote(source: unknown, currency: unknown) {
  const amount = Number(source);
  const rate = CURRENCIES[String(currency)]?.rate;
  if (!(amount > 0) || !rate) throw new Refusal(CODES.invalidData);
  const { own, others } = STEPS.find(({ upTo }) => amount <= upTo)!;
  return {
    feeAmount: own.toFixed(2),
    vatAmount: new Big(own).times('0.15').toNumber(),
    bankFeeAmount: others,
    bankVatAmount: new Big(others).times('0.15').toFixed(2),
    exchangeRate: new Big(1).div(rate).round(4).toNumber(),
    principleCurrency: currency,
    principleAmount: new Big(amount).times(rate).toFixed(2),
  };
}

/** What the order comes to, if it is what has been quoted. */
function bookingOf({ customer, body, language }: Call): Booking {
  const { amount, amountCurrency, transferPurpose } = body;
  const receiver = beneficiariesOf(customer, 'quorvin-express').find(
    ({ beneficiaryCode }) => beneficiaryCode === body['beneficiaryCode'],
  );
  const purpose = TRANSFER_PURPOSES.find(({ code }) => code === transferPurpose);
  const { feeAmount, vatAmount, bankFeeAmount, bankVatAmount } = quote(amount, amountCurrency);
  const isAsQuoted =
    body['feesAmount'] === feeAmount &&
    body['vatAmount'] === vatAmount &&
    body['bankFeesAmount'] === bankFeeAmount &&
    body['bankVatAmount'] === bankVatAmount;
  if (
    !isAsQuoted ||
    receiver?.beneficiaryStatus !== 'active' ||
    receiver.currency !== amountCurrency ||
    !purpose
  )
    throw new Refusal(CODES.invalidData);
  return {
    transactionRequestType: 'COUT_EXPRESS',
    transactionRequestTypeDesc: purpose[language],
    transactionType: 'DR',
    amount: amount as string | number,
    fees: new Big(feeAmount).plus(bankFeeAmount).toFixed(2),
    vat: new Big(vatAmount).plus(bankVatAmount).toFixed(2),
    beneficiaryName: receiver.fullName,
    nickname: receiver.nickname,
  };
}

export default family;
