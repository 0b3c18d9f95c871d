import { HttpTestingController, TestRequest } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { AlertService, PayAlertService } from '@quorvin-mobile/ui';
import { of } from 'rxjs';
import { eventually } from '../../../libs/utility/src/lib/testing/frame';
import { OtpService } from '../pay-otp/pay-otp.service';
import { BalanceService } from '../pay-shared/services/balance.service';
import {
  address,
  page,
  requestTo,
  startFeature,
  SUCCESS,
  texts,
} from '../pay-shared/testing/feature';
import PayCardsModule from './pay-cards.module';
import { PayCardListService } from './services/pay-card-list.service';
import { CardStatusCode, DeliveredCard, PayCardService } from './services/pay-card.service';

const REFUSED = { type: 'ERROR', code: 'E430210' };
/** Says neither yes nor why not. */
const REMARK = { type: 'WARNING', code: 'I000000' };
const CARDS = 'cards-management/v1/9660000001/cards';

const card = (cardIndex: number, cardStatus: number | string): DeliveredCard => ({
  cardIndex,
  cardStatus,
  cardNumber: `484783001652000${cardIndex}`,
  maskedCardNumber: `4847 83** **** 000${cardIndex}`,
  expiryDateMonthYear: '02/31',
  linkedName: { embossingName: 'LAYAN ALOTAIBI' },
  cvv2: '123',
});
/** Numbered from 1. */
const cardsIn = (...statuses: (number | string)[]): DeliveredCard[] =>
  statuses.map((status, index) => card(index + 1, status));

let harness: RouterTestingHarness;
let cards: PayCardService;

beforeEach(async () => {
  harness = await startFeature('cards', PayCardsModule);
  // The dashboard has asked for it.
  TestBed.inject(BalanceService).availableBalance.set(100);
  cards = TestBed.inject(PayCardService);
});

it.each<{ statuses: (number | string)[]; valid?: number; change?: CardStatusCode; then?: number }>([
  { statuses: [] },
  { statuses: [700, '700', 999] },
  { statuses: [100, 0], valid: 2, change: 700, then: 1 },
  { statuses: ['850', 700], valid: 1, change: 700, then: undefined },
  { statuses: ['0', 850, '999'], valid: 2, change: 100, then: 2 },
])('of the states $statuses card $valid counts, and card $then after $change', (row) => {
  const { statuses, valid, change, then } = row;
  cards.take(cardsIn(...statuses));
  expect(cards.validCard()?.cardIndex).toBe(valid);
  expect(cards.mayIssue()).toBe(!valid);
  expect(JSON.stringify(cards.cards())).not.toContain('123"');
  if (change === undefined) return;
  cards.changeStatus(cards.validCard()!, change);
  expect(cards.validCard()?.cardIndex).toBe(then);
});

it('a new card that the list has told meanwhile stands there once', () => {
  cards.take(cardsIn('700', 100));
  cards.add(card(2, '100'));
  expect(cards.cards()?.map(({ cardIndex }) => cardIndex)).toEqual([1, 2]);
});

const REPLIES = {
  'a card': { status: SUCCESS, response: { cards: cardsIn(100) } },
  nothing: { status: SUCCESS, response: {} },
  'a refusal': { status: REFUSED },
};

it.each<{ known?: number; lost?: boolean; told?: keyof typeof REPLIES; to: string }>([
  { told: 'a card', to: '/cards/pay-cardlist' },
  { told: 'nothing', to: '/cards/pay-issuecard' },
  { told: 'a refusal', to: '/cards/pay-issuecard' },
  { to: '/menu' },
  { known: 100, told: 'a refusal', to: '/cards/pay-cardlist' },
  { known: 100, to: '/cards/pay-cardlist' },
  { known: 700, to: '/menu' },
  { lost: true, told: 'a refusal', to: '/menu' },
  { lost: true, told: 'nothing', to: '/cards/pay-issuecard' },
])(
  'with a card in state $known, a lost issuance $lost, and told $told, "Cards" leads from the menu to $to',
  async (row) => {
    const { known, lost, told, to } = row;
    await harness.navigateByUrl('/menu');
    if (known) cards.take(cardsIn(known));
    if (lost) cards.forget();
    const opened = TestBed.inject(Router).navigateByUrl('/cards');
    const request = await requestTo(CARDS);
    if (told) request.flush(REPLIES[told]);
    else request.error(new ProgressEvent('error'));
    await opened;
    expect(address()).toBe(to);
  },
);

it('the details are asked for the card that is shown, and go with their sheet', async () => {
  cards.take(cardsIn(700, 100));
  await harness.navigateByUrl('/cards/pay-cardlist');
  page().querySelector<HTMLElement>('qo-button button')!.click();
  const prepare = await requestTo(`${CARDS}/showNumber/prepare`);
  expect(prepare.request.body).toMatchObject({ cardIndex: 2 });
  prepare.flush({ status: SUCCESS, response: { otpRef: 'ref-1' } });
  await eventually(() => expect(address()).toBe('/cards/pay-cardlist/otp'));

  void TestBed.inject(OtpService).confirm('1234');
  const confirm = await requestTo(`${CARDS}/showNumber/confirm`);
  expect(confirm.request.body).toMatchObject({ cardIndex: 2, otp: '1234', otpRef: 'ref-1' });
  const response = {
    cardNumber: '4847830016520002123',
    cardHolderName: 'LAYAN ALOTAIBI',
    expiryDate: '2031-02-01T00:00:00Z',
    cvv: '987',
  };
  confirm.flush({ status: SUCCESS, response });
  const values = () => texts('pay-card-info dd');
  await eventually(() =>
    expect(values()).toEqual(['4847 8300 1652 0002 123', 'LAYAN ALOTAIBI', '02/31', '987']),
  );
  page().querySelector<HTMLElement>('pay-card-info dt')!.click();
  TestBed.tick();
  expect(values()).toEqual([]);
  expect(TestBed.inject(PayCardListService).selectedCardInfo()).toBeUndefined();
});

it.each(['qo-button button', '.front button'])(
  'whoever closes the code screen before the answer to %s sees nothing',
  async (button) => {
    cards.take(cardsIn(100));
    await harness.navigateByUrl('/cards/pay-cardlist');
    page().querySelector<HTMLElement>(button)!.click();
    const response = { otpRef: 'ref-1', cvv: '987', cardNumber: '4847830016520001' };
    (await requestTo(`${CARDS}/showNumber/prepare`)).flush({ status: SUCCESS, response });
    await eventually(() => expect(address()).toBe('/cards/pay-cardlist/otp'));
    const confirmed = TestBed.inject(OtpService).confirm('1234');
    const confirm = await requestTo(`${CARDS}/showNumber/confirm`);
    await harness.navigateByUrl('/cards/pay-cardlist');
    confirm.flush({ status: SUCCESS, response });
    await confirmed;
    TestBed.tick();
    expect(address()).toBe('/cards/pay-cardlist');
    expect(page().textContent).not.toContain('987');
  },
);

it.each([
  { status: SUCCESS, to: '/cards/pay-issuecard' },
  { status: REFUSED, is: 100, to: '/cards/pay-cardlist' },
  { status: REFUSED, is: 700, to: '/cards/pay-issuecard' },
  { status: REMARK, is: 100, to: '/cards/pay-cardlist' },
  { is: 100, to: '/cards/pay-cardlist' },
  { is: 700, to: '/cards/pay-issuecard' },
])('a card reported as stolen, answered $status.type and being $is, leads to $to', async (row) => {
  const told = vi.spyOn(TestBed.inject(PayAlertService), 'success');
  const refused = vi.spyOn(TestBed.inject(PayAlertService), 'error');
  const ask = vi.spyOn(TestBed.inject(AlertService), 'showAlert').mockReturnValue(of('declined'));
  cards.take(cardsIn('100'));
  await harness.navigateByUrl('/cards/pay-cardstatus');
  expect(texts('qo-bottom-overlay .row')).toEqual([
    'Active without online purchase',
    'Stolen',
    'Inactive',
  ]);
  page().querySelectorAll<HTMLElement>('qo-bottom-overlay .row')[1].click();
  TestBed.tick();
  const confirm = page().querySelector<HTMLElement>('.foot button')!;
  confirm.click();
  expect(ask.mock.lastCall?.[0]).toContain('never be used again');
  TestBed.inject(HttpTestingController).expectNone({ method: 'POST' });
  ask.mockReturnValue(of('accepted'));
  confirm.click();
  const change = await requestTo(`${CARDS}/status`);
  expect(change.request.body).toMatchObject({ status: 700, cardIndex: 1 });
  if (row.status) change.flush({ status: row.status });
  else change.error(new ProgressEvent('error'));
  if (row.is)
    (await requestTo(CARDS)).flush({ status: SUCCESS, response: { cards: cardsIn(row.is) } });
  await eventually(() => expect(address()).toBe(row.to));
  expect(told).toHaveBeenCalledTimes(row.is === 100 ? 0 : 1);
  expect(refused).toHaveBeenCalledTimes(row.status === REMARK ? 1 : 0);
});

describe('while the status of a card changes', () => {
  let change: TestRequest;

  beforeEach(async () => {
    cards.take(cardsIn(100));
    await harness.navigateByUrl('/cards/pay-cardstatus');
    page().querySelector<HTMLElement>('qo-bottom-overlay .row')!.click();
    TestBed.tick();
    page().querySelector<HTMLElement>('.foot button')!.click();
    change = await requestTo(`${CARDS}/status`);
  });

  it('nobody is called back from another screen', async () => {
    await harness.navigateByUrl('/menu');
    change.flush({ status: SUCCESS });
    await harness.fixture.whenStable();
    expect(address()).toBe('/menu');
    expect(cards.validCard()?.cardStatus).toBe(0);
  });

  it('the end of the session is the last that the bank is asked', () => {
    TestBed.inject(HttpTestingController).match(() => true);
    change.flush(null, { status: 403, statusText: 'Forbidden' });
    expect(TestBed.inject(HttpTestingController).match(() => true)).toEqual([]);
  });
});

describe('on an iPhone', () => {
  type Answers = { eligible?: boolean; adds?: boolean; bank?: object; added?: boolean };
  const ENCRYPTED = { cryptoPass: 'pass', activateCode: 'code', wrappedKey: 'key' };

  afterEach(() => vi.unstubAllGlobals());

  /** An answer that is missing is a failure. */
  function pretendWallet({ eligible, adds, added }: Answers): unknown[][] {
    const asked: unknown[][] = [];
    const answer =
      (...told: unknown[]) =>
      (done: (...told: unknown[]) => void, failed: () => void, ...given: unknown[]) => {
        asked.push(given);
        if (told[0] === undefined) failed();
        else done(...told);
      };
    vi.stubGlobal('device', { platform: 'iOS' });
    vi.stubGlobal('phoneWallet', {
      isDeviceEligible: answer(eligible),
      addCardToWallet: answer(adds ? 'nonce' : undefined, 'signature', 'first', 'second'),
      sendPassRequestData: answer(added),
    });
    return asked;
  }

  it.each<Answers & { told: string | undefined }>([
    { told: 'Apple Wallet is not available' },
    { eligible: false, told: 'Apple Wallet is not available' },
    { eligible: true, told: 'Apple Wallet could not be reached' },
    { eligible: true, adds: true, bank: { status: REFUSED }, told: undefined },
    { eligible: true, adds: true, added: false, told: 'Sorry, an error occurred' },
    { eligible: true, adds: true, added: true, told: 'Card added successfully' },
  ])('the wallet that answers $eligible, $adds, $added says "$told"', async (row) => {
    const asked = pretendWallet(row);
    const told: string[] = [];
    const toasts = TestBed.inject(PayAlertService);
    for (const kind of ['success', 'error'] as const)
      vi.spyOn(toasts, kind).mockImplementation((text) => void told.push(text));
    cards.take(cardsIn(100));
    await harness.navigateByUrl('/cards/pay-cardlist');
    page().querySelector<HTMLElement>('pay-phone-wallet button')!.click();
    if (row.adds) {
      const request = await requestTo('cards-management/v1/9660000001/apple-pay-crypto');
      expect(request.request.body).toMatchObject({
        nonce: 'nonce',
        nonceSig: 'signature',
        certificates: 'first',
        primaryAccountNumberPrefix: '484783',
      });
      request.flush(row.bank ?? { status: SUCCESS, response: ENCRYPTED });
    }
    if (row.told)
      await eventually(() => expect(told).toEqual([expect.stringContaining(row.told!)]));
    else expect(told).toEqual([]);
    const network = 'VisaMadaCo';
    const description = 'Quorvin mada-VISA Debit Classic';
    expect(asked).toEqual(
      [[], ['', 'LAYAN ALOTAIBI', '0001', description, network], ['pass', 'code', 'key']].slice(
        0,
        asked.length,
      ),
    );
  });
});
