import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import {
  Beneficiary,
  PayContactsListService,
} from '../pay-shared/services/pay-contacts-list.service';
import { page, requestTo, startFeature, SUCCESS } from '../pay-shared/testing/feature';
import { TextSharing } from '../pay-shared/services/text-sharing';
import PayWalletToWalletTransferModule from './pay-wallet-to-wallet-transfer.module';
import { WalletTransferResult, WalletTransferService } from './services/wallet-transfer.service';

const FLOW = '/wallet-to-wallet-transfer/wallet-to-wallet-transfer-';
const FEES = 'cards-management/v1/9660000001/fees/wallet-to-wallet';
const PREPARE = 'transfer-management/v1/w2w/9660000001/transfer/prepare';

const REEM: Beneficiary = {
  mobileNumber: '0550001234',
  nickName: 'Reem',
  walletNumber: '9660000011',
  eligible: true,
  amount: 10.5,
};
const MAJED: Beneficiary = { ...REEM, mobileNumber: '0550005678', nickName: 'Majed', amount: 5 };
/** Chosen by a typed number. */
const NEW: Beneficiary = { mobileNumber: '0599999999', amount: 20, notes: '' };

let persons: PayContactsListService;
let harness: RouterTestingHarness;

beforeEach(async () => {
  harness = await startFeature('wallet-to-wallet-transfer', PayWalletToWalletTransferModule);
  persons = TestBed.inject(PayContactsListService);
});

const button = (): HTMLButtonElement => page().querySelector('.foot button')!;

/** Answers the request and hands back what it has sent, as it travels: without members that are unset. */
async function answer(path: string, reply: object): Promise<object> {
  const sent = await requestTo(path);
  sent.flush({ status: SUCCESS, ...reply });
  TestBed.tick();
  return JSON.parse(JSON.stringify(sent.request.body)) as object;
}

it.each<{ name: string; person: Beneficiary; quoted: object; fees: object; prepare: object }>([
  {
    name: 'a friend with a wallet',
    person: { ...REEM, notes: 'Trip' },
    quoted: { amount: '10.50', note: 'Trip' },
    fees: { amount: 10.5, note: 'Trip', walletNumber: '9660000011' },
    prepare: { amount: '10.50', note: 'Trip', walletNumber: '9660000011', inContactList: true },
  },
  {
    name: 'a contact without a wallet',
    person: { ...REEM, walletNumber: '', eligible: false },
    quoted: {},
    fees: { amount: 10.5, walletNumber: '' },
    prepare: { amount: 10.5, walletNumber: '', inContactList: false },
  },
  {
    name: 'a typed number',
    person: NEW,
    quoted: { amount: '20.00' },
    fees: { amount: 20, note: '' },
    prepare: { amount: '20.00', note: '' },
  },
])('asks for the fees and the code for $name', async ({ person, quoted, fees, prepare }) => {
  const { mobileNumber } = person;
  const deviceInfo = { platformVersion: '10' };
  persons.beneficiaries.set([person]);
  await harness.navigateByUrl(FLOW + 'confirm');
  expect(button().disabled).toBe(true);
  const response = { requests: [{ mobileNumber, ...quoted }] };
  expect(await answer(FEES, { response })).toEqual({
    requests: [{ mobileNumber, ...fees }],
    deviceInfo,
  });
  await harness.fixture.whenStable();
  button().click();
  expect(await answer(PREPARE, {})).toEqual({
    requests: [{ mobileNumber, ...prepare }],
    deviceInfo,
  });
});

const done = { status: 'I000000', transactionId: '4071' };

it.each<{ name: string; results?: WalletTransferResult[]; told: string; shared: string[] }>([
  {
    name: 'everybody has the money',
    results: [done, done],
    told: 'Wallet transfer sent successfully',
    shared: ['Wallet transfer sent', 'Total amount transferred: 15.5 SAR', 'Status: Successful'],
  },
  {
    name: 'the second is refused',
    results: [done, { status: 'E200055' }],
    told: 'Please check the result of each one',
    shared: ['Wallet transfer', 'Total amount transferred: 10.5 SAR', 'Status: Failed'],
  },
  {
    name: 'a result is missing',
    results: [done],
    told: 'We could not confirm the result',
    shared: ['Wallet transfer', expect.stringContaining('Date'), 'Status: Unconfirmed'],
  },
])('tells the truth when $name', async ({ results, told, shared }) => {
  persons.beneficiaries.set([REEM, MAJED]);
  const service = TestBed.inject(WalletTransferService);
  const response = { transferRequestsResult: results };
  const flow = service.walletToWalletTransferConfirm([REEM, MAJED]);
  await harness.navigateByUrl(flow.confirmed({ status: SUCCESS, response }));
  expect(page().querySelector('.outcome')!.textContent).toContain(told);

  const share = vi.spyOn(TestBed.inject(TextSharing), 'share').mockResolvedValue();
  page().querySelector<HTMLElement>('pay-header button')!.click();
  const lines = share.mock.calls[0][0].split('\n');
  expect([lines[0], lines[2], lines.at(-3)]).toEqual(shared);

  await harness.navigateByUrl(FLOW + 'confirm');
  expect(TestBed.inject(Router).url).toBe('/shared/contacts');
});
