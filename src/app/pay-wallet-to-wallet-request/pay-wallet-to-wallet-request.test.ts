import { HttpTestingController, TestRequest } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { RouterTestingHarness } from '@angular/router/testing';
import { BACKEND_URL, eventually } from '../../../libs/utility/src/lib/testing/frame';
import { RequestsManagerService } from '../pay-requests/services/requests-manager.service';
import {
  Beneficiary,
  PayContactsListService,
} from '../pay-shared/services/pay-contacts-list.service';
import { address, page, startFeature, SUCCESS } from '../pay-shared/testing/feature';
import { TextSharing } from '../pay-shared/services/text-sharing';
import PayWalletToWalletrequestModule from './pay-wallet-to-wallet-request.module';

const CONFIRM = '/wallet-to-wallet-request/wallet-to-wallet-request-confirm';
const RESULTS = '/wallet-to-wallet-request/wallet-to-wallet-request-results';

const REEM: Beneficiary = {
  mobileNumber: '0550001234',
  nickName: 'Reem',
  walletNumber: '9660000011',
  profileImage: null,
  eligible: true,
  amount: 10.1,
};
/** Chosen by a typed number. */
const NEW: Beneficiary = { mobileNumber: '0599999999', amount: 20.2, notes: '' };

let persons: PayContactsListService;
let harness: RouterTestingHarness;

beforeEach(async () => {
  harness = await startFeature('wallet-to-wallet-request', PayWalletToWalletrequestModule);
  persons = TestBed.inject(PayContactsListService);
});

/** Taps twice on the button that sends. */
async function send(chosen: Beneficiary[]): Promise<TestRequest> {
  persons.beneficiaries.set(chosen);
  await harness.navigateByUrl(CONFIRM);
  const button = page().querySelector<HTMLButtonElement>('.foot button')!;
  button.click();
  button.click();
  return eventually(() =>
    TestBed.inject(HttpTestingController).expectOne(
      `${BACKEND_URL}transfer-management/v1/9660000001/money-request`,
    ),
  );
}

it('sends each record as it was chosen, with the note under another name', async () => {
  const sent = await send([REEM, { ...REEM, mobileNumber: '0550005678', notes: 'Taxi' }, NEW]);
  const { notes: _, ...typed } = NEW;
  expect(JSON.parse(JSON.stringify(sent.request.body))).toEqual({
    requests: [REEM, { ...REEM, mobileNumber: '0550005678', note: 'Taxi' }, { ...typed, note: '' }],
    deviceInfo: { platformVersion: '10' },
  });
});

const asked = { mobileNumber: REEM.mobileNumber, name: 'Reem Alsayer', status: 'I000000' };
const other = { mobileNumber: NEW.mobileNumber, status: 'I000000' };

it.each<{ name: string; results?: object[]; told: string; shared: string }>([
  {
    name: 'everybody is asked',
    results: [other, asked],
    told: 'Money request sent successfully',
    shared: 'Money request sent, Total amount requested: 30.3 SAR, 0550001234, 0599999999',
  },
  {
    name: 'the second is refused',
    results: [asked, { ...other, status: 'E200055' }],
    told: 'Please check the result of each one',
    shared: 'Money request sent, Total amount requested: 10.1 SAR, 0550001234',
  },
  {
    name: 'a result is missing',
    results: [asked],
    told: 'We could not confirm the result',
    shared: 'Money request',
  },
  {
    name: 'no result has come',
    told: 'We could not confirm the result',
    shared: 'Money request',
  },
])('tells the truth when $name', async ({ results, told, shared }) => {
  const response = { moneyRequestsResult: results };
  (await send([REEM, NEW])).flush({ status: SUCCESS, response });
  await eventually(() => expect(address()).toBe(RESULTS));
  await harness.fixture.whenStable();
  expect(page().querySelector('.outcome')!.textContent).toContain(told);
  expect(page().querySelectorAll('.card')).toHaveLength(2);

  const share = vi.spyOn(TestBed.inject(TextSharing), 'share').mockResolvedValue();
  page().querySelector<HTMLElement>('pay-header button')!.click();
  const [title, ...lines] = share.mock.calls[0][0].split('\n');
  const facts = lines.filter((line) => /^(Total|Mobile)/.test(line));
  expect([title, ...facts.map((line) => line.replace(/^Mobile.*: /, ''))].join(', ')).toBe(shared);

  await harness.navigateByUrl(CONFIRM);
  expect(address()).toBe('/shared/contacts');
});

it.each([
  { answer: 'a refusal', http: 200, code: 'E200055', isLost: false },
  { answer: 'a failure of the bank', http: 500, isLost: true },
  { answer: 'no answer', http: 0, isLost: true },
])('leads to the outgoing requests after $answer: $isLost', async ({ http, code, isLost }) => {
  const sent = await send([REEM]);
  const body = code ? { status: { type: 'ERROR', code } } : null;
  if (http) sent.flush(body, { status: http, statusText: 'Answer' });
  else sent.error(new ProgressEvent('error'));
  await eventually(() => expect(address()).toBe(isLost ? '/requests' : CONFIRM));
  expect(persons.beneficiaries()).toEqual(isLost ? [] : [REEM]);
  const { currentTab } = TestBed.inject(RequestsManagerService);
  expect(currentTab()).toContain(isLost ? 'outgoing' : 'incoming');
});
