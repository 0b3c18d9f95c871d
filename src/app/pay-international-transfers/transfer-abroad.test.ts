import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { RouterTestingHarness } from '@angular/router/testing';
import { PayAlertService } from '@quorvin-mobile/ui';
import { BACKEND_URL, eventually } from '../../../libs/utility/src/lib/testing/frame';
import { OtpService } from '../pay-otp/pay-otp.service';
import {
  address,
  answer,
  facts,
  page,
  startFeature,
  SUCCESS,
  type,
} from '../pay-shared/testing/feature';
import { BalanceService } from '../pay-shared/services/balance.service';
import { TextSharing } from '../pay-shared/services/text-sharing';
import PayInternationalTransfersModule from './pay-international-transfers.module';
import { ForeignBeneficiary, Network } from './services/foreign-beneficiary';
import { PayInternationalTransfersService } from './services/pay-international-transfers.service';
import { TransferQuote } from './services/transfer-order';

const FEATURE = '/international-transfers/';
const HUB = FEATURE + 'beneficiaries-transactions';
const WU = 'transfer-management/v1/quorvin-pay/beneficiaries/77/wu/';
const EXPRESS = 'transfer-management/v1/quorvin-pay/9660000001/express/transfer/';
const RATE = 'cards-management/v1/9660000001/fees/express?source-amount=';
const DEVICE = '"deviceInfo":{"platformVersion":"10"}';
const LISTS = {
  transferPurposeList: [{ code: '3', desc: 'Rent' }],
  transferReasonList: [{ code: '11', desc: 'Family support' }],
};
const AMINA: ForeignBeneficiary = {
  beneficiaryCode: '77',
  nickname: 'Amina',
  fullName: 'Amina Rahman',
  beneficiaryStatus: 'active',
  beneficiaryType: 'westernUnion',
  countryCode: 'IN',
  countryDesc: 'India',
  currency: 'INR',
  currencyDesc: 'Indian rupee',
  remittanceType: '500',
  remittanceTypeDesc: 'Deposit to account',
  beneficiaryBankDetail: { bankCode: 'IN01', bankName: 'Ganges Bank' },
};
const THABO = { ...AMINA, nickname: 'Thabo', countryCode: 'ZA', currency: 'ZAR' };
const IMRAN = { ...AMINA, nickname: 'Imran', countryCode: 'PK', currency: 'PKR' };
const SALEH = { ...AMINA, nickname: 'Saleh', countryCode: 'YE', currency: 'SAR' };
const CHARGES = { feeAmount: 3.3, vatAmount: 0.15, bankFeeAmount: '15.00', bankVatAmount: '2.25' };

let service: PayInternationalTransfersService;
let harness: RouterTestingHarness;

beforeEach(async () => {
  harness = await startFeature('international-transfers', PayInternationalTransfersModule);
  service = TestBed.inject(PayInternationalTransfersService);
  // The dashboard has asked for it.
  TestBed.inject(BalanceService).availableBalance.set(5000);
});

const next = (): void => page().querySelector<HTMLElement>('.foot button')!.click();

function pick(field: string, text: string): void {
  const list = page().querySelector(`pay-input-list[name=${field}]`)!;
  list.querySelector<HTMLElement>('.select')!.click();
  TestBed.tick();
  const entries = [...list.querySelectorAll<HTMLElement>('li button')];
  entries.find(({ textContent }) => textContent.trim() === text)!.click();
  TestBed.tick();
}

/** Up to the amount screen with its lists and, unless it is refused, its first quote. */
async function choose(network: Network, benef: ForeignBeneficiary, first: object): Promise<void> {
  service.pageType.set(network);
  service.selectedBeneficiary.set(benef);
  const isWu = network === 'western-union';
  await harness.navigateByUrl(FEATURE + (isWu ? 'wu-money-transfer' : 'wu-orvex-direct-transfer'));
  await answer(WU + 'metadata', { response: LISTS });
  await answer(isWu ? WU + 'fees-inquiry' : `${RATE}1&target-currency=${benef.currency}`, first);
  await answer('core-management/v1/wallet/9660000001', { response: { availableBalance: 5000 } });
}

const exchange = (): string | undefined => page().querySelector('.sum p')?.textContent;

/** Types the code that the bank has sent, and answers the payment. */
async function confirm(path: string, response: object): Promise<string> {
  const otp = TestBed.inject(OtpService);
  await eventually(() => expect(otp.otpManageData()).not.toBeNull());
  await eventually(() => expect(otp.busy()).toBe(false));
  const confirmed = otp.confirm('1234');
  const sent = await answer(path, { response });
  await confirmed;
  await harness.fixture.whenStable();
  return sent;
}

it.each([
  {
    benef: AMINA,
    typedIn: 'SAR',
    amount: '250',
    promo: 'SALAM10',
    promoDiscount: 10,
    line: '250 SAR = 6,625.00 INR',
    principleAmount: '6625.00',
    asks: '{"amount":250,"promoCode":"SALAM10","amountCurrency":"SAR"}',
    sends: '"amountCurrency":{"code":"SAR","desc":"SAR"},"promoCode":"SALAM10","amount":250',
    shown: {
      'Amount in SAR': '250.00 SAR',
      'Payout amount': '6,625.00 INR',
      'Exchange rate': '1 SAR = 26.50 INR',
    },
    total: '270.70',
  },
  {
    benef: SALEH,
    typedIn: 'SAR',
    amount: '300',
    promo: '',
    promoDiscount: 0,
    line: undefined,
    principleAmount: '300.00',
    asks: '{"amount":300,"promoCode":null,"amountCurrency":"SAR"}',
    sends: '"amountCurrency":{"code":"SAR","desc":"SAR"},"promoCode":null,"amount":300',
    shown: { 'Payout amount': '300.00 SAR' },
    total: '320.70',
  },
  {
    benef: THABO,
    typedIn: 'ZAR',
    amount: '100',
    promo: 'EID2020',
    promoDiscount: 0,
    line: '100 ZAR = 3.77 SAR',
    principleAmount: 3.77,
    asks: '{"amount":100,"promoCode":"EID2020","amountCurrency":"ZAR"}',
    sends:
      '"amountCurrency":{"code":"ZAR","desc":"ZAR"},"promoCode":"EID2020","amount":100,' +
      '"amountInSAR":100,"wuQuestion":"Where?","wuAnswer":"Durban"',
    shown: {
      'Amount in SAR': '3.77 SAR',
      'Payout amount': '100.00 ZAR',
      'Exchange rate': '1 SAR = 26.50 ZAR',
      Question: 'Where?',
      Answer: 'Durban',
    },
    total: '24.47',
  },
])('sends $amount $typedIn to $benef.nickname through Western Union', async (row) => {
  const { currency } = row.benef;
  const rate: TransferQuote = { exchangeRate: '26.5', principleCurrency: currency };
  await choose('western-union', row.benef, { response: rate });
  type('amount', row.amount);
  if (row.typedIn !== 'SAR') pick('currency', row.typedIn);
  expect(exchange()).toBe(row.line);
  type('promoCode', row.promo);
  pick('transferPurpose', 'Rent');
  pick('transferReason', 'Family support');
  if (row.benef === THABO) {
    const seen = vi.fn();
    page().querySelector('.field:has([name=question])')!.scrollIntoView = seen;
    next();
    await eventually(() => expect(seen).toHaveBeenCalledOnce());
    TestBed.inject(HttpTestingController).expectNone(BACKEND_URL + WU + 'fees-inquiry');
    type('question', 'Where?');
    type('answer', 'Durban');
  }
  next();
  const { principleAmount, promoDiscount } = row;
  const quote = { ...rate, ...CHARGES, promoDiscount, principleAmount };
  // A promo code that has expired does not stop the transfer.
  const status = { ...SUCCESS, type: row.promo && !promoDiscount ? 'WARNING' : 'SUCCESS' };
  expect(await answer(WU + 'fees-inquiry', { status, response: quote })).toBe(row.asks);
  await harness.fixture.whenStable();
  expect(facts()).toMatchObject({ ...row.shown, 'Total fees': '20.70 SAR' });
  expect('Exchange rate' in facts()).toBe(currency !== 'SAR');
  expect('Promo code' in facts()).toBe(promoDiscount > 0);
  expect(page().querySelector('.total bdi')!.textContent).toBe(row.total);

  next();
  const body =
    '{"transferPurposeCode":"3","feeAmount":3.3,"vatAmount":0.15,"wuTransactionReason":"11",' +
    `"bankFeeAmount":"15.00","bankVatAmount":"2.25","promoDiscount":${promoDiscount},${row.sends},${DEVICE}`;
  const sent = {
    response: { otpRef: '4711', wuSessionId: 'S1' },
    authentication: { transactionId: '88' },
  };
  expect(await answer(WU + 'validate', sent)).toBe(body + '}');
  const result = { mtcn: '7204518830', referenceNumber: '9001' };
  expect(await confirm(WU + 'transfer', result)).toBe(
    `${body},"otp":"1234","otpRef":"4711","wuSessionId":"S1","authentication":"88"}`,
  );
  expect(facts()).toMatchObject({
    'Transfer number (MTCN)': '7204518830',
    'Reference number': '9001',
    'Total fees': '20.70 SAR',
  });

  next();
  await eventually(() => expect(address()).toBe(FEATURE + 'landing'));
  await harness.navigateByUrl(FEATURE + 'wu-money-transfer-confirmation');
  expect(address()).toBe(HUB);
});

it.each([
  {
    typedIn: 'SAR',
    amount: '2000',
    line: '2000 SAR = 148,600.00 PKR',
    quotes: [{ riyals: '2000', arrives: '148600.00' }],
    sends: '2000',
    shown: { 'Amount in SAR': '2,000.00 SAR', 'Payout amount': '148,600.00 PKR' },
    total: '2,020.70',
  },
  {
    typedIn: 'PKR',
    amount: '148600',
    line: '148600 PKR = 2,000.00 SAR',
    // The rate has too few decimals: what it comes to would bring too much.
    quotes: [
      { riyals: '2006.10', arrives: '149053.23' },
      { riyals: '2000.00', arrives: '148600.00' },
    ],
    sends: '"2000.00"',
    shown: { 'Amount in SAR': '2,000.00 SAR', 'Payout amount': '148,600.00 PKR' },
    total: '2,020.70',
  },
  {
    typedIn: 'PKR',
    amount: '100',
    line: '100 PKR = 1.35 SAR',
    // No other halala comes nearer.
    quotes: [{ riyals: '1.35', arrives: '100.31' }],
    sends: '"1.35"',
    shown: { 'Amount in SAR': '1.35 SAR', 'Payout amount': '100.31 PKR' },
    total: '22.05',
  },
])('sends $amount $typedIn directly, and promises what the bank does', async (row) => {
  const rate = { exchangeRate: 0.0135, principleCurrency: 'PKR' };
  const first = { ...rate, principleAmount: '74.30', feeAmount: 1 };
  await choose('orvex-direct', IMRAN, { response: first });
  expect(exchange()).toBe('1 SAR = 74.30 PKR');
  type('amount', row.amount);
  if (row.typedIn !== 'SAR') pick('currency', row.typedIn);
  expect(exchange()).toBe(row.line);
  pick('transferPurpose', 'Rent');
  next();
  for (const { riyals, arrives: principleAmount } of row.quotes)
    await answer(`${RATE}${riyals}&target-currency=PKR`, {
      response: { ...rate, ...CHARGES, principleAmount },
    });
  await harness.fixture.whenStable();
  const told = {
    ...row.shown,
    'Exchange rate': '1 SAR = 74.30 PKR',
    'Total fees': '18.30 SAR',
    VAT: '2.40 SAR',
  };
  expect(facts()).toMatchObject(told);
  expect(page().querySelector('.total bdi')!.textContent).toBe(row.total);

  next();
  const authentication = { transactionId: '88', preferredAuthenticationMethod: 'smsToken' };
  const sent = { response: { otpRef: '4711' }, authentication };
  expect(await answer(EXPRESS + 'prepare', sent)).toBe(
    `{"amount":${row.sends},"amountCurrency":"PKR","bankFeesAmount":"15.00","bankVatAmount":"2.25",` +
      `"beneficiaryCode":"77","feesAmount":3.3,"transferPurpose":"3","vatAmount":0.15,${DEVICE}}`,
  );
  const result = { referenceNumber: '9001', remittanceReferenceNumber: 'QD-7' };
  expect(await confirm(EXPRESS + 'confirm', result)).toBe(
    `{"otpRef":"4711","authentication":${JSON.stringify(authentication)},"otp":"1234",${DEVICE}}`,
  );
  expect(facts()).toMatchObject(told);
  const share = vi.spyOn(TestBed.inject(TextSharing), 'share').mockResolvedValue();
  page().querySelector<HTMLElement>('pay-header button')!.click();
  expect(share.mock.calls[0][0].split('\n').slice(0, 3)).toEqual([
    'QuorvinPay Direct transfer',
    'Reference number: QD-7',
    'Sender: Layan Saad',
  ]);
});

it.each([
  { network: 'western-union', quote: { status: { type: 'ERROR', code: 'E200056' } } },
  { network: 'western-union', quote: { response: CHARGES } },
  { network: 'western-union', quote: { response: { ...CHARGES, principleAmount: '0.00' } } },
  { network: 'orvex-direct', quote: { response: { ...CHARGES, exchangeRate: 2 } } },
  { network: 'orvex-direct', quote: { response: { ...CHARGES, principleAmount: '0.00' } } },
] as const)('stays with the amount without a good quote: $network', async ({ network, quote }) => {
  const isWu = network === 'western-union';
  await choose(network, AMINA, { response: { exchangeRate: 2, principleCurrency: 'INR' } });
  type('amount', '100');
  pick('transferPurpose', 'Rent');
  if (isWu) pick('transferReason', 'Family support');
  next();
  await answer(isWu ? WU + 'fees-inquiry' : `${RATE}100&target-currency=INR`, quote);
  await harness.fixture.whenStable();
  expect(service.dataToBeConfirmed()).toBeUndefined();
  expect(address()).toContain('transfer');
  expect(page().querySelector('input[name=amount]')).not.toBeNull();
});

it('has nothing left to confirm once the customer is back with the beneficiaries', async () => {
  await choose('orvex-direct', AMINA, { response: { exchangeRate: 2, principleCurrency: 'INR' } });
  type('amount', '100');
  pick('transferPurpose', 'Rent');
  next();
  const quoted = { response: { ...CHARGES, exchangeRate: 2, principleAmount: '50.00' } };
  await answer(`${RATE}100&target-currency=INR`, quoted);
  await eventually(() => expect(address()).toBe(FEATURE + 'wu-money-transfer-confirmation'));
  await harness.navigateByUrl(HUB);
  await harness.navigateByUrl(FEATURE + 'wu-money-transfer-confirmation');
  expect(address()).toBe(HUB);
});

it('finds a balance too small for the fees before the confirmation', async () => {
  const rate = { exchangeRate: 3.75, principleCurrency: 'USD', principleAmount: '0.27' };
  await choose('orvex-direct', { ...AMINA, currency: 'USD' }, { response: rate });
  expect(exchange()).toBe('1 USD = 3.75 SAR');
  const told = vi.spyOn(TestBed.inject(PayAlertService), 'error');
  type('amount', '4990');
  pick('transferPurpose', 'Rent');
  next();
  const quoted = { response: { ...rate, ...CHARGES, principleAmount: '1330.67' } };
  await answer(`${RATE}4990&target-currency=USD`, quoted);
  await answer('core-management/v1/wallet/9660000001', { response: { availableBalance: 5000 } });
  expect(told.mock.calls[0][0]).toBe('Insufficient balance');
  expect(address()).toBe(FEATURE + 'wu-orvex-direct-transfer');
});

it('leads back to the beneficiaries when the direct network refuses its first quote', async () => {
  await choose('orvex-direct', AMINA, { status: { type: 'ERROR', code: 'E430210' } });
  await eventually(() => expect(address()).toBe(HUB));
});

it('says how the direct network pays out in the words of the wallet, as far as it has any', async () => {
  service.pageType.set('orvex-direct');
  await harness.navigateByUrl(HUB);
  const beneficiaries = [
    { ...AMINA, remittanceType: 'TO THIRD PARTY BANK', remittanceTypeDesc: 'TO THIRD PARTY BANK' },
    {
      ...AMINA,
      beneficiaryCode: '78',
      remittanceType: 'WALLET',
      remittanceTypeDesc: 'Mobile wallet',
    },
    { ...AMINA, beneficiaryCode: '79', remittanceType: 'CARD', remittanceTypeDesc: undefined },
  ];
  const list = 'transfer-management/v1/quorvin-pay/beneficiaries/quorvin-express';
  await answer(list, { response: { beneficiaries } });
  await harness.fixture.whenStable();
  const told = [...page().querySelectorAll('li small bdi:last-child')];
  expect(told.map(({ textContent }) => textContent)).toEqual([
    'Bank account',
    'Mobile wallet',
    'CARD',
  ]);
});

it.each([
  { screen: 'beneficiaries-transactions', opens: FEATURE + 'landing' },
  { screen: 'wu-money-transfer', opens: FEATURE + 'landing' },
  { screen: 'wu-orvex-direct-transfer', opens: FEATURE + 'landing' },
  { screen: 'wu-money-transfer-confirmation', opens: FEATURE + 'landing' },
  { screen: 'wu-money-transfer-confirmation-success', opens: FEATURE + 'landing' },
])('opens the choice of the network in place of "$screen" after a reload', async (row) => {
  await harness.navigateByUrl(FEATURE + row.screen);
  expect(address()).toBe(row.opens);
});
