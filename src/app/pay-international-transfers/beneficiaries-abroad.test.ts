/*
 * Plays whole journeys of adding and editing a beneficiary abroad through the routed feature, with
 * the answers to HTTP requests given by hand in the order in which the screens ask. The helpers
 * press buttons, pick from lists and read labels and rows; the tests pin down the addresses asked,
 * the bodies sent and the screens reached. harness and service are shared variables, set again
 * before each test.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { RouterTestingHarness } from '@angular/router/testing';
import { AlertService } from '@quorvin-mobile/ui';
import { of } from 'rxjs';
import { BACKEND_URL, eventually } from '../../../libs/utility/src/lib/testing/frame';
import {
  address,
  answer,
  page,
  requestTo,
  startFeature,
  texts,
  type,
} from '../pay-shared/testing/feature';
import PayInternationalTransfersModule from './pay-international-transfers.module';
import { ForeignBeneficiary } from './services/foreign-beneficiary';
import { PayInternationalTransfersService } from './services/pay-international-transfers.service';

/**
 * The failure is told in the body's status.
 */
const REFUSED = { status: { type: 'ERROR', code: 'E430210' } };
const FEATURE = '/international-transfers/';
const HUB = FEATURE + 'beneficiaries-transactions';
const SAVED = 'transfer-management/v1/quorvin-pay/beneficiaries/';
const METADATA = 'transfer-management/v1/beneficiaries/';
const WU = METADATA + 'wu/countries/';
const DIRECT = METADATA + 'quorvin-express/';
const FIELDS = METADATA + 'dynamic-fields?beneficiary-type=';

/**
 * items("IN") gives [{ code: "IN", desc: "Item IN" }], so a test picks "Item IN" and then finds
 * "IN" in the next address.
 */
const items = (...codes: string[]) => codes.map((code) => ({ code, desc: `Item ${code}` }));
const NAME = { index: 'BENEF.NAME', type: 'alphaNoDigits', label: 'Name', required: true };
/**
 * Neither this field nor EMAIL is required, yet they fare differently: Western Union's form shows
 * the second name as optional and drops the email, while the direct network's form drops both.
 */
const SECOND = { index: 'BEN.SCND.NAME', type: 'alphaNoDigits', label: 'Second name' };
const RELATION = {
  index: 'BEN.RELATION',
  type: 'listOfValueWithOtherOption',
  label: 'Relation',
  required: true,
  lovList: items('01', '02'),
};
const EMAIL = { index: 'EMAIL', type: 'text', label: 'Email' };
const ASKED = { response: { dynamicFields: [NAME, SECOND, RELATION, EMAIL] } };

let service: PayInternationalTransfersService;
let harness: RouterTestingHarness;

beforeEach(async () => {
  harness = await startFeature('international-transfers', PayInternationalTransfersModule);
  service = TestBed.inject(PayInternationalTransfersService);
  service.pageType.set('western-union');
});

/**
 * The text has to match exactly once trimmed. The tick lets the page catch up, so the next line
 * can read the result without waiting.
 */
const press = (text: string): void => {
  const buttons = [...page().querySelectorAll<HTMLElement>('.foot button')];
  buttons.find(({ textContent }) => textContent.trim() === text)!.click();
  TestBed.tick();
};
/**
 * Both steps of the form stay in the page together, so the hidden one has to be left out.
 */
const labels = (): string[] => texts('.screen-body:not([hidden]) :is(.select, label)');
const rows = (): string[] => texts('dl > div');
/**
 * Looks only at requests that are still open: one already answered doesn't count.
 */
const lacksRequest = (path: string): unknown =>
  TestBed.inject(HttpTestingController).expectNone(BACKEND_URL + path);

/**
 * The label may be a part of the list's text, but the entry must match in full. Entries are looked
 * up after the first tick, when the list has been opened.
 */
function pick(label: string, entry: string): void {
  const list = [...page().querySelectorAll('pay-input-list')].find((one) =>
    one.querySelector('.select')!.textContent.includes(label),
  )!;
  list.querySelector<HTMLElement>('.select')!.click();
  TestBed.tick();
  const entries = [...list.querySelectorAll<HTMLElement>('li button')];
  entries.find(({ textContent }) => textContent.trim() === entry)!.click();
  TestBed.tick();
}

/** Up to the choice of the payout, which decides whether Western Union wants a bank. */
async function openWuForm(): Promise<void> {
  await harness.navigateByUrl(FEATURE + 'add-western-union-beneficiary');
  await answer(METADATA + 'wu/metadata', { response: { westernUnionCountryList: items('IN') } });
  // Pressed with nothing chosen: the form names the missing country and stays.
  press('Next');
  expect(page().textContent).toContain('Country field is required');
  pick('Country', 'Item IN');
  await answer(WU + 'IN/currencies', { response: { currencies: items('INR') } });
  pick('Currency', 'Item INR');
  const remittanceTypes = items('000', '500');
  await answer(WU + 'IN/currencies/INR/remittanceTypes', { response: { remittanceTypes } });
  type('shortName', 'Sister');
}

const BANKS = WU + 'IN/currencies/INR/banks';

// A row without banks expects no request for them. With an empty list the code is typed, and then
// the question for the fields has no bank-code, though the saved body carries "X9".
it.each([
  { name: 'in cash', payout: '000', query: '', told: [], sends: '' },
  {
    name: 'at a bank of the list',
    payout: '500',
    banks: items('B1'),
    query: '&bank-code=B1',
    told: ['Bank name Item B1'],
    sends: '"beneficiaryBankDetail":{"bankCode":"B1","correspondingBankCode":""},',
  },
  {
    name: 'at a bank whose code is typed',
    payout: '500',
    banks: [],
    query: '',
    told: ['Bank name X9'],
    sends: '"beneficiaryBankDetail":{"bankCode":"X9","correspondingBankCode":""},',
  },
])('adds to Western Union who is paid $name', async ({ payout, banks, query, told, sends }) => {
  await openWuForm();
  pick('Payout method', `Item ${payout}`);
  if (banks) {
    await answer(BANKS, { response: { banks } });
    // Pressed while the bank is still missing; the bank is then named on the same step.
    press('Next');
    if (banks.length) pick('Bank name', 'Item B1');
    else type('bankCode', 'X9');
  }
  press('Next');
  const asked = `westernUnion&remittance-type=${payout}&currency-code=INR&country-code=IN`;
  await answer(FIELDS + asked + query, ASKED);
  expect(labels()).toEqual(['Name', 'Second name (optional)', 'Relation']);

  type('BENEF.NAME', 'Leila');
  pick('Relation', 'Item 02');
  press('Next');
  // The terms come in between: the address hasn't changed yet, and the confirmation opens once
  // they are accepted.
  expect(address()).toContain('add-western');
  const [accept] = page().querySelectorAll<HTMLElement>('qo-center-inner-html-overlay button');
  accept.click();
  await harness.fixture.whenStable();
  const basics = ['Country Item IN', 'Currency Item INR', `Payout method Item ${payout}`];
  expect(rows()).toEqual([
    'Beneficiary nickname Sister',
    ...basics,
    ...told,
    'Name Leila',
    'Relation Item 02',
  ]);

  press('Confirm');
  press('Confirm');
  // Compared as text, so the order of the keys counts too. The second name was left empty and is
  // missing from the body, as it is from the rows above.
  expect(await answer(SAVED + 'wu', { response: { beneficiaryCode: '88' } })).toBe(
    '{"beneficiaryType":"westernUnion","nickname":"Sister","currency":"INR","countryCode":"IN",' +
      `"remittanceType":"${payout}",${sends}"dynamicFields":[{"index":"BENEF.NAME","value":"Leila"},` +
      '{"index":"BEN.RELATION","value":"02"}]}',
  );
  await harness.fixture.whenStable();
  press('Activate beneficiary');
  await harness.fixture.whenStable();
  expect(service.addedBeneficiaryCode()).toBe('88');
  // After the activation the new beneficiary is no longer kept, so its confirmation can't be
  // opened a second time.
  await harness.navigateByUrl(FEATURE + 'confirmation');
  expect(address()).toBe(HUB);
});

it('lets nobody through without a bank after a failed list, and asks again', async () => {
  await openWuForm();
  pick('Payout method', 'Item 500');
  await answer(BANKS, REFUSED);
  press('Next');
  expect(page().textContent).toContain('Bank name field is required');
  // A failed list must not pass for an empty one, or the form would offer to type a code.
  expect(page().querySelector('#bankCode')).toBeNull();
  // Picking the same payout once more is what asks for the banks again.
  pick('Payout method', 'Item 500');
  await answer(BANKS, { response: { banks: items('B1') } });
  pick('Bank name', 'Item B1');
  press('Next');
  await requestTo(
    `${FIELDS}westernUnion&remittance-type=500&currency-code=INR&country-code=IN&bank-code=B1`,
  );
});

it('asks anew after a change in the first step alone, and keeps what still fits', async () => {
  await openWuForm();
  pick('Payout method', 'Item 000');
  press('Next');
  const asked = `${FIELDS}westernUnion&remittance-type=000&currency-code=INR&country-code=IN`;
  await answer(asked, ASKED);
  type('BENEF.NAME', 'Leila');
  pick('Relation', 'Item 01');
  press('Previous');
  press('Next');
  // Nothing changed between the two presses, so the fields already loaded serve again.
  lacksRequest(asked);
  press('Previous');
  // The nickname is no part of the query, yet changing it is enough to ask the same address anew.
  type('shortName', 'Aunt');
  press('Next');
  // The new answer lacks the second name and the relation "01". The typed name still has its field
  // and is kept; the chosen "Item 01" is no longer on offer.
  const dynamicFields = [NAME, { ...RELATION, lovList: items('02') }];
  await answer(asked, { response: { dynamicFields } });
  expect(page().querySelector<HTMLInputElement>('[id="BENEF.NAME"]')!.value).toBe('Leila');
  expect(labels()).toEqual(['Name', 'Relation']);
});

it('adds to the direct network as the chosen bank pays out, with own words', async () => {
  await harness.navigateByUrl(FEATURE + 'add-orvex-direct-beneficiary');
  const types = DIRECT + 'quorvin-express-types/';
  const quorvinExpressTypeList = items('TO ACCOUNT', 'CASH');
  await answer(DIRECT + 'metadata', { response: { quorvinExpressTypeList } });
  await harness.fixture.whenStable();
  pick('Payout method', 'Item CASH');
  // Left unanswered to show that another payout type cancels it. A late answer could otherwise put
  // the countries for CASH under TO ACCOUNT.
  const early = await requestTo(types + 'CASH/countries');
  pick('Payout method', 'Item TO ACCOUNT');
  expect(early.cancelled).toBe(true);
  await answer(types + 'TO%20ACCOUNT/countries', { response: { countries: items('IN') } });
  pick('Country', 'Item IN');
  const [bank] = items('B1');
  // The bank brings a payout type of its own. The lists are asked for with the chosen TO ACCOUNT,
  // but the fields and the saved body use THIRD PARTY. "C&1" must be escaped as C%261 in an
  // address and stay plain in the body.
  const banks = [{ ...bank, actualRemittanceType: 'THIRD PARTY', correspondantBank: 'C&1' }];
  await answer(types + 'TO%20ACCOUNT/countries/IN/banks', { response: { banks } });
  pick('Bank name', 'Item B1');
  await answer(DIRECT + 'remittance-types/TO%20ACCOUNT/correpondant-banks/C%261/currencies', {
    response: { currencies: items('INR') },
  });
  pick('Currency', 'Item INR');
  type('shortName', 'Sis-ter');
  expect(page().querySelector<HTMLButtonElement>('.foot button')!.disabled).toBe(true);
  type('shortName', 'Sister');
  press('Next');
  const asked =
    'quorvinExpress&country-code=IN&currency-code=INR&bank-code=B1&remittance-type=THIRD%20PARTY&correspondant-bank-code=C%261';
  await answer(FIELDS + asked, ASKED);
  type('BENEF.NAME', 'Leila Rahman');

  // The arrow leads to the first step, and loses nothing of the second
  const arrow = () => page().querySelector<HTMLElement>('pay-header button')!;
  arrow().click();
  TestBed.tick();
  expect(labels()[0]).toBe('Beneficiary nickname');
  press('Next');
  expect(labels()).toEqual(['Name', 'Relation']);
  // "Other" opens an entry for the customer's own words, and the form doesn't lead on while that
  // is empty.
  pick('Relation', 'Other');
  press('Next');
  expect(page().textContent).toContain('Relation field is required');
  type('BEN.RELATION-other', 'Cousin');
  press('Next');
  await harness.fixture.whenStable();
  expect(rows()).toContain('Relation Other - Cousin');

  // Back from the confirmation, both steps must be filled as they were left, the own words
  // included.
  arrow().click();
  await harness.fixture.whenStable();
  const typed = [...page().querySelectorAll('input')].map(({ value }) => value);
  expect(typed).toEqual(['Sister', 'Leila Rahman', 'Cousin']);
  press('Next');
  await harness.fixture.whenStable();
  expect(rows()).toContain('Relation Other - Cousin');
  press('Confirm');
  // The own words go out as the plain value of BEN.RELATION, without "Other". Unlike Western
  // Union's body, this one has no beneficiaryType and repeats the name as fullName. After the
  // refusal the confirmation stays open.
  expect(await answer(SAVED + 'quorvin-express', REFUSED)).toBe(
    '{"nickname":"Sister","currency":"INR","countryCode":"IN","remittanceType":"THIRD PARTY",' +
      '"beneficiaryBankDetail":{"bankCode":"B1","correspondingBankCode":"C&1"},"dynamicFields":[' +
      '{"index":"BENEF.NAME","value":"Leila Rahman"},{"index":"BEN.RELATION","value":"Cousin"}],' +
      '"fullName":"Leila Rahman"}',
  );
  expect(address()).toBe(FEATURE + 'confirmation');
});

/**
 * Lacks BENEF.NAME, which ASKED requires, and has OLD, which ASKED doesn't know: one value to ask
 * for and one to carry along.
 */
const MONA: ForeignBeneficiary = {
  beneficiaryCode: '7',
  nickname: 'Mona',
  fullName: 'Mona Farouk',
  beneficiaryStatus: 'inactive',
  beneficiaryType: 'westernUnion',
  countryCode: 'EG',
  countryDesc: 'Egypt',
  currency: 'EGP',
  currencyDesc: 'Egyptian pound',
  remittanceType: '000',
  dynamicFields: [
    { index: 'BEN.RELATION', value: '02' },
    { index: 'OLD', value: 'x' },
  ],
};
const MONAS_FIELDS = `${FIELDS}westernUnion&country-code=EG&currency-code=EGP&remittance-type=000`;

it('asks for exactly what is missing, and never reports as updated who still lacks it', async () => {
  service.editedBeneficiary.set(MONA);
  await harness.navigateByUrl(FEATURE + 'edit-beneficiary');
  await answer(SAVED + '7', { response: MONA });
  await answer(MONAS_FIELDS, REFUSED);
  // Without the fields nobody knows what is missing, so Next has to ask the bank again instead of
  // leading on.
  press('Next');
  await answer(SAVED + '7', { response: MONA });
  await answer(MONAS_FIELDS, ASKED);
  expect(address()).toBe(FEATURE + 'edit-beneficiary');
  // The relation is already known as "02" and isn't asked for again.
  expect(labels()).toEqual(['Beneficiary nickname', 'Name']);
  type('BENEF.NAME', 'Mona');
  press('Next');
  await harness.fixture.whenStable();
  // The last row has no label, because OLD is not among the fields asked for; its value is shown
  // and kept all the same.
  expect(rows().slice(0, 4)).toEqual([
    'Beneficiary nickname Mona',
    'Name Mona',
    'Relation Item 02',
    'x',
  ]);

  // Another one is opened, and two steps back lead here again
  service.editedBeneficiary.set({ ...MONA, beneficiaryCode: '8', nickname: 'Grace' });
  // The alert answers "declined" at once, and the hub must open even so.
  const told = vi.spyOn(TestBed.inject(AlertService), 'showAlert').mockReturnValue(of('declined'));
  press('Confirm');
  // The change goes to "7", the one confirmed, although "8" has been set since.
  expect(await answer(SAVED + '7', {})).toBe(
    '{"nickname":"Mona","dynamicFields":[{"index":"BENEF.NAME","value":"Mona"},' +
      '{"index":"BEN.RELATION","value":"02"},{"index":"OLD","value":"x"}]}',
  );
  expect(service.editedBeneficiaryConfirmation()).toBeUndefined();
  expect(told.mock.lastCall?.[0]).toBe('Beneficiary updated successfully');
  await eventually(() => expect(address()).toBe(HUB));
});

it('changes the nickname alone where nothing is missing', async () => {
  // For an active beneficiary no dynamic fields are asked for, and even a refused record leaves
  // the nickname open to change.
  service.editedBeneficiary.set({ ...MONA, beneficiaryStatus: 'active' });
  await harness.navigateByUrl(FEATURE + 'edit-beneficiary');
  await answer(SAVED + '7', REFUSED);
  // An empty nickname holds the form back.
  type('nickname', '');
  press('Next');
  expect(address()).toBe(FEATURE + 'edit-beneficiary');
  type('nickname', 'Mum');
  press('Next');
  await harness.fixture.whenStable();
  press('Confirm');
  // With no field changed the body has no dynamicFields at all. The refusal leaves the customer on
  // the confirmation.
  expect(await answer(SAVED + '7', REFUSED)).toBe('{"nickname":"Mum"}');
  expect(address()).toBe(FEATURE + 'edit-beneficiary-confirmation');
});

// Opened directly, these screens lack the state that an earlier screen would have left in the
// service.
it.each([
  'confirmation',
  'confirmation-success',
  'edit-beneficiary',
  'edit-beneficiary-confirmation',
])('opens the beneficiaries in place of "%s" without its data', async (screen) => {
  await harness.navigateByUrl(FEATURE + screen);
  expect(address()).toBe(HUB);
});
