/*
 * Quotes, prepares and confirms a transfer to a local beneficiary. Preparing works the quote out
 * again and refuses an order that differs from it; the confirmation then books what takePrepared
 * returns for the same flow. The confirmation works nothing out anew, so all checks of the order
 * belong in the first step.
 */
import Big from 'big.js';
import type { Call, Family } from '../bank/family.ts';
import { book, type Booking } from '../bank/ledger.ts';
import { chargesOf, isAsQuoted, prepare, sumOf, takePrepared } from '../bank/remittances.ts';
import { CODES, ok, Refusal } from '../bank/reply.ts';
import { BANKS, beneficiariesOf } from './beneficiaries.ts';
import { TRANSFER_PURPOSES } from './lists-of-values.ts';

const PATH = 'transfer-management/v1/quorvin-pay/:walletNumber/sarie/transfer';
const FLOW = 'local transfer';

const family: Family = [
  {
    method: 'GET',
    path: 'cards-management/v1/:walletNumber/fees/sarie',
    answer: ({ query }) => ok(quote(query['amount'], query['bank-code'])),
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
      const { transactionRefNumber } = book(call.customer, takePrepared(FLOW, call));
      return ok({ referenceNumber: transactionRefNumber });
    },
  },
];

function quote(amount: unknown, bankCode: unknown) {
  // Put as a negation so that a missing or unreadable amount, which becomes NaN, is refused along
  // with zero and less.
  if (!(Number(amount) > 0)) throw new Refusal(CODES.invalidData);
  // Each charge is a share of the amount and a fixed part. For 1000 the first is 2 + 1 = 3 and the
  // second 4 + 2 = 6.
  const own = new Big(Number(amount)).times('0.002').plus(1).round(2);
  const others = new Big(Number(amount)).times('0.004').plus(2).round(2);
  return {
    ...chargesOf(own, others),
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
  // An amount sent as a text passes here, as it must for the call that only asks for the fees. The
  // order itself needs a number, which the next test demands. That test also ties the bank code,
  // from which the network follows, to the beneficiary's own bank.
  const quoted = quote(amount, bankCode);
  if (
    typeof amount !== 'number' ||
    !isAsQuoted(body, quoted) ||
    body['transferNetwork'] !== quoted.transferNetwork ||
    receiver?.beneficiaryStatus !== 'active' ||
    !bank ||
    bank.bankCode !== bankCode ||
    !purpose
  )
    throw new Refusal(CODES.invalidData);
  return {
    transactionRequestType: `COUT_${quoted.transferNetwork}`,
    transactionRequestTypeDesc: purpose[language],
    transactionType: 'DR',
    amount,
    ...sumOf(quoted),
    beneficiaryName: receiver.fullName,
    nickname: receiver.nickname,
    iban: receiver.beneficiaryAccountNumber,
    bankName: bank.bankName,
  };
}

export default family;
