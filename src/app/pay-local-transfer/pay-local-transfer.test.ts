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
  requestTo,
  startFeature,
  SUCCESS,
  tellBalance,
  type,
} from '../pay-shared/testing/feature';
import { BalanceService } from '../pay-shared/services/balance.service';
import { TextSharing } from '../pay-shared/services/text-sharing';
import PayLocalTransferModule from './pay-local-transfer.module';
import { LocalTransferFeeQuote, LocalTransferService } from './services/local-transfer.service';

const FLOW = '/local-transfer/local-transfer-';
const FEES = 'cards-management/v1/9660000001/fees/sarie?bank-code=20&amount=';
const TRANSFER = 'transfer-management/v1/quorvin-pay/9660000001/sarie/transfer/';
const BENEFICIARIES = 'transfer-management/v1/quorvin-pay/beneficiaries/';
const PURPOSES = [
  { recTypeCode: '7', recDesc: 'Salaries' },
  { recTypeCode: '', recDesc: 'Nothing' },
  { recTypeCode: '3', recDesc: 'Rent' },
];
const REEM = {
  beneficiaryCode: '51',
  beneficiaryAccountNumber: 'SA4420000001234567891234',
  fullName: 'Reem Alsayer',
  nickname: 'Reem',
  beneficiaryStatus: 'active',
  beneficiaryBankDetail: { bankCode: '20', bankName: 'بنك نجد' },
  bankDesc: 'Najd Bank',
};

let service: LocalTransferService;
let harness: RouterTestingHarness;

beforeEach(async () => {
  harness = await startFeature('local-transfer', PayLocalTransferModule);
  service = TestBed.inject(LocalTransferService);
  // The dashboard has asked for it.
  TestBed.inject(BalanceService).availableBalance.set(1500.5);
});

const button = (): HTMLButtonElement => page().querySelector('.foot button')!;

/** From the list to the quote. */
async function order(amount: string, notes = ''): Promise<void> {
  service.currentBenef.set(REEM);
  await harness.navigateByUrl(FLOW + 'send');
  await answer('core-management/common/lov/inquiry', { response: { lovInfo: PURPOSES } });
  await answer('core-management/v1/wallet/9660000001', { response: { availableBalance: 1500.5 } });
  await harness.fixture.whenStable();
  const purposes = [...page().querySelectorAll<HTMLElement>('qo-bottom-overlay .row')];
  expect(purposes.map(({ textContent }) => textContent.trim())).toEqual(['Rent', 'Salaries']);
  purposes[0].click();
  type('amount', amount);
  type('notes', notes);
  button().click();
}

it.each<{
  amount: string;
  notes: string;
  quote: LocalTransferFeeQuote;
  wire: string;
  shown: object;
}>([
  {
    amount: '1500.50',
    notes: 'May',
    quote: {
      feeAmount: '0.50',
      vatAmount: 0.1,
      bankFeeAmount: 1,
      bankVatAmount: '0.20',
      transferNetwork: 'IPS',
    },
    wire:
      '"amount":1500.5,"bankCode":"20","bankFeesAmount":1,"bankVatAmount":"0.20",' +
      '"beneficiaryCode":"51","feesAmount":"0.50","note":"","transferNetwork":"IPS",' +
      '"transferPurpose":"3","vatAmount":0.1',
    shown: {
      Amount: '1,500.50 SAR',
      Fees: '1.50 SAR',
      VAT: '0.30 SAR',
      'Transfer type': 'Instant transfer (SARIE)',
      total: '1,502.30',
    },
  },
  {
    amount: '100',
    notes: '',
    quote: {
      feeAmount: 0.5,
      vatAmount: 0.075,
      bankFeeAmount: 0,
      bankVatAmount: 0,
      transferNetwork: 'SARIE',
    },
    wire:
      '"amount":100,"bankCode":"20","bankFeesAmount":0,"bankVatAmount":0,' +
      '"beneficiaryCode":"51","feesAmount":0.5,"note":"","transferNetwork":"SARIE",' +
      '"transferPurpose":"3","vatAmount":0.075',
    shown: {
      Amount: '100.00 SAR',
      Fees: '0.50 SAR',
      VAT: '0.08 SAR',
      'Transfer type': 'Transfer to local bank',
      total: '100.58',
    },
  },
])('sends $amount as it was quoted', async ({ amount, notes, quote, wire, shown }) => {
  await order(amount, notes);
  await answer(FEES + Number(amount), { response: quote });
  await harness.fixture.whenStable();
  expect({ ...facts(), total: page().querySelector('.total bdi')!.textContent }).toMatchObject(
    shown,
  );
  const { Notes, Fees, VAT } = facts();
  expect(Notes).toBe(notes || undefined);

  button().click();
  const device = ',"deviceInfo":{"platformVersion":"10"}}';
  const authentication = { transactionId: '88', preferredAuthenticationMethod: 'smsToken' };
  const sent = { response: { otpRef: '4711' }, authentication };
  expect(await answer(TRANSFER + 'prepare', sent)).toBe(`{${wire}${device}`);

  const otp = TestBed.inject(OtpService);
  await eventually(() => expect(otp.busy()).toBe(false));
  const confirmed = otp.confirm('1234');
  expect(await answer(TRANSFER + 'confirm', { response: { referenceNumber: '9001' } })).toBe(
    `{"authentication":${JSON.stringify(authentication)},"otpRef":"4711","otp":"1234"${device}`,
  );
  await confirmed;
  await harness.fixture.whenStable();
  expect(facts()).toMatchObject({ 'Reference number': '9001', Fees, VAT });

  const share = vi.spyOn(TestBed.inject(TextSharing), 'share').mockResolvedValue();
  page().querySelector<HTMLElement>('pay-header button')!.click();
  expect(share.mock.calls[0][0].split('\n').slice(0, 3)).toEqual([
    'Local transfer',
    'Sender: Layan Saad',
    `Amount: ${Number(amount)} SAR`,
  ]);

  await harness.navigateByUrl(FLOW + 'confirm');
  expect(address()).toBe('/local-transfer');
});

it('confirms what was quoted, not what was typed meanwhile or quoted in vain', async () => {
  const quote = { feeAmount: 1, vatAmount: 0, bankFeeAmount: 0, bankVatAmount: 0 };
  await order('100');
  const quoted = await requestTo(FEES + 100);
  type('amount', '900');
  quoted.flush({ status: SUCCESS, response: quote });
  await harness.fixture.whenStable();
  expect(facts()).toMatchObject({ Amount: '100.00 SAR' });

  await harness.navigateByUrl(FLOW + 'send');
  type('amount', '300');
  button().click();
  (await requestTo(FEES + 300)).flush({ status: { type: 'ERROR', code: 'E430210' } });
  await harness.navigateByUrl(FLOW + 'confirm');
  expect(facts()).toMatchObject({ Amount: '100.00 SAR', Fees: '1.00 SAR' });
});

it('asks for a quote above the last known balance once the money has come in', async () => {
  const told = vi.spyOn(TestBed.inject(PayAlertService), 'error');
  await order('1500.51');
  await tellBalance(1500.5);
  expect(told.mock.calls[0][0]).toBe('Insufficient balance');
  TestBed.inject(HttpTestingController).expectNone(BACKEND_URL + FEES + 1500.51);
  button().click();
  await tellBalance(1500.51);
  expect(told).toHaveBeenCalledTimes(1);
  await requestTo(FEES + 1500.51);
});

it('calls no balance too low that the bank has not told', async () => {
  const told = vi.spyOn(TestBed.inject(PayAlertService), 'error');
  await order('1500.51');
  const balance = await requestTo('core-management/v1/wallet/9660000001');
  balance.flush({ status: { type: 'ERROR', code: 'E430210' } });
  expect(told).not.toHaveBeenCalled();
});

it('saves the account that the bank has checked, and leads to its activation', async () => {
  const banks = { response: { localBanks: [{ code: '20', desc: 'Najd Bank' }] } };
  await harness.navigateByUrl(FLOW + 'add');
  await answer(BENEFICIARIES + 'local/metadata', banks);
  await harness.fixture.whenStable();
  page().querySelector<HTMLElement>('pay-input-list .select')!.click();
  TestBed.tick();
  page().querySelector<HTMLElement>('pay-list-modal li button')!.click();
  type('accountNum', 'SA٤٤ 2000 0001 2345 6789 1234');
  type('fullName', 'ريم Alsayer');
  type('nickname', 'Reem 2');
  button().click();
  const checked = await requestTo(
    BENEFICIARIES + 'iban-validty/SA4420000001234567891234?bank-code=20',
  );
  type('accountNum', 'SA4420000001234567890000');
  checked.flush({ status: SUCCESS });
  await harness.fixture.whenStable();
  button().click();
  expect(await answer(BENEFICIARIES + 'local', { response: { beneficiaryCode: '77' } })).toBe(
    '{"beneficiaryAccountNumber":"SA4420000001234567891234","fullName":"ريم Alsayer",' +
      '"nickname":"Reem 2","beneficiaryBankDetail":{"bankCode":"20","bankName":"Najd Bank"}}',
  );
  await harness.fixture.whenStable();
  expect(address()).toBe(FLOW + 'results');
  button().click();
  await harness.fixture.whenStable();
  expect(address()).toBe('/beneficiary-activation/beneficiary-activation-options');
});

it('shows the saved accounts when the answer to an addition is lost', async () => {
  service.goToConfirm('adding', REEM);
  await harness.fixture.whenStable();
  button().click();
  (await requestTo(BENEFICIARIES + 'local')).error(new ProgressEvent('error'));
  await eventually(() => expect(address()).toBe('/local-transfer'));
  await harness.navigateByUrl(FLOW + 'confirm');
  expect(address()).toBe('/local-transfer');
});

it.each(['send', 'edit', 'delete', 'confirm', 'results'])(
  'opens the list in place of "%s" without its data',
  async (screen) => {
    await harness.navigateByUrl(FLOW + screen);
    expect(address()).toBe('/local-transfer');
  },
);
