import { HttpTestingController, TestRequest } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { PayAlertService } from '@quorvin-mobile/ui';
import { STATUSCODE } from '@quorvin-mobile/utility';
import { eventually } from '../../../libs/utility/src/lib/testing/frame';
import { OtpService } from '../pay-otp/pay-otp.service';
import { page, startFeature, tellBalance } from '../pay-shared/testing/feature';
import { BalanceService } from '../pay-shared/services/balance.service';
import { TextSharing } from '../pay-shared/services/text-sharing';
import PaySdadModule from './pay-sdad.module';
import { BillPaymentsService } from './service/bill-payments.service';
import { Bill, BillPaymentResult, OneTimePayment, PayableBill } from './service/sdad-records';
import { SdadService } from './service/sdad.service';

const SUCCESS = { type: 'SUCCESS', code: STATUSCODE.SUCCESS };
const CATEGORIES = ['All', 'Utilities', 'Telecom'].map((desc, code) => ({ code: `${code}`, desc }));
const BILLERS = [
  { billerId: 'power', billerDesc: 'Najd Electricity', billerTypeDesc: 'Utilities' },
  { billerId: 'phone', billerDesc: 'Sahra Telecom', billerTypeDesc: 'Telecom' },
];

const bill = (billId: string, amount: string | undefined, members: Partial<Bill> = {}): Bill => ({
  billId,
  billDesc: billId,
  billerId: 'power',
  billerName: 'Najd Electricity',
  billNumOrBillingAcct: `00${billId}`,
  billIdType: 'ACCT',
  amount,
  svcType: 'Consumption',
  billStatusCode: 'BillUnpaid',
  ...members,
});
const BILLS = [
  bill('home', '14.86'),
  bill('farm', '141.80', { billerId: 'phone' }),
  bill('shop', undefined, { billStatusCode: 'BillPaid' }),
  bill('flat', '60.00'),
];

let harness: RouterTestingHarness;

beforeEach(async () => {
  harness = await startFeature('sdad', PaySdadModule);
  // The dashboard has asked for it.
  TestBed.inject(BalanceService).availableBalance.set(1500.5);
});

const texts = (selector: string): (string | undefined)[] =>
  [...page().querySelectorAll(selector)].map(({ textContent }) => textContent?.trim());

function press(selector: string, text = ''): void {
  const found = [...page().querySelectorAll<HTMLElement>(selector)];
  found.find(({ textContent }) => textContent?.includes(text))!.click();
  TestBed.tick();
}

function type(index: number, text: string): void {
  const field = page().querySelectorAll<HTMLInputElement>('qo-input input:enabled')[index];
  field.value = text;
  field.dispatchEvent(new Event('input'));
  TestBed.tick();
}

/** Answers the one request to such a path, while others may be open. */
async function flush(path: string, response: object = {}): Promise<TestRequest> {
  const sent = await eventually(() =>
    TestBed.inject(HttpTestingController).expectOne(({ url }) => url.includes(path)),
  );
  sent.flush({ status: SUCCESS, response });
  return sent;
}

async function answer(path: string, response?: object): Promise<TestRequest> {
  const sent = await flush(path, response);
  await harness.fixture.whenStable();
  TestBed.tick();
  return sent;
}

describe('several bills', () => {
  const card = (id: string): HTMLElement =>
    [...page().querySelectorAll<HTMLElement>('pay-bill-card')].find(({ textContent }) =>
      textContent?.includes(id),
    )!;

  /** What a customer does: "tick home; type 0 20; filter Telecom; clear; open; remove 0" */
  async function follow(walk: string): Promise<void> {
    for (const step of walk.split('; ')) {
      const [name, where, text = ''] = step.split(' ');
      if (name === 'tick') card(where).querySelector<HTMLElement>('[role=checkbox]')!.click();
      if (name === 'type') type(+where, text);
      if (name === 'open') press('.total');
      if (name === 'remove')
        page().querySelectorAll<HTMLElement>('.foot li button')[+where].click();
      if (name === 'clear') press('pay-filter-btn .link');
      if (name === 'filter') {
        press('pay-filter-btn button');
        await answer('biller-categories', { billerCategoryList: CATEGORIES });
        await answer('quorvinPay/billers', { billersList: BILLERS });
        press('pay-chips label', where);
        press('pay-bills-filter qo-button button');
      }
      TestBed.tick();
    }
  }

  async function openBills(availableBalance: number): Promise<void> {
    await harness.navigateByUrl('/sdad');
    await flush('core-management/v1/wallet', { availableBalance });
    await flush('billStatus=ENABLED', { paymentInfoList: BILLS });
    await answer('billStatus=NOT_ENABLED', { paymentInfoList: [] });
  }

  it.each<{ walk: string; sent: Record<string, string | number> }>([
    { walk: 'tick farm; tick home', sent: { farm: '141.80', home: '14.86' } },
    {
      walk: 'tick home; tick farm; tick flat; tick shop',
      sent: { home: '14.86', farm: '141.80', flat: '60.00' },
    },
    {
      walk: 'tick shop; type 0 20; tick home; type 0 ١٤٫٥',
      sent: { shop: 20, home: 14.5 },
    },
    {
      walk: 'tick home; type 0 9; tick home; tick farm; tick home',
      sent: { farm: '141.80', home: 9 },
    },
    {
      walk: 'tick home; tick farm; filter Telecom; open; remove 0; clear; tick flat; tick home',
      sent: { farm: '141.80', flat: '60.00', home: '14.86' },
    },
  ])('pays exactly what is ticked after "$walk"', async ({ walk, sent }) => {
    await openBills(500);
    await follow(walk);
    press('.foot qo-button button');
    await answer('multi-payment/prepare', { otpRef: 'r1' });
    await eventually(() => expect(TestBed.inject(Router).url).toBe('/sdad/otp'));
    void TestBed.inject(OtpService).confirm('1234');
    const { request } = await answer('multi-payment/bill');
    const { billPaymentInfos } = request.body as { billPaymentInfos: PayableBill[] };
    expect(
      billPaymentInfos.map((one) => [one.billNumOrBillingAcct, one.amount, one.billIndex]),
    ).toEqual(Object.entries(sent).map(([id, amount], index) => [`00${id}`, amount, `${index}`]));
  });

  it.each([
    { walk: 'tick home; tick farm', balance: 156.66, told: undefined },
    { walk: 'tick home; tick farm; type 1 0', balance: 500, told: 'Please enter the amount' },
    { walk: 'tick home; tick farm; type 1 1,000', balance: 500, told: 'Please enter the amount' },
    { walk: 'tick home; tick shop', balance: 500, told: 'Please enter the amount' },
  ])('with $balance and "$walk" it tells: $told', async ({ walk, balance, told }) => {
    const toast = vi.spyOn(TestBed.inject(PayAlertService), 'error');
    await openBills(balance);
    await follow(walk);
    press('.foot qo-button button');
    const prepared = TestBed.inject(HttpTestingController).match(({ url }) =>
      url.includes('prepare'),
    );
    expect([toast.mock.calls[0]?.[0], prepared.length]).toEqual([told, told ? 0 : 1]);
  });

  it('sends no code for more than the balance holds', async () => {
    const toast = vi.spyOn(TestBed.inject(PayAlertService), 'error');
    await openBills(156.65);
    await follow('tick home; tick farm');
    press('.foot qo-button button');
    await tellBalance(156.65);
    expect(toast.mock.calls[0][0]).toBe('Insufficient balance');
    TestBed.inject(HttpTestingController).expectNone(({ url }) => url.includes('prepare'));
  });
});

describe('a one-time payment', () => {
  const services = ['Consumption', 'New meter'].map((serviceDesc, index) => ({
    serviceId: `${index}`,
    serviceDesc,
    mainBillIdLabel: index ? '' : 'Meter',
  }));

  async function chooseService(name: string): Promise<void> {
    press('.select', 'Service type');
    await answer('/services', { servicesList: services });
    press('qo-bottom-overlay .row', name);
  }

  it.each<{ name: string; told?: object; then?: () => unknown; offers: string[]; due?: string }>([
    { name: 'the same account', offers: ['Pay'], due: '150.00' },
    { name: 'another digit', then: () => type(0, '٣٤٦'), offers: ['Inquire'] },
    { name: 'another service', then: () => chooseService('New meter'), offers: ['Inquire'] },
    { name: 'the same service again', then: () => chooseService('Cons'), offers: ['Inquire'] },
    {
      name: 'nothing due',
      told: { dueAmount: '0.00', availableAmountList: ['50.00'] },
      offers: ['Back to SADAD bills'],
      due: '0.00',
    },
    { name: 'no amount named', told: {}, offers: ['Pay'] },
  ])('$name: offers $offers', async ({ told, then, offers, due }) => {
    TestBed.inject(SdadService).biller.set(BILLERS[0]);
    await harness.navigateByUrl('/sdad/pay-onetimepayment');
    await chooseService('Consumption');
    type(0, '٣٤٥');
    press('.foot button');
    await answer('/bills/345/check-amount', told ?? { dueAmount: '150.00' });
    await then?.();
    expect(texts('.foot button')).toEqual(offers);
    const field = page().querySelector<HTMLInputElement>('qo-input input:disabled');
    expect(field?.value).toBe(due);
  });
});

describe('a receipt', () => {
  const payable = (billIndex: string, amount: string) =>
    ({ ...bill(billIndex, amount), billIndex, serviceDescription: 'Consumption' }) as const;
  const paid = (billIndex: string, statusCode: string = STATUSCODE.SUCCESS): BillPaymentResult => ({
    billIndex,
    statusCode,
    transactionId: `T${billIndex}`,
    totalAmount: 5,
  });

  it('gives each bill its own result, whatever their order, and none to a bill without one', async () => {
    const selected = ['0', '1', '2'].map((id) => ({ bill: bill(id, '5'), amount: '5' }));
    const flow = TestBed.inject(BillPaymentsService).payBills(selected);
    const response = { billPaymentResponses: [paid('2', 'E000112'), paid('0')] };
    await harness.navigateByUrl(flow.confirmed({ status: SUCCESS, response }));
    const cards = texts('.card').map((text) => text?.replace(/\s+/g, ' '));
    expect(cards).toEqual([
      expect.stringMatching(/Payment successful.*0*0.*5.00.*T0/),
      expect.stringMatching(/Unconfirmed(?!.*5.00)/),
      expect.stringMatching(/currently not available(?!.*5.00)/),
    ]);
    expect(texts('.outcome')).toEqual(['Please check the result of each one']);
    const share = vi.spyOn(TestBed.inject(TextSharing), 'share').mockResolvedValue();
    press('pay-header button');
    expect(share.mock.calls[0][0].match(/Status: \w+/g)).toEqual([
      'Status: Successful',
      'Status: Unconfirmed',
      'Status: Failed',
    ]);
  });

  it.each([
    { code: STATUSCODE.SUCCESS, told: 'Payment successful' },
    { code: 'I000001', told: 'We could not confirm the result' },
  ])('of a one-time payment answered with $code says: $told', async ({ code, told }) => {
    const payment = { ...payable('1', '5'), billerName: 'Najd' } as unknown as OneTimePayment;
    const sdad = TestBed.inject(SdadService);
    sdad.order.set({ OneTP: payment });
    const flow = TestBed.inject(BillPaymentsService).payOneTime(payment);
    await harness.navigateByUrl(
      flow.confirmed({ status: { type: 'SUCCESS', code }, response: {} }),
    );
    expect(page().querySelector('.outcome')!.textContent).toContain(told);
    await harness.navigateByUrl('/sdad/pay-sdadconfirmation');
    expect(TestBed.inject(Router).url).toBe('/sdad');
  });
});
