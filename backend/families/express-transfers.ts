import Big from 'big.js';
import { CURRENCIES } from '../bank/abroad.ts';
import type { Call, Family } from '../bank/family.ts';
import { book, newReference, type Booking } from '../bank/ledger.ts';
import { chargesOf, isAsQuoted, prepare, sumOf, takePrepared } from '../bank/remittances.ts';
import { CODES, ok, Refusal } from '../bank/reply.ts';
import { beneficiariesOf } from './beneficiaries.ts';
import { TRANSFER_PURPOSES } from './lists-of-values.ts';

const PATH = 'transfer-management/v1/quorvin-pay/:walletNumber/express/transfer';
const FLOW = 'express transfer';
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
    answer: (call) => prepare(FLOW, call, bookingOf(call)),
  },
  {
    method: 'POST',
    path: `${PATH}/confirm`,
    answer: (call) => {
      const remittanceRefNumber = `QD-${newReference()}`;
      const booking = { ...takePrepared(FLOW, call), remittanceRefNumber };
      const { transactionRefNumber } = book(call.customer, booking);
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
    ...chargesOf(new Big(own), new Big(others)),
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
  const quoted = quote(amount, amountCurrency);
  if (
    !isAsQuoted(body, quoted) ||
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
    ...sumOf(quoted),
    beneficiaryName: receiver.fullName,
    nickname: receiver.nickname,
  };
}

export default family;
