import { HttpTestingController } from '@angular/common/http/testing';
import { DestroyRef } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { RouterTestingHarness } from '@angular/router/testing';
import { PayAlertService } from '@quorvin-mobile/ui';
import { PaymentSheetKit } from '@quorvin-mobile/utility';
import { BACKEND_URL, eventually } from '../../../libs/utility/src/lib/testing/frame';
import {
  address,
  facts,
  page,
  requestTo,
  startFeature,
  SUCCESS,
} from '../pay-shared/testing/feature';
import PayAddBalanceModule from './pay-add-balance.module';
import { ApplePayAddBalanceService, ApplePayTopUp } from './service/apple-pay-add-balance.service';

const FLOW = '/add-balance/apple-pay-';
const CHECK_OUT = 'cards-management/v1/9660000001/applepay-topup/check-out';
const FEES_OF = 'cards-management/v1/9660000001/fees/applepay-topup';
const FEES = { feeAmount: '1.00', vatAmount: '0.15', bankFeeAmount: 0.5, bankVatAmount: 0.08 };
const VISA: ApplePayTopUp = { cardBrand: 'VISA', amount: 100, ...FEES };
const TOKEN = { paymentData: { version: 'EC_v1' }, transactionIdentifier: '7' };

const sheet = {
  check: vi.fn<PaymentSheetKit['check']>(),
  pay: vi.fn<PaymentSheetKit['pay']>(),
};
let harness: RouterTestingHarness;

beforeEach(async () => {
  Object.assign(window, { cordova: {}, paymentSheet: sheet });
  sheet.check.mockReset().mockResolvedValue(undefined);
  sheet.pay.mockReset().mockResolvedValue(JSON.stringify(TOKEN));
  harness = await startFeature('add-balance', PayAddBalanceModule);
});

afterEach(() => {
  delete (window as { cordova?: object }).cordova;
  delete (window as { paymentSheet?: object }).paymentSheet;
});

async function confirm({ cardBrand, amount, ...quote }: ApplePayTopUp): Promise<void> {
  const service = TestBed.inject(ApplePayAddBalanceService);
  service.getQuote({ cardBrand, amount }, TestBed.inject(DestroyRef));
  const query = `?amount=${amount}&card-brand=${cardBrand.toLowerCase()}_apay`;
  (await requestTo(FEES_OF + query)).flush({ status: SUCCESS, response: quote });
  await harness.navigateByUrl(FLOW + 'confirm');
  tapTwice();
}

function tapTwice(): void {
  const button = page().querySelector<HTMLElement>('.foot button')!;
  button.click();
  button.click();
}

it.each<{ name: string; topUp: ApplePayTopUp; asked: object; sent: object; shown: string }>([
  {
    name: 'a Visa card with its fees',
    topUp: VISA,
    asked: { amount: 100, fees: 1.73, total: 101.73, selectedNetwork: 'visa' },
    sent: {
      amount: 100,
      cardBrand: 'visa_apay',
      applePayToken: JSON.stringify(TOKEN.paymentData),
    },
    shown: '101.73',
  },
  {
    name: 'a mada card with the bare amount',
    topUp: { ...VISA, cardBrand: 'MADA', amount: 150.5 },
    asked: { amount: 150.5, fees: 0, total: 150.5, selectedNetwork: 'mada' },
    sent: {
      amount: 150.5,
      cardBrand: 'mada_apay',
      applePayToken: JSON.stringify(TOKEN.paymentData),
    },
    shown: '150.50',
  },
  {
    name: 'a card at the second gateway',
    topUp: { ...VISA, cardBrand: 'MASTER', paymentGateway: 'CLICKPAY' },
    asked: { total: 101.73, selectedNetwork: 'master' },
    sent: { amount: 100, cardBrand: 'master_apay', clickPayApplePayToken: TOKEN },
    shown: '101.73',
  },
])('charges $name', async ({ topUp, asked, sent, shown }) => {
  await confirm(topUp);
  const request = await requestTo(CHECK_OUT);
  expect(sheet.pay).toHaveBeenCalledExactlyOnceWith(expect.objectContaining(asked));
  const { deviceInfo, ...body } = JSON.parse(JSON.stringify(request.request.body));
  expect(deviceInfo).toBeDefined();
  expect(body).toEqual(sent);

  request.flush({
    status: SUCCESS,
    response: { transactionRefNumber: 'AP-7' },
  });
  // The button stands until the receipt does.
  tapTwice();
  await eventually(() => expect(page().querySelector('.summary')!.textContent).toContain('AP-7'));
  expect(page().querySelector('.amount-main')!.textContent).toBe(topUp.amount.toFixed(2));
  expect(facts()['Total amount']).toContain(shown);
  expect(sheet.pay).toHaveBeenCalledOnce();
  await harness.navigateByUrl(FLOW + 'confirm');
  expect(address()).toBe('/home');
});

it.each<{ name: string; arrange: () => void; told: number }>([
  {
    name: 'the customer cancels',
    arrange: () => sheet.pay.mockRejectedValue('Payment cancelled'),
    told: 0,
  },
  { name: 'the sheet fails', arrange: () => sheet.pay.mockRejectedValue('No network'), told: 1 },
  { name: 'no token arrives', arrange: () => sheet.pay.mockResolvedValue('<html>'), told: 1 },
  {
    name: 'the phone cannot pay',
    arrange: () => sheet.check.mockRejectedValue('Not set up'),
    told: 1,
  },
])('charges nothing when $name, and lets the customer try again', async ({ arrange, told }) => {
  const error = vi.spyOn(TestBed.inject(PayAlertService), 'error');
  arrange();
  await confirm(VISA);
  await eventually(() => expect(error).toHaveBeenCalledTimes(told));
  await harness.fixture.whenStable();
  TestBed.inject(HttpTestingController).expectNone(BACKEND_URL + CHECK_OUT);

  sheet.check.mockResolvedValue(undefined);
  sheet.pay.mockResolvedValue(JSON.stringify(TOKEN));
  tapTwice();
  await requestTo(CHECK_OUT);
});

it('offers no second payment after a lost answer', async () => {
  await confirm(VISA);
  const request = await requestTo(CHECK_OUT);
  request.error(new ProgressEvent('error'));
  await harness.navigateByUrl('/elsewhere');
  await harness.navigateByUrl(FLOW + 'confirm');
  expect(address()).toBe('/home');
});
