import { HttpTestingController, TestRequest } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { RouterTestingHarness } from '@angular/router/testing';
import { XhrHost } from '@quorvin-mobile/utility';
import {
  BACKEND_URL,
  eventually,
  RecordingHost,
} from '../../../libs/utility/src/lib/testing/frame';
import { address, page, startFeature, SUCCESS } from '../pay-shared/testing/feature';
import { ContactsService } from '../pay-shared/services/contacts.service';
import PayRequestsModule from './pay-requests.module';
import { RequestAnswerService } from './services/request-answer.service';
import { CurrentRequest, RequestsManagerService, TABS } from './services/requests-manager.service';
import { MoneyRequest, RequestsService } from './services/requests.service';

const REQUESTS = 'transfer-management/v1/9660000001/money-requests';
const { INCOMING_REQS, OUTGOING_REQS } = TABS;

const request = (changes: Partial<MoneyRequest> = {}): MoneyRequest => ({
  transactionId: '1',
  transactionState: 'initiated',
  transactionTime: '2024-03-05T10:00:00+03:00',
  targetMobileNumber: '0550001234',
  targetFullName: 'Reem Alsayer',
  targetAmount: 1250,
  ...changes,
});
const opened = (changes: Partial<CurrentRequest> = {}): CurrentRequest => ({
  ...request(),
  tab: INCOMING_REQS,
  ...changes,
});

let manager: RequestsManagerService;
let harness: RouterTestingHarness;

beforeEach(async () => {
  harness = await startFeature('requests', PayRequestsModule);
  TestBed.inject(ContactsService).finalContactsWithDetails.set([
    { mobileNumber: '0550001234', nickName: 'Reem from the office' },
    { mobileNumber: '0550005678', nickName: 'Majed A. N' },
  ]);
  manager = TestBed.inject(RequestsManagerService);
});

const texts = (selector: string): string[] =>
  [...page().querySelectorAll(selector)].map(({ textContent }) => textContent!.trim());
const tap = (text: string): void =>
  [...page().querySelectorAll('button')].find((each) => each.textContent!.includes(text))!.click();

const asked = (query: string): Promise<TestRequest> =>
  eventually(() => {
    TestBed.tick();
    return TestBed.inject(HttpTestingController).expectOne(`${BACKEND_URL}${REQUESTS}${query}`);
  });

async function answer(query: string, requests: MoneyRequest[]): Promise<void> {
  const paginationInfo = { matchedRecords: String(requests.length) };
  (await asked(query)).flush({ status: SUCCESS, response: { requests }, paginationInfo });
  TestBed.tick();
}

const first = (mode: string, filters = ''): string =>
  `?mode=${mode}&offset=1&max-records=12${filters}`;

it('names people as the phone does, and else shows their number alone', async () => {
  await harness.navigateByUrl('/requests');
  await answer(first('TO'), [
    request(),
    request({ targetMobileNumber: '0550005678' }),
    request({ targetMobileNumber: '0550007788' }),
  ]);
  expect(texts('.row-text b:not(.number)')).toEqual(['Reem from', 'Majed A. N', '---']);
});

it('shows nothing of the other list after a change, and keeps the filter of each', async () => {
  manager.filterOf(INCOMING_REQS).set({ state: { value: 'executed', translate: 'Paid' } });
  await harness.navigateByUrl('/requests');
  const old = await asked(first('TO', '&state=executed'));
  tap('Outgoing requests');
  await answer(first('FROM'), [request({ targetMobileNumber: '0550007788' })]);
  expect(old.cancelled).toBe(true);
  expect(texts('small bdi')[0]).toBe('0550007788');

  window.dispatchEvent(new PopStateEvent('popstate'));
  await harness.navigateByUrl('/menu');
  expect([manager.currentTab(), manager.filterOf(INCOMING_REQS)()]).toEqual([INCOMING_REQS, {}]);
});

it('looks for a lost request without a word', async () => {
  history.replaceState({ awaitsPayment: true }, '');
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  await harness.navigateByUrl('/requests');
  await answer(first('TO'), []);
  vi.advanceTimersByTime(5000);
  (await asked(first('TO'))).flush(null, { status: 502, statusText: 'Bad gateway' });
  vi.useRealTimers();
  history.replaceState(null, '');
  expect((TestBed.inject(XhrHost) as RecordingHost).told).toEqual([]);
});

const REEM = { text: 'Reem Alsayer', value: '0550001234' };

it.each([
  { chosen: {}, query: undefined },
  { chosen: { from: '2024-03-01', state: 'Paid' }, query: undefined },
  { chosen: { state: 'Paid' }, query: '&state=executed' },
  {
    chosen: { state: 'Pending', person: REEM, from: '2024-03-01', to: '2024-03-31' },
    query: '&state=initiated&mobile-number=0550001234&from-date=2024-03-01&to-date=2024-03-31',
  },
])('asks the bank for $chosen', async ({ chosen, query }) => {
  await harness.navigateByUrl('/requests');
  await answer(first('TO'), [
    request(),
    request({ targetFullName: '', targetMobileNumber: '055' }),
  ]);
  await harness.navigateByUrl('/requests/requests-filter');
  expect(TestBed.inject(RequestsService).reqsNames()).toEqual([
    REEM,
    { text: '055', value: '055' },
  ]);

  const choices: Record<string, unknown> = {
    'datepicker:first-of-type': chosen.from,
    'datepicker:last-child': chosen.to,
    'qo-input-list': chosen.person,
  };
  for (const [selector, choice] of Object.entries(choices))
    if (choice)
      harness.fixture.debugElement
        .query(By.css(selector))
        .triggerEventHandler('inputModelChange', choice);
  const label = [...page().querySelectorAll('label')].find(
    ({ textContent }) => textContent!.trim() === chosen.state,
  );
  label?.click();
  TestBed.tick();
  const apply = page().querySelector<HTMLButtonElement>('.foot button')!;
  expect(apply.disabled).toBe(!query);
  if (!query) return;
  apply.click();
  await harness.navigateByUrl('/requests');
  await asked(first('TO', query));
});

it.each([
  { tab: INCOMING_REQS, state: 'initiated', buttons: ['Pay', 'Reject'] },
  { tab: OUTGOING_REQS, state: 'initiated', buttons: ['Cancel request'] },
  { tab: INCOMING_REQS, state: 'rejected', buttons: ['New request', 'Home'] },
  { tab: OUTGOING_REQS, state: 'executed', buttons: ['New request', 'Home'] },
] as const)('offers $buttons for $state in $tab', async ({ tab, state, buttons }) => {
  manager.currentReq.set(opened({ tab, transactionState: state }));
  await harness.navigateByUrl('/requests/requests-details');
  expect(texts('.foot button')).toEqual(buttons);
  await harness.navigateByUrl('/requests/requests-confirm');
  expect(address()).toBe(buttons[0] === 'Pay' ? '/requests/requests-confirm' : '/requests');
});

describe('an answer that comes after another request has been opened', () => {
  const other = opened({ transactionId: '2' });

  it('pays the one that was shown, and leaves the other alone', async () => {
    manager.currentReq.set(opened());
    await harness.navigateByUrl('/requests/requests-confirm');
    tap('Confirm');
    tap('Confirm');
    const paid = await asked('/1/manage?function=execute');
    manager.currentReq.set(other);
    paid.flush({ status: SUCCESS, response: { transctionRefNumber: '40718263' } });
    await eventually(() => expect(address()).toBe('/requests/requests-results'));
    TestBed.tick();
    expect(page().textContent).toContain('40718263');
    expect(manager.currentReq()).toBe(other);
  });

  it('counts it as answered, and shows it so in an open list', async () => {
    const { totalPendingNumber } = TestBed.inject(RequestsService);
    totalPendingNumber.set(3);
    manager.currentTab.set(OUTGOING_REQS);
    manager.currentReq.set(opened({ tab: OUTGOING_REQS }));
    TestBed.inject(RequestAnswerService).decline(manager.currentReq()!);
    const cancelled = await asked('/1/manage?function=cancel');
    manager.currentReq.set(other);
    await harness.navigateByUrl('/requests');
    await answer(first('FROM'), [request()]);
    cancelled.flush({ status: SUCCESS });
    expect([totalPendingNumber(), manager.currentReq()]).toEqual([2, other]);
    await answer(first('FROM'), [request({ transactionState: 'cancelled' })]);
    expect(texts('.row small.cancelled')).toEqual(['Cancelled']);
  });
});

it.each([
  { name: 'is refused', reply: { status: { type: 'ERROR', code: 'E200055' } }, stays: true },
  { name: 'is lost', reply: null, stays: false },
])('after a payment that $name the request is still there: $stays', async ({ reply, stays }) => {
  manager.currentReq.set(opened());
  TestBed.inject(RequestAnswerService).pay(manager.currentReq()!);
  (await asked('/1/manage?function=execute')).flush(reply);
  expect(!!manager.currentReq()).toBe(stays);
});

it('asks nothing more about a request once its answer has ended the session', async () => {
  TestBed.inject(RequestAnswerService).decline(opened());
  const refused = await asked('/1/manage?function=reject');
  refused.flush(null, { status: 403, statusText: 'Forbidden' });
  expect(TestBed.inject(HttpTestingController).match(() => true)).toEqual([]);
});

it('shows what has become of a request that can no longer be paid', async () => {
  manager.currentReq.set(opened());
  await harness.navigateByUrl('/requests/requests-details');
  tap('Pay');
  await eventually(() => expect(address()).toBe('/requests/requests-confirm'));
  TestBed.tick();
  tap('Confirm');
  const refused = await asked('/1/manage?function=execute');
  refused.flush({ status: { type: 'ERROR', code: 'E200054' } });
  const others = request({ transactionId: '2', transactionState: 'executed' });
  await answer('?mode=TO&offset=1&max-records=300&mobile-number=0550001234', [
    others,
    request({ transactionState: 'cancelled' }),
  ]);
  await eventually(() => expect(address()).toBe('/requests/requests-details'));
  TestBed.tick();
  expect(texts('.card dd')).toContain('Cancelled');
  expect(texts('.foot button')).toEqual(['New request', 'Home']);
});
