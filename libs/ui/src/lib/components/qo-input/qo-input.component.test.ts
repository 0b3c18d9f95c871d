/*
 * Drives the text field inside a small host screen and compares what the entry shows, what the
 * screen receives and which lines of fault stand below. Signals of the host feed the inputs, and
 * its two-way `value` takes back what is handed on. `fixture` and `screen` are made anew before
 * each test. The helpers that act detect changes themselves; a test that sets a host signal
 * directly must do it.
 */
import { Component, signal } from '@angular/core';
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { provideFrame, startIn } from '../../../../../utility/src/lib/testing/frame';
import { FIELD_FOCUS } from './field-focus';
import { FieldStyle } from './field-rules';
import { QoInputComponent } from './qo-input.component';

/**
 * With `formValidity` set, an empty required field stays silent until it is left; otherwise its
 * line would stand there from the start.
 */
@Component({
  imports: [QoInputComponent],
  template: `@if (isHere()) {
    <qo-input
      label="Amount"
      imageClear
      required
      formValidity
      [name]="name()"
      [type]="type()"
      [fieldStyle]="style()"
      [numberLength]="5"
      [minLength]="1"
      [maxLength]="longest()"
      [isQuorvinPay]="wallet()"
      [(inputModel)]="value"
      (formValidation)="valid.set($event)"
    />
  }`,
})
class Screen {
  readonly isHere = signal(true);
  readonly name = signal('field');
  readonly type = signal<'text' | 'number'>('text');
  readonly style = signal<FieldStyle>('AMOUNT');
  readonly longest = signal(500);
  readonly wallet = signal(true);
  readonly value = signal<number | string>('');
  readonly valid = signal<boolean | undefined>(undefined);
}

let fixture: ComponentFixture<Screen>;
let screen: Screen;

beforeEach(() => {
  startIn('en');
  TestBed.configureTestingModule({ providers: provideFrame() });
  fixture = TestBed.createComponent(Screen);
  screen = fixture.componentInstance;
  fixture.detectChanges();
});

const find = <T extends HTMLElement>(selector: string): T =>
  (fixture.nativeElement as HTMLElement).querySelector<T>(selector)!;
const entry = (): HTMLInputElement => find('input');
const lines = (): string[] =>
  [...(fixture.nativeElement as HTMLElement).querySelectorAll('.field-error')].map(
    ({ textContent }) => textContent,
  );

function edit(text: string): void {
  entry().value = text;
  entry().dispatchEvent(new InputEvent('input'));
  fixture.detectChanges();
}

function leave(): void {
  entry().dispatchEvent(new FocusEvent('blur'));
  fixture.detectChanges();
}

const steps = {
  // Each key is added to what the field made of the earlier ones: "12," has become "12." before
  // the 5 arrives.
  type: (text: string) => [...text].forEach((key) => edit(entry().value + key)),
  erase: (count: string) => {
    for (let left = Number(count); left > 0; left--) edit(entry().value.slice(0, -1));
  },
  paste: edit,
  tap: (amount: string) => {
    screen.value.set(Number(amount));
    fixture.detectChanges();
  },
  clear: () => {
    find('[aria-label=Clear]').click();
    fixture.detectChanges();
  },
};

/**
 * A comma with a space parts the steps, so the comma in 1,000 survives. A step's text ends at its
 * next plain space; "paste " with nothing behind it empties the entry.
 */
function follow(walk: string): void {
  for (const step of walk.split(', ')) {
    const [name, text] = step.split(' ') as [keyof typeof steps, string];
    steps[name](text);
  }
}

// Typed, 1,000 gets a point for its comma at once and ends as 1.000: three decimals, so no amount.
// Pasted, 1,500.00 would become 1.500.00, so it stays as it was. A double can't tell
// 90071992547409.93 from 90071992547409.94, so nothing is handed on. Clearing must empty the model
// too, or a second tap on 200 would change nothing.
it.each([
  { walk: 'type 250.50', shows: '250.50', handsOn: 250.5 },
  { walk: 'type 10.5, erase 1, type 25', shows: '10.25', handsOn: 10.25 },
  { walk: 'type 12.5, erase 1', shows: '12.', handsOn: 12 },
  { walk: 'type 1000, tap 200, erase 3, type 500', shows: '500', handsOn: 500 },
  { walk: 'type 500, paste ', shows: '', handsOn: '' },
  { walk: 'type 12,5', shows: '12.5', handsOn: 12.5 },
  { walk: 'type ١٢٫٥', shows: '12.5', handsOn: 12.5 },
  { walk: 'paste \u200f۱۲۰۰\u00a0', shows: '1200', handsOn: 1200 },
  { walk: 'type 1,000', shows: '1.000', handsOn: '' },
  { walk: 'paste 1,500.00', shows: '1,500.00', handsOn: '' },
  { walk: 'paste 1,500.00, tap 200', shows: '200', handsOn: 200 },
  { walk: 'paste 1,000, clear', shows: '', handsOn: '' },
  { walk: 'tap 200, clear, tap 200', shows: '200', handsOn: 200 },
  { walk: 'type 5, erase 1, type .', shows: '.', handsOn: '' },
  { walk: 'paste 90071992547409.93', shows: '90071992547409.93', handsOn: '' },
])('an amount: $walk shows $shows and hands on $handsOn', ({ walk, shows, handsOn }) => {
  screen.wallet.set(false);
  fixture.detectChanges();
  follow(walk);
  expect(entry().value).toBe(shows);
  expect(screen.value()).toBe(handsOn);
  expect(lines()).toEqual([]);
  leave();
  // Text that is no amount still counts as entered, so it gets the amount's line and not the one
  // for a missing entry.
  const line = shows ? 'Please enter a valid amount' : 'Amount field is required';
  expect(lines()).toEqual(handsOn === '' ? [line] : []);
});

// With type "number" the model gets text even for an amount, which is how the leading zero of 0100
// survives.
it.each<{ style: FieldStyle; walk: string; handsOn: string }>([
  { style: 'AMOUNT', walk: 'type 0100', handsOn: '0100' },
  { style: 'AMOUNT', walk: 'type 1,000', handsOn: '' },
  { style: 'MOBILE', walk: 'type ٠٥٥١٢٣٤٥٦٧', handsOn: '0551234567' },
  { style: 'numberLength', walk: 'type 12, erase 2, type 3', handsOn: '3' },
])('a number entry hands on text: $walk gives $handsOn', ({ style, walk, handsOn }) => {
  screen.type.set('number');
  screen.style.set(style);
  fixture.detectChanges();
  follow(walk);
  expect(screen.value()).toBe(handsOn);
});

type RuleCase = { style: FieldStyle; name?: string; good: string; bad: string; reported?: true };

// Good entries may need `readTyped` first: it drops the grouping spaces of MOBILE and IBAN and
// turns their Arabic digits into Latin ones. It leaves AlphaArEn# alone, so the Arabic digit there
// stays and fails. In the last row the name wins over the style: englishLetters alone would refuse
// the digit in "Street 1".
it.each<RuleCase>([
  { style: 'ALPHANUMERIC', good: 'Ab_ 1', bad: 'ab-1' },
  { style: 'alphaNoDigits', good: 'Ab c', bad: 'ab1' },
  { style: 'number', good: '٠12', bad: '1a' },
  { style: 'AlphaArEn', good: 'ليان A', bad: 'ab1' },
  { style: 'AlphaArEn#', good: 'ليان 1', bad: 'ab١' },
  { style: 'EMAIL', good: 'a.b@c.sa', bad: 'A@c.sa' },
  { style: 'MOBILE', good: '\u202a055 123 4567', bad: '055123456', reported: true },
  {
    style: 'IBAN',
    good: 'SA٠3 8000 0000 6080 1016 7519',
    bad: 'sa0380000000608010167519',
    reported: true,
  },
  { style: 'VAT', good: '313', bad: '3', reported: true },
  { style: 'USERID', good: '2123456789', bad: '3123456789', reported: true },
  { style: 'numberLength', good: '12345', bad: '1234' },
  { style: 'NumberCouldRangeBetween', good: '1234', bad: '12345' },
  { style: 'noSpecialCharcters', good: 'ليان_ 1', bad: 'a#' },
  { style: 'englishLetters', good: 'Ab c', bad: 'ab1' },
  { style: 'engLettersAndNumers', good: 'Ab ١', bad: 'شارع' },
  { style: 'englishLetters', name: 'BENEF.ADDRESS', good: 'Street 1', bad: 'Street-1' },
])('the rule $style takes $good and not $bad', ({ style, name, good, bad, reported }) => {
  screen.style.set(style);
  screen.name.set(name ?? 'field');
  // With the usual 500 both 1234 and 12345 would fit.
  if (style === 'NumberCouldRangeBetween') screen.longest.set(4);
  fixture.detectChanges();
  edit(good);
  leave();
  expect(lines()).toEqual([]);
  expect(screen.valid()).toBe(reported && true);
  // The entry was right before this edit, so `handOn` takes back `wasLeft` and the fault stays
  // untold until the next blur.
  edit(bad);
  expect(screen.value()).toBe(bad);
  expect(lines()).toEqual([]);
  leave();
  expect(lines()).toHaveLength(1);
  expect(screen.valid()).toBe(reported && false);
});

it('tells once what is missing, in the words of its family, until something is typed', () => {
  screen.style.set('NumberCouldRangeBetween');
  screen.longest.set(4);
  fixture.detectChanges();
  expect(lines()).toEqual([]);
  leave();
  expect(lines()).toEqual(['Amount is required']);
  screen.wallet.set(false);
  fixture.detectChanges();
  expect(lines()).toEqual(['Amount field is required']);
  // The missing entry was still a fault when this edit came, so `wasLeft` holds and the new fault
  // is told at once.
  edit('12345');
  // The broken rule and the wrong length share the name `length`, so one line stands and not two.
  expect(lines()).toHaveLength(1);
  edit('1234');
  expect(lines()).toEqual([]);
  edit('12345');
  expect(lines()).toEqual([]);
  edit('');
  leave();
  expect(lines()).toEqual(['Amount field is required']);
});

it('tells the application while it has the focus, and also when it goes with it', () => {
  const focus = TestBed.inject(FIELD_FOCUS);
  entry().dispatchEvent(new FocusEvent('focus'));
  expect(focus()).toBe(true);
  // No blur is raised here: removing the field must be enough to reset the focus.
  screen.isHere.set(false);
  fixture.detectChanges();
  expect(focus()).toBe(false);
});
