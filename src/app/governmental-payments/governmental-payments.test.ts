import { HttpTestingController, TestRequest } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { RouterTestingHarness } from '@angular/router/testing';
import { PayAlertService } from '@quorvin-mobile/ui';
import { patch } from '@quorvin-mobile/utility';
import { BACKEND_URL, eventually } from '../../../libs/utility/src/lib/testing/frame';
import { OtpService } from '../pay-otp/pay-otp.service';
import { address, page, startFeature, SUCCESS, type } from '../pay-shared/testing/feature';
import { BalanceService } from '../pay-shared/services/balance.service';
import { PaySharedDataService } from '../pay-shared/services/pay-shared-data.service';
import { TextSharing } from '../pay-shared/services/text-sharing';
import govPaymentModule from './governmental-payments.module';
import { GovernmentalDataService } from './services/governmental-data.service';

const ROOT = '/governmental-payments';
const BILLS = 'bills-management/v1/';
const SERVICES = `${BILLS}quorvin-payments/billers/090/services`;
const LISTS = `${BILLS}billers/services/dynamic-fields/lov-list/`;
const PAYMENT = `${BILLS}quorvinPay/moi/payment`;
const fieldsOf = (serviceId: string): string =>
  `${SERVICES}/${serviceId}/dynamic-fields/wallet/9660000001`;
const enquiryOf = (serviceId: string): string =>
  `${BILLS}moi/billers/090/services/${serviceId}/payment/validate`;

const PERMIT = { serviceDesc: 'Residence permit', applyTax: 'Y' };
const SERVICES_LIST = [
  { ...PERMIT, serviceId: '702' },
  { ...PERMIT, serviceId: '703' },
];
const field = (integrationTagName: string, type: string, more: object = {}) => ({
  label: integrationTagName,
  integrationTagName,
  type,
  requiredInPaymentOrRefund: 'both',
  required: true,
  lOVType: '',
  parentIndex: '',
  ...more,
});
const OFFICIAL_ID = 'Beneficiary.OfficialId';
const IDENTITY = field(OFFICIAL_ID, 'number');
const list = (tag: string, lOVType: string, parentIndex: string, more?: object) =>
  field(tag, 'listOfValue', { lOVType, parentIndex, ...more });
const items = (...names: string[]) => names.map((desc) => ({ code: desc[0], desc }));
const FORM = [
  field('Receipt', 'number', { value: '1000000001', requiredInPaymentOrRefund: 'refund' }),
  IDENTITY,
  list('Region', 'R', '', { lovList: items('North', 'South') }),
  list('City', 'C', 'Region'),
  list('School', 'S', 'Region', { required: false }),
  list('Office', 'O', 'City'),
  field('Signature', 'signature'),
];

let service: GovernmentalDataService;
let harness: RouterTestingHarness;

beforeEach(async () => {
  harness = await startFeature('governmental-payments', govPaymentModule);
  const shared = TestBed.inject(PaySharedDataService);
  patch(shared.userInfo, { mobileNumber: '0500000001' });
  service = TestBed.inject(GovernmentalDataService);
  // The dashboard has asked for it.
  TestBed.inject(BalanceService).availableBalance.set(1500.5);
});

const all = (selector: string): HTMLElement[] => [
  ...page().querySelectorAll<HTMLElement>(selector),
];
const button = (): HTMLButtonElement => page().querySelector('.foot button')!;

/** Answers the request and hands back what it has sent, as it travels: without members that are unset. */
async function answer(path: string, response?: object): Promise<unknown> {
  const sent = await eventually<TestRequest>(() =>
    TestBed.inject(HttpTestingController).expectOne(BACKEND_URL + path),
  );
  sent.flush({ status: SUCCESS, response });
  await harness.fixture.whenStable();
  return JSON.parse(JSON.stringify(sent.request.body));
}

/** What the lists on the form show, by their labels. */
const chosen = (): string[] =>
  all('pay-input-list .select').map(({ textContent }) => textContent.replace(/\s+/g, ' ').trim());

async function pick(label: string, place: number): Promise<void> {
  all('pay-input-list .select')
    .find(({ textContent }) => textContent.includes(label))!
    .click();
  await harness.fixture.whenStable();
  all('pay-list-modal li button')[place].click();
  TestBed.tick();
}

/** Opens the form of a service. */
async function open(fields: object[], mode = 0, place = 0): Promise<void> {
  service.billerObj.set({ billerId: '090', billerDesc: 'MOI_TRAFFIC' });
  await harness.navigateByUrl(`${ROOT}/gov-preparation`);
  await answer(SERVICES, { servicesList: SERVICES_LIST });
  all('pay-tabs button')[mode].click();
  TestBed.tick();
  await pick('Service type', place);
  await answer(fieldsOf(SERVICES_LIST[place].serviceId), { dynamicFields: fields });
}

it('a choice empties all that hangs on it, and each list below gets its own items', async () => {
  await open(FORM);
  expect(page().querySelector('h1')!.textContent.trim()).toBe('MOI_TRAFFIC');
  page().querySelector<HTMLElement>('qo-switch input')!.click();
  await pick('Region', 0);
  await answer(`${LISTS}S?filter1=N`, { lovList: items('Wadi') });
  await answer(`${LISTS}C?filter1=N`, { lovList: items('Arar', 'Tabuk') });
  await pick('City', 1);
  await answer(`${LISTS}O?filter1=T`, { lovList: items('Market') });
  await pick('School', 0);
  await pick('Office', 0);
  const below = ['City Tabuk', 'School Wadi', 'Office Market'];
  expect(chosen().slice(1)).toEqual(['Region North', ...below]);
  // The signature has no control, so it holds nobody back.
  expect(button().disabled).toBe(false);

  await pick('Region', 1);
  expect(chosen().slice(1)).toEqual(['Region South', 'City', 'School', 'Office']);
  expect(button().disabled).toBe(true);
  const told = vi.spyOn(TestBed.inject(PayAlertService), 'error');
  all('pay-input-list .select').at(-1)!.click();
  TestBed.tick();
  expect(told.mock.lastCall?.[0]).toBe('Please choose “City” first');
  expect(page().querySelector('pay-list-modal .rises')).toBeNull();
  await answer(`${LISTS}C?filter1=S`, { lovList: items('Jazan') });
  await answer(`${LISTS}S?filter1=S`, { lovList: [] });
  await pick('City', 0);
  await answer(`${LISTS}O?filter1=J`, { lovList: items('Port') });
  await pick('Office', 0);
  TestBed.inject(HttpTestingController).verify();

  button().click();
  const value = (index: string, value?: string, description = value) => ({
    label: index,
    index,
    value,
    description,
    isFormValid: 'false',
  });
  expect(await answer(enquiryOf('702'), { totalFeeAmount: 0 })).toEqual({
    dynamicFields: [
      value(OFFICIAL_ID, '1000000001'),
      value('Region', 'S', 'South'),
      value('City', 'J', 'Jazan'),
      value('School'),
      value('Office', 'P', 'Port'),
      value('Signature', ''),
    ],
    walletNumber: '9660000001',
    refund: false,
  });
  expect(address()).toBe(`${ROOT}/gov-payment-confirm`);
});

it.each([
  { mode: 0, place: 1, prepare: 'moi', kind: 'PAYMENT', amount: 1234.5, shown: '1,234.50' },
  { mode: 1, place: 0, prepare: 'moi-refund', kind: 'REFUND', amount: '', shown: undefined },
])('sends a $kind as it was priced', async ({ mode, place, prepare, kind, amount, shown }) => {
  await open([IDENTITY], mode, place);
  type(OFFICIAL_ID, '١٠٠٠٠٠٠٠٠٢');
  button().click();
  const { serviceId } = SERVICES_LIST[place];
  const ids = { groupPaymentId: 'G7', paymentId: 'P8' };
  const asked = await answer(enquiryOf(serviceId), { ...ids, totalFeeAmount: 1234.5 });
  expect(page().querySelector('.total bdi')?.textContent).toBe(shown);
  button().click();
  await answer(`${BILLS}quorvinPay/${prepare}/prepare/bill`, { otpRef: 'R9' });
  void TestBed.inject(OtpService).confirm('1234');
  expect(await answer(PAYMENT, { totalAmount: '1234.50' })).toEqual({
    billIdType: '',
    moiBillPaymentType: kind,
    amount,
    billerId: '090',
    applyTax: 'Y',
    serviceId,
    serviceDescription: 'Residence permit',
    ...ids,
    dynamicFields: (asked as { dynamicFields: object[] }).dynamicFields,
    walletNumber: '9660000001',
    mobileNo: '0500000001',
    otp: '1234',
    otpRef: 'R9',
  });
  expect(address()).toBe(`${ROOT}/payment-results`);
  await harness.navigateByUrl(`${ROOT}/gov-payment-confirm`);
  expect(address()).toBe(ROOT);
});

it.each([{}, { totalFeeAmount: '' }, { totalFeeAmount: 'free' }])(
  'a payment without a price stays on the form: %o',
  async (response) => {
    const told = vi.spyOn(TestBed.inject(PayAlertService), 'error');
    await open([IDENTITY]);
    type(OFFICIAL_ID, '2000000002');
    button().click();
    await answer(enquiryOf('702'), response);
    expect(address()).toBe(`${ROOT}/gov-preparation`);
    expect(told.mock.calls[0][0]).toBe('Something went wrong. Please try again later');
    expect(page().querySelector<HTMLInputElement>('qo-input input')!.value).toBe('2000000002');
  },
);

it.each([
  {
    code: 'I000000',
    response: { totalAmount: 90, payemntRefrenceInfo: '4071', refundId: '4072' },
    told: 'Completed successfully',
    copies: 2,
    shared: ['Amount: 90 SAR', 'Reference number: 4071', 'Reference number: 4072'],
  },
  {
    code: 'I000007',
    response: undefined,
    told: 'We could not confirm the result',
    copies: 0,
    shared: ['Status: Unconfirmed'],
  },
])('after $code the receipt says "$told"', async ({ code, response, told, copies, shared }) => {
  const flow = service.confirmOrder({
    billerAndService: {
      ...SERVICES_LIST[0],
      billerId: '090',
      billerName: 'MOI_TRAFFIC',
      payOrRefund: 'payment',
    },
    dynamicFields: [
      { label: 'ID', index: 'ID', value: '1', description: '1000000001', isFormValid: 'false' },
    ],
    enquireResponse: { totalFeeAmount: 90 },
  });
  await harness.navigateByUrl(flow.confirmed({ status: { type: 'SUCCESS', code }, response }));
  expect(page().querySelector('.outcome')!.textContent).toContain(told);
  expect(page().textContent).toContain('1000000001');
  expect(all('qo-copy-button')).toHaveLength(copies);

  const share = vi.spyOn(TestBed.inject(TextSharing), 'share').mockResolvedValue();
  page().querySelector<HTMLElement>('pay-header button')!.click();
  const lines = share.mock.calls[0][0].trim().split('\n');
  expect(lines.filter((line) => !line.startsWith('Date'))).toEqual([
    'Government payments',
    'Government service: MOI_TRAFFIC',
    'Service type: Residence permit',
    ...shared,
  ]);
});

it.each(['gov-preparation', 'gov-payment-confirm', 'payment-results'])(
  'opens the billers in place of "%s" without its data',
  async (screen) => {
    await harness.navigateByUrl(`${ROOT}/${screen}`);
    expect(address()).toBe(ROOT);
  },
);
