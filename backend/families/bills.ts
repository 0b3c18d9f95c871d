import Big from 'big.js';
import { takeCode } from '../bank/codes.ts';
import { memory, type Customer } from '../bank/customer.ts';
import type { Call, Family } from '../bank/family.ts';
import { bankTime, book, newReference, requireRoom, type Movement } from '../bank/ledger.ts';
import { CODES, ok, Refusal, SUCCESS, type Reply } from '../bank/reply.ts';
import { findBiller } from './billers.ts';

type Status = 'BillPaid' | 'BillPartialPd' | 'BillOverPd' | 'BillUnpaid' | 'BillDeactive';
type Bill = {
  id: string;
  nickname: string;
  billerId: string;
  account: string;
  idType: string;
  /** What is still to be paid; some billers name no amount. */
  due?: string;
  dueDate: string;
  status: Status;
  isActive: boolean;
};
/** One of several bills that are paid together. */
type Payable = {
  billIndex: string;
  billerId: string;
  billNumOrBillingAcct: string;
  amount?: string | number;
};

const ROOT = 'bills-management/v1';
const MOST_AT_ONCE = 3;
const DAY = 86_400_000;

/** Saved bills with these accounts are refused, or paid and missing in the answer. */
const REFUSED: Record<string, string> = { '5500112': 'E000112', '5500999': 'E200999' };
const UNTOLD = '5500000';

const family: Family = [
  {
    method: 'GET',
    path: `${ROOT}/quorvinpay/bills/:walletNumber`,
    answer: ({ customer, query, language }) => {
      const wanted = query['billStatus'] === 'ENABLED';
      const bills = billsOf(customer).filter(({ isActive }) => isActive === wanted);
      return ok({ paymentInfoList: bills.map((bill) => onTheWire(bill, language)) });
    },
  },
  { method: 'POST', path: `${ROOT}/quorvin-pay/bill`, answer: addOrActivate },
  {
    method: 'PUT',
    path: `${ROOT}/quorvin-pay/bill`,
    answer: ({ customer, body }) => {
      const bill = billsOf(customer).find(({ id, isActive }) => isActive && id === body['billId']);
      if (!bill) throw new Refusal(CODES.invalidData);
      bill.nickname = String(body['billNickname']);
      return ok();
    },
  },
  {
    method: 'DELETE',
    path: `${ROOT}/quorvin-pay/bill`,
    answer: ({ customer, body }) =>
      remove(customer, ({ id, isActive }) => isActive && id === body['billId']),
  },
  {
    method: 'DELETE',
    path: `${ROOT}/sadad/bill`,
    answer: ({ customer, body }) =>
      remove(customer, (bill) => !bill.isActive && isMeant(bill, body)),
  },
  {
    method: 'POST',
    path: `${ROOT}/adhoc-payment/billers/:billerId/service/:service/bills/:account/check-amount`,
    answer: checkAmount,
  },
  {
    method: 'POST',
    path: `${ROOT}/quorvinPay/multi-payment/bill`,
    answer: ({ customer, body, language }) => {
      const bills = body['billPaymentInfos'] as Payable[] | undefined;
      if (!bills?.length || bills.length > MOST_AT_ONCE) throw new Refusal(CODES.invalidData);
      takeCode('multi-payment', customer, body['otpRef'], body['otp']);
      const results = bills.map((bill) => ({ bill, result: paySaved(customer, bill, language) }));
      const told = results.filter(({ bill }) => bill.billNumOrBillingAcct !== UNTOLD);
      // In another order than sent: results belong to bills by their index.
      return ok({ billPaymentResponses: told.map(({ result }) => result).reverse() });
    },
  },
  {
    method: 'POST',
    path: `${ROOT}/quorvinPay/one-time-payment/bill`,
    answer: ({ customer, body, language }) => {
      const [account, amount] = [body['billNumOrBillingAcct'], body['amount']].map(String);
      // A refused payment leaves its code as it was.
      requireRoom(customer, { transactionType: 'DR', amount });
      takeCode('one-time', customer, body['otpRef'], body['otp']);
      const paid = pay(customer, body['billerId'], account, amount, language);
      if (account.endsWith('9'))
        return { status: { ...SUCCESS, code: 'I000001', desc: 'In progress' }, response: {} };
      return ok(resultOf(paid));
    },
  },
];

function addOrActivate({ customer, body }: Call): Reply {
  const bills = billsOf(customer);
  const known = bills.find((bill) => isMeant(bill, body));
  if (known?.isActive || !findBiller(body['billerId'])) throw new Refusal(CODES.invalidData);
  if (known) {
    known.isActive = true;
    known.status = 'BillUnpaid';
  } else {
    bills.push({
      id: newReference(),
      nickname: String(body['billNickname']),
      billerId: String(body['billerId']),
      account: String(body['billNumOrBillingAcct']),
      idType: String(body['billIdType']),
      due: '150.00',
      dueDate: bankTime(Date.now() + 14 * DAY).slice(0, 10),
      status: 'BillUnpaid',
      isActive: true,
    });
  }
  return ok();
}

function remove(customer: Customer, isMeantToGo: (bill: Bill) => boolean): Reply {
  const bills = billsOf(customer);
  const place = bills.findIndex(isMeantToGo);
  if (place < 0) throw new Refusal(CODES.invalidData);
  bills.splice(place, 1);
  return ok();
}

function checkAmount({ params, language }: Call): Reply {
  const services = findBiller(params['billerId'])?.services ?? [];
  if (!services.some(({ name }) => name[language] === params['service']))
    throw new Refusal(CODES.invalidData);
  const amounts = ['50.00', '100.00', '200.00'];
  const answers: Record<string, object> = {
    '0': { dueAmount: '0.00' },
    '1': {},
    '2': { dueAmount: '100.00', availableAmountList: amounts },
  };
  return ok(answers[params['account'].slice(-1)] ?? { dueAmount: '150.00' });
}

/** One bill's refusal does not stop the others. */
function paySaved(customer: Customer, payable: Payable, language: Call['language']): object {
  const { billIndex, billerId, billNumOrBillingAcct: account, amount = '' } = payable;
  try {
    const bill = billsOf(customer).find((one) => one.isActive && isMeant(one, payable));
    if (!bill || !Number(amount)) throw new Refusal(CODES.invalidData);
    if (REFUSED[account]) throw new Refusal(REFUSED[account]);
    const paid = pay(customer, billerId, account, String(amount), language);
    settle(bill, paid.amount);
    return { billIndex, statusCode: SUCCESS.code, ...resultOf(paid) };
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    return { billIndex, statusCode: error.code };
  }
}

function settle(bill: Bill, paid: number): void {
  const left = new Big(bill.due ?? 0).minus(paid);
  bill.status = left.gt(0) ? 'BillPartialPd' : left.eq(0) ? 'BillPaid' : 'BillOverPd';
  bill.due = (left.gt(0) ? left : new Big(0)).toFixed(2);
}

function pay(
  customer: Customer,
  billerId: unknown,
  account: string,
  amount: string,
  language: Call['language'],
): Movement {
  const biller = findBiller(billerId);
  if (!biller) throw new Refusal(CODES.invalidData);
  return book(customer, {
    transactionRequestType: 'PAY_BILL',
    transactionType: 'DR',
    transactionRequestTypeDesc: `${biller.name[language]} - ${account}`,
    amount,
  });
}

const resultOf = ({ transactionRefNumber, amount }: Movement): object => ({
  transactionId: transactionRefNumber,
  totalAmount: amount.toFixed(2),
});

const isMeant = (
  { billerId, account }: Bill,
  named: { billerId?: unknown; billNumOrBillingAcct?: unknown },
): boolean => billerId === named.billerId && account === named.billNumOrBillingAcct;

function onTheWire(bill: Bill, language: Call['language']): object {
  const biller = findBiller(bill.billerId)!;
  const service = biller.services.find(({ idType }) => idType === bill.idType);
  return {
    billId: bill.id,
    billDesc: bill.nickname,
    billerId: bill.billerId,
    billerName: biller.name[language],
    billNumOrBillingAcct: bill.account,
    billIdType: bill.idType,
    amount: bill.due,
    dueDateTime: bill.dueDate,
    billCycle: 'M',
    svcType: service?.name[language],
    billStatusCode: bill.status,
  };
}

/** Every state of a bill, and every way in which a payment can end. */
const billsOf = (customer: Customer): Bill[] =>
  memory(customer, 'bills', () =>
    [
      ['البيت', '002', '10024517', 'ACCT', 'BillUnpaid', '14.86'],
      ['مياه الاستراحة', '005', '30077120', 'ACCT', 'BillPartialPd', '141.80'],
      ['جوال الوالدة', '014', '0550001234', 'MSISDN', 'BillPaid', undefined],
      ['Home internet', '027', '44120098', 'ACCT', 'BillOverPd', '0.00'],
      ['Old flat', '002', '5500112', 'ACCT', 'BillDeactive', '230.00'],
      ['Shop', '005', '5500999', 'ACCT', 'BillUnpaid', '75.50'],
      ['جوال ماجد', '014', UNTOLD, 'MSISDN', 'BillUnpaid', '60.00'],
      ['Farm', '002', '10031888', 'ACCT', 'BillUnpaid', '320.25'],
      ['بيت الوالد', '005', '30012345', 'ACCT', 'BillOverPd', '0.00'],
    ].map(([nickname, billerId, account, idType, status, due], index) => ({
      id: newReference(),
      nickname: nickname!,
      billerId: billerId!,
      account: account!,
      idType: idType!,
      status: status as Status,
      due,
      dueDate: bankTime(Date.now() + (index * 4 + 3) * DAY).slice(0, 10),
      isActive: index < 7,
    })),
  );

export default family;
