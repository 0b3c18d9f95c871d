/*
 * Renders the receipt with blocks built from bank codes and checks which outcome it announces,
 * which statuses its cards carry and how its way home runs. The last table calls `sharedText`
 * directly, without a component. Expected texts are the translated ones, so the tests depend on
 * the wording of the real text tables as well as on the logic. The setup before each test selects
 * English, and the sharing cases then switch to their own language.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import { LocaleService } from '@quorvin-mobile/utility';
import { provideFrame, startIn } from '../../../../../libs/utility/src/lib/testing/frame';
import { DetailRow, outcomeRow, statusOf } from '../rows/detail-row';
import { ReceiptComponent } from './receipt.component';
import { SharedText, sharedText } from './shared-text';

const DONE = 'Wlt-to-Wlt.transfer.results.success';
const REFERENCE: DetailRow = {
  label: 'Home.latest-trx.ref-number',
  value: 'W2W-4071',
  look: 'code',
  isMain: true,
};

beforeEach(() => {
  localStorage.clear();
  startIn('en');
  // The catch-all route accepts whatever address the receipt leads to, so a test can read
  // `router.url` without the real screens.
  TestBed.configureTestingModule({
    providers: [...provideFrame(), provideRouter([{ path: '**', children: [] }])],
  });
  // Services are built at their first injection. The result is dropped here, since only the
  // construction before any component is wanted.
  TestBed.inject(LocaleService);
});

function place(codes: (string | undefined)[]) {
  const fixture = TestBed.createComponent(ReceiptComponent);
  // All blocks share one row, so only the status tells them apart. An undefined code gives
  // "unconfirmed" without a text.
  const blocks = codes.map((code) => ({ status: statusOf(code, DONE), rows: [REFERENCE] }));
  // `blocks` is a required input: reading it before it is set throws, so this comes before the
  // tick that renders.
  fixture.componentRef.setInput('blocks', blocks);
  TestBed.tick();
  const screen: HTMLElement = fixture.nativeElement;
  const texts = (selector: string) =>
    [...screen.querySelectorAll(selector)].map(({ textContent }) => textContent.trim());
  return {
    fixture,
    screen,
    outcome: () => texts('.outcome p'),
    // Pairs each value with the label at the same position, which holds only while every `dt` has
    // exactly one `dd`.
    statuses: () => texts('dd').filter((_, index) => texts('dt')[index] === 'Status'),
  };
}

const [ARRIVED, REFUSED, UNKNOWN_CODE] = ['I000000', 'E200055', 'E999999'];
const EACH = 'Please check the result of each one';

// One status speaks for all only if outcome and code both match. Two refusals with E200055 show
// its own text, while E200055 beside E999999 stays a failure but asks to check each. A refusal
// beside a missing code is not a failure throughout, so the sign falls back to "unconfirmed".
it.each([
  { codes: [ARRIVED], sign: 'success', outcome: 'Wallet transfer sent successfully' },
  { codes: [ARRIVED, ARRIVED], sign: 'success', outcome: 'Wallet transfer sent successfully' },
  { codes: [ARRIVED, REFUSED], sign: 'unconfirmed', outcome: EACH },
  { codes: [ARRIVED, undefined], sign: 'unconfirmed', outcome: EACH },
  { codes: [REFUSED, undefined], sign: 'unconfirmed', outcome: EACH },
  { codes: [REFUSED, REFUSED], sign: 'failure', outcome: 'Insufficient balance' },
  { codes: [REFUSED, UNKNOWN_CODE], sign: 'failure', outcome: EACH },
  {
    codes: [UNKNOWN_CODE],
    sign: 'failure',
    outcome: 'Something went wrong. Please try again later',
  },
  {
    codes: [undefined, undefined],
    sign: 'unconfirmed',
    outcome:
      'We could not confirm the result. It may take a minute to appear. Please check your transactions before trying again.',
  },
])('$codes together say "$outcome" with the sign $sign', ({ codes, sign, outcome }) => {
  const receipt = place(codes);
  expect(receipt.outcome()).toEqual([outcome]);
  expect(receipt.screen.querySelector('.outcome')!.classList).toContain(sign);
});

it('each of several persons has a status, one alone has none beside the outcome', () => {
  // The third is a single word, since a card's row uses the bare status. The long sentence about
  // an unknown result belongs to the receipt's main outcome.
  const words = ['Wallet transfer sent successfully', 'Insufficient balance', 'Unconfirmed'];
  expect(place([ARRIVED, REFUSED, undefined]).statuses()).toEqual(words);
  expect(place([ARRIVED]).statuses()).toEqual([]);
});

it('tells the feature before it leads home', async () => {
  const { fixture, screen } = place([ARRIVED]);
  const router = TestBed.inject(Router);
  // Null means that no navigation has begun, which proves that `home` is emitted before the router
  // is asked to move.
  const told = vi.fn(() => expect(router.currentNavigation()).toBeNull());
  fixture.componentInstance.home.subscribe(told);
  screen.querySelector<HTMLElement>('.foot button')!.click();
  // The click only starts the navigation; `router.url` changes once it has gone through.
  await fixture.whenStable();
  expect(told).toHaveBeenCalledOnce();
  expect(router.url).toBe('/home/home');
});

/**
 * The empty name must leave no line, and 1250.5 must stay as it came, without a second decimal.
 */
const PERSON: DetailRow[] = [
  { label: 'Wlt-to-Wlt.share-text.name', value: '' },
  { label: 'Signup.Form.mobile', value: '0550001234' },
  { label: 'Home.latest-trx.amount', value: 1250.5, look: 'amount' },
  outcomeRow({ outcome: 'unconfirmed' }),
];
const SEPARATOR = 'ـ'.repeat(26);
const IBAN = 'SA4420000001234567891234';

// With two blocks a separator follows each, the last included. In the text with placeholders, the
// undefined sender takes its whole line along, label and all.
it.each<{ name: string; shared: SharedText; language: string; text: string }>([
  {
    name: 'a head and a block for each person',
    language: 'ar',
    shared: { blocks: [['Wlt-to-Wlt.share-text.list'], PERSON] },
    text: `الأشخاص:\n${SEPARATOR}\nرقم الجوال: 0550001234\nالمبلغ: 1250.5 ريال سعودي\nالحالة: غير مؤكدة\n${SEPARATOR}\n`,
  },
  {
    name: 'lines that stand apart',
    language: 'en',
    shared: {
      blocks: [['TRX_TYPE_PAY_BILL', { label: 'TRX_STATUS', value: 'x' }]],
      isSpaced: true,
    },
    text: 'SADAD bill payment\n      \nStatus: x\n     ',
  },
  {
    name: 'one text, without the line that lacks its value',
    language: 'en',
    shared: {
      text: 'Local_transfers.share-text',
      values: { sender: undefined, amount: 1500.5, date: '05-03-2026 | 1:09 PM', iban: IBAN },
    },
    text: `Local transfer\nAmount: 1500.5 SAR\nDate and time: 05-03-2026 | 1:09 PM\nBeneficiary IBAN: ${IBAN}`,
  },
])('shares $name', ({ shared, language, text }) => {
  TestBed.inject(LocaleService).changeLanguage(language);
  expect(sharedText(shared, TestBed.inject(TranslateService))).toBe(text);
});
