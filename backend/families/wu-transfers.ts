import { randomInt, randomUUID } from 'node:crypto';
import Big from 'big.js';
import { CURRENCIES } from '../bank/abroad.ts';
import { sendCode, takeCode } from '../bank/codes.ts';
import type { Call, Family } from '../bank/family.ts';
import { book, newReference, requireRoom, type Booking } from '../bank/ledger.ts';
import { chargesOf, sumOf } from '../bank/remittances.ts';
import { CODES, ok, Refusal, SUCCESS } from '../bank/reply.ts';
import { listed } from '../bank/words.ts';
import { beneficiaryOf, type Beneficiary } from './beneficiaries.ts';
import { entries, TRANSFER_PURPOSES } from './lists-of-values.ts';

type Prepared = { wuSessionId: string; transactionId: string; booking: Booking };

const PATH = 'transfer-management/v1/quorvin-pay/beneficiaries/:code/wu';
/** In riyals, for one transfer. */
const LIMIT = 5000;
/** Takes ten riyals off the network's fee. */
const DISCOUNT_CODE = 'SALAM10';
/** Has expired: the bank says so, and quotes without it. */
const EXPIRED_CODE = 'EID2020';

const REASONS = entries([
  '11 | Family support | إعالة الأسرة',
  '12 | Education | تعليم',
  '13 | Medical treatment | علاج',
  '14 | Savings | ادخار',
]);

const family: Family = [
  {
    method: 'GET',
    path: `${PATH}/metadata`,
    answer: ({ language }) =>
      ok({
        transferPurposeList: listed(TRANSFER_PURPOSES, language),
        transferReasonList: listed(REASONS, language),
      }),
  },
  {
    method: 'POST',
    path: `${PATH}/fees-inquiry`,
    answer: ({ customer, params, body }) => {
      const { amount, amountCurrency, promoCode } = body;
      const receiver = beneficiaryOf(customer, params['code']);
      const status =
        promoCode === EXPIRED_CODE ? { ...SUCCESS, type: 'WARNING' as const } : SUCCESS;
      return ok(quote(receiver, amount, amountCurrency, promoCode), { status });
    },
  },
  {
    method: 'POST',
    path: `${PATH}/validate`,
    answer: (call) => {
      const prepared: Prepared = {
        wuSessionId: randomUUID(),
        transactionId: randomUUID(),
        booking: bookingOf(call),
      };
      const { wuSessionId, transactionId, booking } = prepared;
      requireRoom(call.customer, booking);
      const otpRef = sendCode('wu transfer', call.customer, prepared);
      return ok({ otpRef, wuSessionId }, { authentication: { transactionId } });
    },
  },
  {
    method: 'POST',
    path: `${PATH}/transfer`,
    answer: ({ customer, body }) => {
      const { otpRef, otp, wuSessionId, authentication } = body;
      const prepared = takeCode<Prepared>('wu transfer', customer, otpRef, otp);
      if (wuSessionId !== prepared.wuSessionId || authentication !== prepared.transactionId)
        throw new Refusal(CODES.invalidData);
      const mtcn = String(randomInt(1e9, 1e10));
      const booking = { ...prepared.booking, mtcn, remittanceRefNumber: `WU-${newReference()}` };
      return ok({ mtcn, referenceNumber: book(customer, booking).transactionRefNumber });
    },
  },
];

function quote(receiver: Beneficiary, typed: unknown, typedIn: unknown, promoCode: unknown) {
  const { currency = '' } = receiver;
  const amount = Number(typed);
  const isKnown = !promoCode || promoCode === DISCOUNT_CODE || promoCode === EXPIRED_CODE;
  if (!(amount > 0) || !isKnown || (typedIn !== 'SAR' && typedIn !== currency))
    throw new Refusal(CODES.invalidData);
  const { rate } = CURRENCIES[currency];
  const isInRiyals = typedIn === 'SAR';
  const other = isInRiyals ? new Big(amount).times(rate) : new Big(amount).div(rate);
  const riyals = isInRiyals ? new Big(amount) : other.round(2);
  if (riyals.gt(LIMIT)) throw new Refusal(CODES.limitExceeded);
  const discount = promoCode === DISCOUNT_CODE ? 10 : 0;
  const own = riyals.times('0.002').plus(3).round(2);
  return {
    ...chargesOf(own, new Big(15 - discount)),
    promoDiscount: discount,
    exchangeRate: rate,
    principleCurrency: currency,
    principleAmount: other.toFixed(2),
  };
}

/** What the order comes to, if it is what has been quoted. */
function bookingOf({ customer, params, body, language }: Call): Booking {
  const receiver = beneficiaryOf(customer, params['code']);
  const { amount, amountCurrency, promoCode, wuQuestion, wuAnswer } = body;
  const typedIn = (amountCurrency as { code?: string } | undefined)?.code;
  const quoted = quote(receiver, amount, typedIn, promoCode);
  const { feeAmount, vatAmount, bankFeeAmount, bankVatAmount, promoDiscount } = quoted;
  const reason = REASONS.find(({ code }) => code === body['wuTransactionReason']);
  const isAsQuoted =
    typeof amount === 'number' &&
    body['feeAmount'] === feeAmount &&
    body['vatAmount'] === vatAmount &&
    body['bankFeeAmount'] === bankFeeAmount &&
    body['bankVatAmount'] === bankVatAmount &&
    body['promoDiscount'] === promoDiscount;
  if (
    !isAsQuoted ||
    receiver.beneficiaryStatus !== 'active' ||
    !reason ||
    !TRANSFER_PURPOSES.some(({ code }) => code === body['transferPurposeCode']) ||
    (receiver.countryCode === 'ZA' && !(wuQuestion && wuAnswer))
  )
    throw new Refusal(CODES.invalidData);
  const [sent, received] =
    typedIn === 'SAR' ? [amount, quoted.principleAmount] : [quoted.principleAmount, amount];
  return {
    transactionRequestType: 'COUT_WU',
    transactionRequestTypeDesc: reason[language],
    transactionType: 'DR',
    amount: sent,
    ...sumOf(quoted),
    beneficiaryName: receiver.fullName,
    nickname: receiver.nickname,
    beneficiaryCode: receiver.beneficiaryCode,
    receivedAmount: received,
    receivedCurrency: receiver.currency,
    receiverCountry: receiver.countryCode,
  };
}

export default family;
