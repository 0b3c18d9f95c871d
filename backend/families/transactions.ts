/*
 * Lists a customer's movements, filtered and paged, and makes a VAT invoice for a single one. The
 * list passes through matches, then the page limits, and then byDay if the request asks for
 * groups. Movements are read only and are expected newest first, since byDay turns the order of
 * the days round.
 */
import type { Customer } from '../bank/customer.ts';
import type { Family } from '../bank/family.ts';
import type { Movement } from '../bank/ledger.ts';
import { writePdf } from '../bank/pdf.ts';
import { CODES, ok, Refusal } from '../bank/reply.ts';

const family: Family = [
  {
    method: 'GET',
    path: 'core-management/v1/:walletNumber/transaction',
    answer: ({ customer, query }) => {
      const found = customer.movements.filter(matches(query));
      // The offset counts from 1: offset 11 with max-records 10 skips ten rows and returns the
      // 11th to the 20th. The page is cut before grouping, so one day can be split over two pages.
      const first = Number(query['offset'] ?? 1) - 1;
      const transactions = found.slice(first).slice(0, Number(query['max-records']));
      if (query['group']) return ok({ transactionsByDate: byDay(transactions) });
      // Counts every match, not just the rows of this page.
      return ok({ transactions }, { paginationInfo: { matchedRecords: String(found.length) } });
    },
  },
  {
    method: 'GET',
    path: 'core-management/v1/transaction/:walletNumber/vat-invoice',
    answer: ({ customer, query }) => {
      // The date must begin the stored timestamp, so here it comes year first, unlike the period
      // of the list. The number and the date must both fit.
      const movement = customer.movements.find(
        ({ transactionRefNumber, transactionDateTime }) =>
          transactionRefNumber === query['transaction-id'] &&
          transactionDateTime.startsWith(query['transaction-date']),
      );
      if (!movement) throw new Refusal(CODES.invalidData);
      return ok({
        invoice: writePdf(invoice(customer, movement)).toString('base64'),
        docName: `VAT-${movement.transactionRefNumber}.pdf`,
      });
    },
  },
];

/** The period comes as DD-MM-YYYY, both days included. */
function matches(query: Record<string, string>): (movement: Movement) => boolean {
  // Turning 05-03-2024 into 2024-03-05 lets plain string comparison follow the calendar. A missing
  // end stays undefined and leaves the period open on that side.
  const [from, to] = ['from-date', 'to-date'].map((end) =>
    query[end]?.split('-').reverse().join('-'),
  );
  const type = query['trx-req-type'];
  return ({ transactionRequestType, transactionDateTime }) => {
    const day = transactionDateTime.slice(0, 10);
    return (
      (!type || type === transactionRequestType) && (!from || day >= from) && (!to || day <= to)
    );
  };
}

/** The oldest day first, as DD-MM-YYYY; within a day the newest row. */
function byDay(movements: Movement[]): { date: string; value: Movement[] }[] {
  // A set keeps the order of first appearance, so newest-first rows give newest-first days, which
  // the reverse then turns round.
  const days = new Set(movements.map(dayOf));
  return [...days].reverse().map((day) => ({
    date: day.split('-').reverse().join('-'),
    value: movements.filter((movement) => dayOf(movement) === day),
  }));
}

const dayOf = ({ transactionDateTime }: Movement): string => transactionDateTime.slice(0, 10);

/** Names the wallet, as the customer's name may be in Arabic. */
const invoice = ({ walletNumber }: Customer, movement: Movement): string[] => [
  'QuorvinPay - VAT invoice',
  `Wallet: ${walletNumber}`,
  `Transaction: ${movement.transactionRefNumber}`,
  `Date: ${movement.transactionDateTime.slice(0, 10)}`,
  `Amount: SAR ${movement.amount.toFixed(2)}`,
  `Fees: SAR ${movement.feesAmount.toFixed(2)}`,
  `VAT: SAR ${movement.vatAmount.toFixed(2)}`,
];

export default family;
