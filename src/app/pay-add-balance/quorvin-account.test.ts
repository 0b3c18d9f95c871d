import { HttpTestingController, TestRequest } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { RouterTestingHarness } from '@angular/router/testing';
import { BACKEND_URL, eventually } from '../../../libs/utility/src/lib/testing/frame';
import {
  address,
  page,
  requestTo,
  startFeature,
  SUCCESS,
  type,
} from '../pay-shared/testing/feature';
import PayAddBalanceModule from './pay-add-balance.module';
import {
  QuorvinAddBalanceService,
  QuorvinBankAccount,
} from './service/quorvin-add-balance.service';

const WALLET = 'cards-management/v1/9660000001/';
const AMOUNT = '/add-balance/add-amount-account';
const CONFIRM = '/add-balance/add-balance-confirm-quorvin';

const accountOf = (accountIndex: string): QuorvinBankAccount => ({
  accountNumebr: `10${accountIndex}`,
  availableBalance: 1500,
  currencyDesc: 'SAR',
  accountIndex,
});

let harness: RouterTestingHarness;

beforeEach(async () => {
  harness = await startFeature('add-balance', PayAddBalanceModule);
});

const button = (): HTMLButtonElement => page().querySelector('.foot button')!;
const nextTo = (path: string): Promise<TestRequest> => requestTo(WALLET + path);

async function order(
  accounts: QuorvinBankAccount[],
  tapped: number,
  amount: string,
): Promise<void> {
  TestBed.inject(QuorvinAddBalanceService).addBalQuorvinAccDetails.set({ accounts });
  await harness.navigateByUrl(AMOUNT);
  page().querySelectorAll<HTMLElement>('pay-choice .row')[tapped].click();
  type('amount', amount);
  button().click();
  await eventually(() => expect(address()).toBe(CONFIRM));
}

it('takes what the customer sees from the chosen account, once the bank has named its fees', async () => {
  await order([accountOf('1'), accountOf('2')], 1, '12.5');
  const refused = await nextTo('fees/quorvin-topup?amount=12.5');
  refused.flush({ status: { type: 'SUCCESS', code: 'E200055' } });
  await eventually(() => expect(page().querySelector('.notice')).not.toBeNull());
  expect(button().disabled).toBe(true);

  page().querySelector<HTMLElement>('.notice button')!.click();
  const response = { feeAmount: '1', vatAmount: '0.15', bankFeeAmount: 0.1, bankVatAmount: '0.2' };
  (await nextTo('fees/quorvin-topup?amount=12.5')).flush({ status: SUCCESS, response });
  await eventually(() => expect(page().querySelector('pay-rows')!.textContent).toContain('1.45'));
  button().click();
  button().click();
  const { body } = (await nextTo('quorvin-topup')).request;
  expect(body).toEqual({ amount: 12.5, accountIndex: '2', deviceInfo: expect.anything() });
});

it.each<{ name: string; answer: (request: TestRequest) => void; end: string }>([
  {
    name: 'a top-up',
    answer: (request) => request.flush({ status: SUCCESS, response: { referenceNumber: 'QA-7' } }),
    end: '/home',
  },
  {
    name: 'a lost answer',
    answer: (request) => request.error(new ProgressEvent('error')),
    end: '/home',
  },
  {
    name: 'a refusal',
    answer: (request) => request.flush({ status: { type: 'ERROR', code: 'E200055' } }),
    end: AMOUNT,
  },
])('after $name the way back to the amount ends at $end', async ({ answer, end }) => {
  await order([accountOf('1')], 0, '10');
  (await nextTo('fees/quorvin-topup?amount=10')).flush({ status: SUCCESS, response: {} });
  await eventually(() => expect(button().disabled).toBe(false));
  button().click();
  answer(await nextTo('quorvin-topup'));
  // The button stands until the next screen does.
  if (end === '/home') button().click();
  TestBed.inject(HttpTestingController).expectNone(BACKEND_URL + WALLET + 'quorvin-topup');
  await harness.fixture.whenStable();
  await harness.navigateByUrl(AMOUNT);
  expect(address()).toBe(end);
});
