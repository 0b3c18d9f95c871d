/*
 * Plays the screens of past transfers through the routed feature: Western Union's lists, single
 * transfers, refunds, amendments and filters, and the direct network's list. HTTP requests are
 * answered by hand, and the tests check the address asked, the text shown and the screen reached.
 * Where a test needs what an earlier screen would have left, it writes that into the feature's
 * service first. A replaced clock or time zone is put back after each test.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { RouterTestingHarness } from '@angular/router/testing';
import { CustomerSession } from '@quorvin-mobile/utility';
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
import { Amendment, WuOperation, WuTransactionDetails } from './services/past-transfer';
import { PayInternationalTransfersService } from './services/pay-international-transfers.service';

/**
 * After this code a refused refund stays on its screen, unlike the codes tried further down that
 * lead to the list.
 */
const REFUSED = { status: { type: 'ERROR', code: 'E430210' } };
const FEATURE = '/international-transfers/';
const WU = 'transfer-management/v1/westernunion-transfer/transactions';
const DIRECT =
  'core-management/v1/9660000001/transaction?trx-req-type=COUT_EXPRESS&group=true&max-records=300';
/**
 * The period asked for when today is 1 March 2024 and the address names none: 30 days back, across
 * the 29 days of February, is 31 January.
 */
const MARCH = 'max-records=30&from-date=2024-01-31&to-date=2024-03-01';

const AMINA = {
  moneyTransferControlNumber: '7204518830',
  fundTransferReferenceNumber: '9001',
  beneficiaryName: 'Amina Rahman',
  statusDesc: 'Paid out',
  totalAmount: 1200.5,
  date: '2024-02-20',
};
const THABO = { ...AMINA, moneyTransferControlNumber: '5526093417', beneficiaryName: 'Thabo' };
const DETAILS: WuTransactionDetails = {
  transactionStatusDesc: 'Ready',
  sentAmount: 1200.5,
  sentAmountCurrencyDesc: 'Saudi riyal',
  targetAmount: '31813.25',
  targetAmountCurrencyDesc: 'Indian rupee',
  date: '2024-02-20T13:09:00',
  receiverFirstName: 'Amina',
  receiverLastName: 'Rahman',
  receiverCountryDesc: 'India',
  refundEnabled: true,
  updateEnabled: true,
};

let harness: RouterTestingHarness;
let service: PayInternationalTransfersService;

beforeEach(async () => {
  harness = await startFeature('international-transfers', PayInternationalTransfersModule);
  service = TestBed.inject(PayInternationalTransfersService);
});

afterEach(() => {
  // A false date or time zone that outlived its test would change the period that later lists ask
  // for.
  vi.useRealTimers();
  vi.unstubAllEnvs();
});

/** What is loaded comes into view a little after its answer. */
const shows = (selector: string, expected: unknown[]): Promise<void> =>
  eventually(() => expect(texts(selector)).toEqual(expected));
/**
 * On the details, place 0 leads to the refund and place 1 to the amendment.
 */
const button = (place = 0): HTMLButtonElement =>
  page().querySelectorAll<HTMLButtonElement>('.foot button')[place];
/** How many requests about past transfers wait for an answer. */
const underWay = (path = WU): number =>
  TestBed.inject(HttpTestingController).match(({ url }) => url.startsWith(BACKEND_URL + path))
    .length;

// Half a period counts as none and gives way to the usual one. A number without a whole period is
// asked for alone, an empty number is left out, and a whole period with a number sends both.
it.each<{ query: string; operation: WuOperation; asked: string }>([
  { query: '', operation: 'all', asked: `?${MARCH}` },
  { query: '?fromDate=2024-02-01', operation: 'refund', asked: `?${MARCH}` },
  { query: '?fromDate=2024-02-01&mtcn=7204518830', operation: 'all', asked: '?mtcn=7204518830' },
  {
    query: '?fromDate=2024-01-01&toDate=2024-02-01&mtcn=',
    operation: 'update',
    asked: '?max-records=30&from-date=2024-01-01&to-date=2024-02-01',
  },
  {
    query: '?fromDate=2024-01-01&toDate=2024-02-01&mtcn=7204518830',
    operation: 'refund',
    asked: '?max-records=30&from-date=2024-01-01&to-date=2024-02-01&mtcn=7204518830',
  },
])('asks for $operation with "$query"', async ({ query, operation, asked }) => {
  // Months count from 0, so this is noon on 1 March. Only Date is replaced: the waits below still
  // need real timers.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2024, 2, 1, 12) });
  service.currentOperation.set(operation);
  await harness.navigateByUrl(`${FEATURE}wu-transactions${query}`);
  await answer(WU + asked, { response: { transactions: [AMINA] } });
  // Refunds and updates need a second request with the same query. Its empty reply leaves Amina's
  // transfer without a request, hence the notice although a transfer was found.
  if (operation !== 'all') await answer(`${WU}/${operation}-requests${asked}`, { response: {} });
  await shows('.notice', operation === 'all' ? [] : ['There are no transfers at the moment']);
});

// The start is 30 days before the phone's own day: 31 January in Honolulu on 1 March, 1 February
// in Auckland, where it is already 2 March. The end can lie a day ahead of the phone: noon in
// Honolulu is 22:00 UTC and asks up to 2 March, while 01:00 is 11:00 UTC and asks up to 1 March.
it.each([
  { zone: 'Pacific/Honolulu', hour: '12:00', from: '2024-01-31', to: '2024-03-02' },
  { zone: 'Pacific/Honolulu', hour: '01:00', from: '2024-01-31', to: '2024-03-01' },
  { zone: 'Pacific/Auckland', hour: '12:00', from: '2024-02-01', to: '2024-03-02' },
])('finds what was sent a moment ago from $zone, at $hour in Honolulu', async (row) => {
  vi.stubEnv('TZ', row.zone);
  // The offset fixes the moment itself, so the stubbed zone changes only which day the phone takes
  // it for.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(`2024-03-01T${row.hour}-10:00`) });
  await harness.navigateByUrl(`${FEATURE}wu-transactions`);
  await requestTo(`${WU}?max-records=30&from-date=${row.from}&to-date=${row.to}`);
});

/** Opens the list of the last days, whatever they are. */
async function openList(operation: WuOperation, transactions: object[]): Promise<void> {
  service.currentOperation.set(operation);
  // A number without a period keeps the dates out of the request, so it is the same on whatever
  // day the test runs.
  await harness.navigateByUrl(`${FEATURE}wu-transactions?mtcn=1`);
  await answer(`${WU}?mtcn=1`, { response: { transactions } });
}

it('leads whoever comes from a page that has ended to the refunds', async () => {
  await harness.navigateByUrl(`${FEATURE}wu-refunds?mtcn=7204518830`);
  expect(address()).toBe(`${FEATURE}wu-transactions?mtcn=7204518830`);
  // The heading proves that the operation was set on the way, which the address can't tell.
  expect(texts('h1')).toEqual(['Refunds']);
});

// Two transfers and two requests leave one row: Thabo has no request and drops out, and of Amina's
// two the first in the reply, 71, wins over 70.
it('shows a transfer once, with the first of its requests', async () => {
  await openList('refund', [THABO, AMINA]);
  const { moneyTransferControlNumber } = AMINA;
  await answer(`${WU}/refund-requests?mtcn=1`, {
    response: {
      refundRequestsList: [
        {
          moneyTransferControlNumber,
          statusDesc: 'Under review',
          westernUnionReferenceNumber: '71',
        },
        { moneyTransferControlNumber, statusDesc: 'Refused', westernUnionReferenceNumber: '70' },
      ],
    },
  });
  await shows('.rows .row-text', [
    'Under review2024-02-20 Request number: 71Amount1,200.50 SAR Transfer number (MTCN)7204518830',
  ]);
  page().querySelector<HTMLElement>('.rows button')!.click();
  await eventually(() =>
    expect(address()).toBe(`${FEATURE}wu-transaction-refund-details?mtcn=7204518830`),
  );
  // Status and request number come from the request; reference number, amount and date come from
  // the transfer.
  await shows('dl > div', [
    'Refund request status Under review',
    'Request number 71',
    'Transfer number (MTCN) 7204518830',
    'Reference number 9001',
    'Amount 1,200.50 SAR',
    'Transfer date 2024-02-20',
  ]);
});

// The transfers fail first and then, after a new try, the requests do. Both must give the same
// notice, since an empty list would tell the customer that there is nothing.
it('does not pass a list that failed for an empty one', async () => {
  service.currentOperation.set('update');
  await harness.navigateByUrl(`${FEATURE}wu-transactions?mtcn=1`);
  await answer(`${WU}?mtcn=1`, REFUSED);
  await shows('.notice p', ['The transactions could not be loaded']);
  page().querySelector<HTMLElement>('.notice button')!.click();
  await answer(`${WU}?mtcn=1`, { response: { transactions: [AMINA] } });
  await answer(`${WU}/update-requests?mtcn=1`, REFUSED);
  await shows('.notice p', ['The transactions could not be loaded']);
});

it('opens one transfer at a time, and none that the bank keeps to itself', async () => {
  await openList('all', [AMINA, THABO]);
  const rows = await eventually(() => {
    // Three buttons for two transfers: the first belongs to neither and is cut off.
    const found = page().querySelectorAll<HTMLElement>('button.row');
    expect(found).toHaveLength(3);
    return [...found].slice(1);
  });
  rows[0].click();
  // Pressed while the first transfer is still loading, so nothing may go out for this one.
  rows[1].click();
  await answer(`${WU}/7204518830`, REFUSED);
  expect(underWay()).toBe(0);
  expect(address()).toBe(`${FEATURE}wu-transactions?mtcn=1`);

  // The refusal has freed the rows, and the same transfer can be tried again.
  rows[0].click();
  await answer(`${WU}/7204518830`, { response: DETAILS });
  await eventually(() => expect(address()).toBe(`${FEATURE}wu-transaction-details?id=7204518830`));
  // The reference number isn't part of DETAILS; it is carried over from the row that was opened.
  await eventually(() =>
    expect(texts('dl > div').slice(0, 8)).toEqual([
      'Status Ready',
      'Transfer number (MTCN) 7204518830',
      'Reference number 9001',
      'Amount sent 1,200.50 Saudi riyal',
      'Payout amount 31,813.25 Indian rupee',
      'Date and time 2024-02-20 | 13:09:00',
      'Beneficiary name Amina Rahman',
      'Beneficiary country India - Indian rupee',
    ]),
  );
});

it.each([
  { screen: 'details', shown: ['Status Ready', 'Transfer number (MTCN) 7204518830'] },
  { screen: 'refund', shown: ['Transfer number (MTCN) 7204518830', 'Reference number 9001'] },
  {
    screen: 'amend',
    shown: ['Beneficiary name Amina Rahman', 'Beneficiary phone number 0091'],
  },
])('shows on "$screen" what the bank says, whatever the address does', async (row) => {
  // A different transfer is kept, so the guard can't use it and has to ask for the one in the
  // address.
  service.selectedTransacionDetails.set({ ...DETAILS, mtcn: '5526093417' });
  // None of these words may reach the screen. The phone number shown is 0091 from the reply, not
  // the one in the address.
  const words = 'refNumber=Call&sendingAmount=9%20Call&name=Call&mobileNumber=0500000000';
  // Not awaited yet, because the guard holds the navigation until both answers below have come.
  const opened = harness.navigateByUrl(
    `${FEATURE}wu-transaction-${row.screen}?id=7204518830&${words}`,
  );
  await answer(`${WU}?mtcn=7204518830`, { response: { transactions: [AMINA] } });
  await answer(`${WU}/7204518830`, { response: { ...DETAILS, receiverPhoneNumber: '0091' } });
  await opened;
  expect(texts('dl > div').slice(0, 2)).toEqual(row.shown);
});

it.each([
  {
    operation: 'refund',
    shown: ['Refund request status Under review', 'Request number 71'],
  },
  { operation: 'update', shown: ['Status Under review', 'Transfer date 2024-02-20'] },
])('shows a request for $operation as the bank tells it', async ({ operation, shown }) => {
  const { moneyTransferControlNumber } = AMINA;
  const request = {
    moneyTransferControlNumber,
    statusDesc: 'Under review',
    westernUnionReferenceNumber: '71',
  };
  const screen = `${FEATURE}wu-transaction-${operation}-details?mtcn=7204518830`;
  const opened = harness.navigateByUrl(`${screen}&status=Call&firstName=Call&reqNum=0500000000`);
  await answer(`${WU}?mtcn=7204518830`, { response: { transactions: [AMINA] } });
  // The key of the list follows the operation: refundRequestsList or updateRequestsList.
  await answer(`${WU}/${operation}-requests?mtcn=7204518830`, {
    response: { [`${operation}RequestsList`]: [request] },
  });
  await opened;
  expect(texts('dl > div').slice(0, 2)).toEqual(shown);
  expect(page().textContent).not.toContain('Call');
});

// The first three screens look for "id" and the last two for "mtcn"; here both are absent.
it.each(['details', 'refund', 'amend', 'refund-details', 'update-details'])(
  'opens the list in place of "%s" without a number',
  async (screen) => {
    await harness.navigateByUrl(`${FEATURE}wu-transaction-${screen}`);
    expect(address()).toBe(`${FEATURE}wu-transactions`);
  },
);

describe('a request about the transfer in view', () => {
  beforeEach(async () => {
    // The number kept is the one in the address, so the guard lets the details open without a
    // request.
    service.selectedTransacionDetails.set({ ...DETAILS, mtcn: '7204518830', refNumber: '9001' });
    await harness.navigateByUrl(`${FEATURE}wu-transaction-details?id=7204518830`);
  });

  it('asks for a refund once, and only a success leads on', async () => {
    button().click();
    const asking = `${FEATURE}wu-transaction-refund?id=7204518830`;
    await eventually(() => expect(address()).toBe(asking));
    await shows('dl > div', [
      'Transfer number (MTCN) 7204518830',
      'Reference number 9001',
      'Amount sent 1,200.50 Saudi riyal',
      'Payout amount 31,813.25 Indian rupee',
    ]);

    // Two presses must send one request. Once it is answered, nothing else may be waiting.
    button().click();
    button().click();
    await answer(`${WU}/7204518830/refund-requests`, REFUSED);
    expect(underWay()).toBe(0);
    expect(address()).toBe(asking);

    // After a refusal the button has to work again.
    button().click();
    expect(await answer(`${WU}/7204518830/refund-requests`)).toBe('null');
    await eventually(() => expect(address()).toContain('refund-details?mtcn=7204518830'));
    // The screen opens without another request, from what is already known. The reply named no
    // status and no request number, so those two rows are missing.
    await shows('dl > div', [
      'Transfer number (MTCN) 7204518830',
      'Reference number 9001',
      'Amount 1,200.50 SAR',
      'Transfer date 2024-02-20',
    ]);
    // A step back asks the bank whether there is still something to refund.
    expect(service.selectedTransacionDetails()).toBeUndefined();
  });

  // After these codes the refund may or may not have been accepted. Instead of offering another
  // try, the screen leads to the refunds for this number, where the bank's own list tells.
  it.each([{ code: 'E430123' }, { code: '' }])(
    'leads to the refunds when nobody knows what became of one: "$code"',
    async ({ code }) => {
      button().click();
      await eventually(() => expect(address()).toContain('wu-transaction-refund?'));
      button().click();
      const status = { type: 'ERROR', code };
      await answer(`${WU}/7204518830/refund-requests`, { status });
      await eventually(() => expect(address()).toBe(`${FEATURE}wu-transactions?mtcn=7204518830`));
      await answer(`${WU}?mtcn=7204518830`, { response: { transactions: [AMINA] } });
      await answer(`${WU}/refund-requests?mtcn=7204518830`, { response: {} });
    },
  );

  // The space after the last name is there to show that it is sent as it stands. Both tests below
  // put another phone number in place of this one.
  const NAMES: Amendment = {
    firstName: 'Amina',
    secondName: 'Noor',
    thirdName: 'Jahan',
    lastName: 'Al Rahman ',
    phoneNumber: '٠٠٩١ 98',
  };

  // Only the empty entries have a message of their own here. The apostrophe, the Arabic letters
  // and the plus sign give none, yet each is enough to keep the request from being sent.
  it.each<{ wrong: Partial<Amendment>; told: string[] }>([
    {
      wrong: { firstName: '', phoneNumber: '' },
      told: ['First name is required', 'Phone number is required'],
    },
    { wrong: { lastName: "O'Neil" }, told: [] },
    { wrong: { secondName: 'نور' }, told: [] },
    { wrong: { phoneNumber: '+91' }, told: [] },
  ])('sends no new information with $wrong', async ({ wrong, told }) => {
    // The wrong entries come last and so replace the good ones, which leaves each row with its own
    // fault alone.
    await fill({ ...NAMES, phoneNumber: '0091', ...wrong });
    button().click();
    TestBed.tick();
    expect(underWay()).toBe(0);
    await shows('.field-error', told);
  });

  it('sends the new information as it was typed', async () => {
    // Arabic digits are the exception to "as it was typed": they are sent and shown as 0091. The
    // space at the end of the last name stays in the body.
    await fill({ ...NAMES, phoneNumber: '٠٠٩١' });
    button().click();
    expect(
      await answer(`${WU}/7204518830/update-requests`, { response: { statusDesc: 'Received' } }),
    ).toBe(
      '{"firstName":"Amina","secondName":"Noor","thirdName":"Jahan","lastName":"Al Rahman ",' +
        '"phoneNumber":"0091","deviceInfo":{"platformVersion":"10"}}',
    );
    await eventually(() => expect(address()).toContain('update-details'));
    // The status is the one from the reply, the date is the transfer's, and the rest is what was
    // typed.
    await shows('dl > div', [
      'Status Received',
      'Transfer date 2024-02-20',
      'First name Amina',
      'Second name Noor',
      'Third name Jahan',
      'Last name Al Rahman',
      'Phone number 0091',
    ]);
  });

  async function fill(entries: Amendment): Promise<void> {
    button(1).click();
    await eventually(() => expect(page().querySelector('input')).toBeTruthy());
    // The keys of an Amendment serve as the names of the inputs, so the two have to match.
    for (const [name, text] of Object.entries(entries)) type(name, text);
  }
});

function choose(from: string, to: string): void {
  // Sets the days through the pickers' output without opening a calendar. A picker is found by its
  // own name or by the id of something inside it, so one helper serves both filter screens.
  for (const [name, day] of Object.entries({ fromDate: from, toDate: to }))
    harness.fixture.debugElement
      .query(By.css(`datepicker[name=${name}], datepicker:has(#${name})`))
      .triggerEventHandler('inputModelChange', day);
  TestBed.tick();
}

// In told, undefined means that the button is off, "" that the filter goes through, and other text
// is part of the message expected. From 1 January, 1 July is still within 6 months and 2 July is
// not; a period of a single day is allowed. A number of the wrong length is told before half a
// period is.
it.each([
  { mtcn: '', from: '2024-01-01', to: '', told: undefined },
  { mtcn: '720451883', from: '2024-01-01', to: '', told: 'number (MTCN) must have 10 digits' },
  { mtcn: '72045188301', from: '', to: '', told: 'number (MTCN) must have 10 digits' },
  { mtcn: '7204518830', from: '2024-01-01', to: '', told: 'enter the start date and the end date' },
  { mtcn: '', from: '2023-03-01', to: '2023-01-01', told: 'must not be before the start date' },
  { mtcn: '', from: '2024-01-01', to: '2024-07-02', told: 'up to 6 months' },
  { mtcn: '', from: '2024-01-01', to: '2024-07-01', told: '' },
  { mtcn: '', from: '2024-01-01', to: '2024-01-01', told: '' },
  { mtcn: '0204518830', from: '', to: '', told: '' },
])('filters by "$mtcn" from "$from" to "$to"', async ({ mtcn, from, to, told }) => {
  await harness.navigateByUrl(`${FEATURE}filter-operations`);
  type('mtcn', mtcn);
  choose(from, to);
  expect(button().disabled).toBe(told === undefined);
  // Pressing a button that is off does nothing, so in that case the address must still be the
  // filter's.
  button().click();
  TestBed.tick();
  if (told) expect(texts('.field-error')).toEqual([expect.stringContaining(told)]);
  const list = `${FEATURE}wu-transactions?fromDate=${from}&toDate=${to}&mtcn=${mtcn}`;
  await eventually(() =>
    expect(address()).toBe(told === '' ? list : `${FEATURE}filter-operations`),
  );
});

describe('the direct network', () => {
  const sent = (beneficiaryName: string) => ({
    transactionRequestType: 'COUT_EXPRESS',
    transactionType: 'DR',
    amount: '850.5',
    beneficiaryName,
  });

  beforeEach(() => {
    // The hub has one address for both networks; these two values make it open on the transfers of
    // the direct one.
    service.pageType.set('orvex-direct');
    service.activeTab.set(2);
  });

  it('tells the newest day first, and keeps a period until it is removed', async () => {
    await harness.navigateByUrl(`${FEATURE}orvex-direct-transactions-filters`);
    choose('2024-02-01', '2024-02-15');
    button().click();
    await eventually(() => expect(address()).toBe(`${FEATURE}beneficiaries-transactions`));
    // The pickers give 2024-02-01, but this request wants the day first: 01-02-2024.
    await answer(`${DIRECT}&from-date=01-02-2024&to-date=15-02-2024`, {
      response: {
        transactionsByDate: [
          { date: '03-02-2024', value: [sent('Priya')] },
          { date: '14-02-2024', value: [sent('Imran'), sent('Rafiq')] },
        ],
      },
    });
    // The days are turned round, from 3 and 14 February to 14 and 3, while the order within a day
    // stays: Imran before Rafiq.
    await shows('orvex-direct-transactions :is(h2, .row-text > bdi)', [
      '14-02-2024',
      'Imran',
      'Rafiq',
      '03-02-2024',
      'Priya',
    ]);
    await shows('.chip', ['Remove from 01-02-2024 to 15-02-2024']);

    page().querySelector<HTMLElement>('.chip')!.click();
    TestBed.tick();
    // Without the period the list is asked for again, with no dates. When that fails, the old rows
    // must go rather than pass for the new result.
    await answer(DIRECT, REFUSED);
    await shows('pay-past-transfer', []);
    await shows('orvex-direct-transactions .notice p', ['The transactions could not be loaded']);
    expect(service.orvexDirectTransactionsFilters()).toEqual({});
  });

  it('asks for nothing more when the session ends', async () => {
    service.orvexDirectTransactionsFilters.set({
      'from-date': { value: '01-02-2024' },
      'to-date': { value: '15-02-2024' },
    });
    await harness.navigateByUrl(`${FEATURE}beneficiaries-transactions`);
    await answer(`${DIRECT}&from-date=01-02-2024&to-date=15-02-2024`, { response: {} });
    TestBed.inject(CustomerSession).end();
    TestBed.tick();
    // A list that read the service's filters directly would now ask again without dates, and that
    // request would be counted here because it begins with the same path.
    expect(underWay(DIRECT)).toBe(0);
  });
});
