import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { RouterTestingHarness } from '@angular/router/testing';
import { BACKEND_URL, eventually } from '../../../libs/utility/src/lib/testing/frame';
import { address, page, startFeature, typeInto } from '../pay-shared/testing/feature';
import { PayContactsListService } from '../pay-shared/services/pay-contacts-list.service';
import { SplitBillService } from './services/split-bill.service';
import SplitBillModule from './split-bill.module';

const REEM = { mobileNumber: '0550001234', nickName: 'Reem', walletNumber: '9660000011' };
const LINA = { mobileNumber: '0550008901', nickName: 'Lina', walletNumber: '' };
/** Chosen by a typed number. */
const NEW = { mobileNumber: '0599999999', amount: '', notes: '' };

let harness: RouterTestingHarness;

beforeEach(async () => {
  harness = await startFeature('split-bill', SplitBillModule);
  TestBed.inject(PayContactsListService).beneficiaries.set([REEM, LINA, NEW]);
});

const note = (inContactList: boolean) => ({ note: '', inContactList });
const button = (): HTMLButtonElement => page().querySelector('.foot button')!;
const fields = (): HTMLInputElement[] => [
  ...page().querySelectorAll<HTMLInputElement>('section input'),
];

/** What a customer does: "tick 0", "even", "type 1 12,5" */
function follow(walk: string): void {
  for (const step of walk.split('; ').filter(Boolean)) {
    const [name, index, text = ''] = step.split(' ');
    if (name === 'even') page().querySelector<HTMLElement>('[role=switch]')!.click();
    if (name === 'tick') page().querySelectorAll<HTMLElement>('[role=checkbox]')[+index].click();
    if (name === 'type') typeInto(fields()[+index], text);
    TestBed.tick();
  }
}

it.each([
  { walk: '', shares: ['62.5', '62.5', '62.5'], isReady: true },
  { bill: 2.01, walk: 'tick 0; tick 1', shares: ['0', '0', '1.01'], isReady: true },
  { bill: 0.01, walk: '', shares: ['0', '0', '0'], isReady: false },
  { walk: 'tick 0; tick 1; tick 2', shares: ['0', '0', '0'], isReady: false },
  { walk: 'even; type 0 ١٢٫٥; tick 1', shares: ['12.5', '0', '62.5'], isReady: true },
  { walk: 'even; tick 1; tick 1', shares: ['62.5', '', '62.5'], isReady: false },
  { walk: 'even; type 0 1,000', shares: ['1,000', '62.5', '62.5'], isReady: false },
  { walk: 'even; type 0 0', shares: ['0', '62.5', '62.5'], isReady: false },
  { walk: 'even; type 0 40; even', shares: ['62.5', '62.5', '62.5'], isReady: true },
])('splits a bill after "$walk" into $shares', async ({ bill = 250, walk, shares, isReady }) => {
  TestBed.inject(SplitBillService).trxDetails.set({ amount: bill });
  await harness.navigateByUrl('/split-bill');
  follow(walk);
  expect(fields().map(({ value }) => value)).toEqual(shares);
  expect(button().disabled).toBe(!isReady);
});

it('finds the typed shares after a step back from the confirmation', async () => {
  const bill = TestBed.inject(SplitBillService);
  bill.trxDetails.set({ amount: 250 });
  await harness.navigateByUrl('/split-bill');
  follow('even; type 0 12,5; tick 1');
  button().click();
  await eventually(() => expect(address()).toBe('/split-bill/split-bill-confirm'));
  const shares = async (): Promise<string[]> => {
    await harness.navigateByUrl('/split-bill');
    return fields().map(({ value }) => value);
  };
  expect(await shares()).toEqual(['12.5', '62.5']);
  await harness.navigateByUrl('/split-bill/split-bill-confirm');
  TestBed.inject(PayContactsListService).beneficiaries.set([REEM, LINA, NEW]);
  expect(await shares()).toEqual(['62.5', '62.5', '62.5']);
});

it('asks for what it shows, once', async () => {
  TestBed.inject(SplitBillService).trxDetails.set({ amount: '250' });
  await harness.navigateByUrl('/split-bill');
  follow('even; type 0 12,5');
  button().click();
  await eventually(() => expect(address()).toBe('/split-bill/split-bill-confirm'));
  await harness.fixture.whenStable();
  const shown = page().textContent;
  for (const text of ['250.00', 'Reem', '12.50', 'Lina', '62.50', '0599999999'])
    expect(shown).toContain(text);

  button().click();
  button().click();
  const sent = TestBed.inject(HttpTestingController).expectOne(
    `${BACKEND_URL}transfer-management/v1/9660000001/split-bill`,
  );
  const [reem, lina, typed] = ['0550001234', '0550008901', '0599999999'];
  expect(JSON.parse(JSON.stringify(sent.request.body))).toEqual({
    requests: [
      { mobileNumber: reem, walletNumber: '9660000011', amount: '12.5', ...note(true) },
      { mobileNumber: lina, walletNumber: '', amount: 62.5, ...note(false) },
      { mobileNumber: typed, amount: 62.5, ...note(false) },
    ],
    deviceInfo: { platformVersion: '10' },
  });
  sent.flush({ status: { type: 'SUCCESS', code: 'I000000' } });
  await eventually(() => expect(address()).toBe('/split-bill/split-bill-result'));
  await harness.navigateByUrl('/split-bill/split-bill-confirm');
  expect(address()).toBe('/home/all-trxs');
});
