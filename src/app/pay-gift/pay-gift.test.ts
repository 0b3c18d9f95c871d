import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { RouterTestingHarness } from '@angular/router/testing';
import { BACKEND_URL, eventually } from '../../../libs/utility/src/lib/testing/frame';
import { BalanceService } from '../pay-shared/services/balance.service';
import {
  Beneficiary,
  PayContactsListService,
} from '../pay-shared/services/pay-contacts-list.service';
import { TextSharing } from '../pay-shared/services/text-sharing';
import { address, page, requestTo, startFeature, SUCCESS } from '../pay-shared/testing/feature';
import { WalletTransferResult } from '../pay-wallet-to-wallet-transfer/services/wallet-transfer.service';
import PayGiftModule from './pay-gift.module';
import { GiftCardsService } from './services/gift-cards.service';
import { GiftSelectedBeneficiariesService } from './services/gift-selected-beneficiaries.service';

const TRANSFER = 'transfer-management/v1/w2w/9660000001/transfer/';

const REEM: Beneficiary = {
  mobileNumber: '0550001234',
  nickName: 'Reem',
  walletNumber: '9660000011',
  eligible: true,
};
/** Among the contacts, but without a wallet. */
const YOUSEF: Beneficiary = { mobileNumber: '0550003456', walletNumber: null, eligible: false };
/** Chosen by a typed number. */
const NEW: Beneficiary = { mobileNumber: '0599999999', amount: '', notes: '' };

let harness: RouterTestingHarness;
let service: GiftSelectedBeneficiariesService;
let persons: PayContactsListService['beneficiaries'];

beforeEach(async () => {
  harness = await startFeature('gift', PayGiftModule);
  service = TestBed.inject(GiftSelectedBeneficiariesService);
  persons = TestBed.inject(PayContactsListService).beneficiaries;
  persons.set([REEM, YOUSEF, NEW]);
});

const all = (selector: string): HTMLElement[] => [
  ...page().querySelectorAll<HTMLElement>(selector),
];
const button = (): HTMLButtonElement => page().querySelector('.foot button')!;

function type(text: string): void {
  const entry = page().querySelector<HTMLInputElement>('textarea, qo-input input')!;
  entry.value = text;
  entry.dispatchEvent(new Event('input'));
  TestBed.tick();
}

/** The next screen, after a tap on the main button. */
async function goOn(next: string): Promise<void> {
  button().click();
  await eventually(() => expect(address()).toBe(`/gift/${next}`));
  TestBed.tick();
}

async function choose(occasion: string, message: string): Promise<void> {
  await harness.navigateByUrl('/gift/gift-category');
  all('.occasions button')
    .find(({ textContent }) => textContent.trim() === occasion)!
    .click();
  TestBed.tick();
  all('.dots button')[1].click();
  await goOn('gift-details');
  type(message);
  await goOn('gift-Select-Amount');
}

it.each([
  { name: 'typed', occasion: 'New home', id: '801', typed: '١٢٫٥', sent: 12.5, total: '37.50' },
  { name: 'tapped', occasion: 'Eid Al Fitr', id: '502', typed: '', sent: '100', total: '300.00' },
])('sends a $name amount to each person', async ({ occasion, id, typed, sent, total }) => {
  const note = ' Happy Eid #1\nعيدكم مبارك ';
  await choose(occasion, note);
  if (typed) type(typed);
  else all('pay-chips input')[0].click();
  TestBed.tick();
  expect(all('pay-chips :checked')).toHaveLength(typed ? 0 : 1);
  await goOn('gift-confirm');
  expect(page().querySelector('.total')!.textContent).toContain(total);
  const marks = all('dt em').map(({ textContent }) => textContent);
  expect(marks).toEqual([expect.any(String), expect.any(String), '× 3']);

  button().click();
  const { request } = await requestTo(`${TRANSFER}prepare`);
  const gift = { amount: sent, note, giftCategory: id };
  expect(JSON.parse(JSON.stringify(request.body))).toEqual({
    requests: [
      { mobileNumber: REEM.mobileNumber, ...gift, walletNumber: REEM.walletNumber },
      { mobileNumber: YOUSEF.mobileNumber, ...gift, walletNumber: null, inContactList: false },
      { mobileNumber: NEW.mobileNumber, ...gift, inContactList: false },
    ],
    deviceInfo: { platformVersion: '10' },
  });
});

it('confirms with the id of the transaction alone', async () => {
  const template = TestBed.inject(GiftCardsService).giftData2022[0];
  const flow = service.confirmation({ persons: [REEM], amount: 5, message: 'Hi', template });
  const authentication = { transactionId: 'T1', otp: 'x', mobileNumber: 'x' };
  const sent = { status: SUCCESS, authentication, response: { otpRef: 'R1' } };
  expect(flow.codeIsSent!(sent)).toBe(true);
  expect(flow.codeIsSent!({ ...sent, authentication: undefined })).toBe(false);
  flow.confirm('1234', sent).subscribe();
  const confirmation = await requestTo(`${TRANSFER}confirm`);
  expect(confirmation.request.body).toEqual({
    authentication: { transactionId: 'T1' },
    otp: '1234',
    otpRef: 'R1',
    deviceInfo: { platformVersion: '10' },
  });
  confirmation.flush({ status: SUCCESS });
});

const done = ({ mobileNumber }: Beneficiary): WalletTransferResult => ({
  mobileNumber,
  status: 'I000000',
  transactionId: '4071',
});

it.each<{
  name: string;
  results?: WalletTransferResult[];
  told: string;
  total?: string;
  words: string[];
}>([
  {
    name: 'everybody has it',
    results: [done(NEW), done(YOUSEF), done(REEM)],
    told: 'Gift sent successfully',
    total: '37.5',
    words: ['Successful', 'Successful', 'Successful'],
  },
  {
    name: 'one is refused, and one has no result',
    results: [{ mobileNumber: NEW.mobileNumber, status: 'E200055' }, done(REEM)],
    told: 'Please check the result of each one',
    total: '12.5',
    words: ['Successful', 'Unconfirmed', 'Failed'],
  },
  {
    name: 'nobody has a result',
    told: 'We could not confirm the result',
    words: ['Unconfirmed', 'Unconfirmed', 'Unconfirmed'],
  },
])('tells the truth when $name', async ({ results, told, total, words }) => {
  localStorage.setItem('firstAppLaunch', 'true');
  await choose('Eid Al Adha', 'Happy Eid');
  type('12.5');
  const flow = service.confirmation(service.gift()!);
  const response = { transferRequestsResult: results };
  await harness.navigateByUrl(flow.confirmed({ status: SUCCESS, response }));
  expect(page().querySelector('.outcome')!.textContent).toContain(told);

  const share = vi.spyOn(TestBed.inject(TextSharing), 'share').mockResolvedValue();
  page().querySelector<HTMLElement>('pay-header button')!.click();
  const lines = share.mock.calls[0][0].split('\n');
  const valuesOf = (label: string): string[] =>
    lines.filter((line) => line.startsWith(`${label}: `)).map((line) => line.split(': ')[1]);
  expect(lines[0]).toBe('Gift transfer');
  expect(valuesOf('Total amount transferred')).toEqual(total ? [`${total} SAR`] : []);
  expect(valuesOf('Status')).toEqual(words);

  expect([persons(), service.gift()]).toEqual([[], undefined]);
  all('.foot button')[1].click();
  expect(localStorage.getItem('isSuccessTrs')).toBe(total ? 'true' : null);
});

it.each([
  { message: '', left: 180, isReady: false },
  { message: '\n\n', left: 180, isReady: false },
  { message: '   ', left: 177, isReady: true },
  { message: 'ab\ncd\n🌙', left: 174, isReady: true },
  { message: 'a'.repeat(180), left: 0, isReady: true },
  { message: 'a'.repeat(181), left: -1, isReady: false },
])('leaves $left signs after $message', async ({ message, left, isReady }) => {
  service.tampleatData.set(TestBed.inject(GiftCardsService).giftData2022[0]);
  await harness.navigateByUrl('/gift/gift-details');
  type(message);
  expect(page().querySelector('#left bdi')!.textContent).toBe(String(left));
  expect(button().disabled).toBe(!isReady);
});

it.each([
  { typed: '1,000', next: undefined },
  { typed: '12.345', next: undefined },
  { typed: '0', next: undefined },
  { typed: '100', next: 'gift-confirm' },
  { typed: '100.01', next: 'gift-Select-Amount' },
])('lets $typed for three pass when 300 are there: $next', async ({ typed, next }) => {
  await choose('Get well', 'Soon');
  TestBed.inject(BalanceService).availableBalance.set(300);
  type(typed);
  expect(button().disabled).toBe(!next);
  if (next) await goOn(next);
});

it('leads nobody on who has left while the bank was asked for the balance', async () => {
  await choose('Get well', 'Soon');
  TestBed.inject(BalanceService).availableBalance.set(200);
  type('100');
  button().click();
  await harness.navigateByUrl('/menu');
  const path = `${BACKEND_URL}core-management/v1/wallet/9660000001`;
  const asked = TestBed.inject(HttpTestingController).match(path);
  expect(asked.at(-1)!.cancelled).toBe(true);
  expect(address()).toBe('/menu');
});

it('finds suggested messages, and writes the chosen one on the letter', async () => {
  service.tampleatData.set(TestBed.inject(GiftCardsService).giftData2022[0]);
  await harness.navigateByUrl('/gift/gift-textsuggestion');
  expect(all('.rows button')).toHaveLength(7);
  const search = page().querySelector('input')!;
  search.value = 'مبروك';
  search.dispatchEvent(new Event('input'));
  TestBed.tick();
  expect(all('.rows button')).toHaveLength(3);
  search.click();
  TestBed.tick();
  all('.rows button')[2].click();
  await eventually(() => expect(page().querySelector('textarea')?.value).toContain('بسمة'));
});
