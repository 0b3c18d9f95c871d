/*
 * Checks the shared behaviour of the digit keypads on rendered components: what the key list
 * reports after each press, and what stands beside the 0. Both tables go through one helper, which
 * builds a pad with its inputs set before the first drawing and returns it with a reader of its
 * cells. The first table calls the pad's methods directly, without its buttons; the second looks
 * only at the cells as drawn.
 */
import { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideFrame, startIn } from '../../../../utility/src/lib/testing/frame';
import { PayKeyboardComponent } from '../pay-keyboard/pay-keyboard.component';
import { QoKeyboardComponent } from '../qo-keyboard/qo-keyboard.component';
import { DigitPad } from './digit-pad';

const QO = QoKeyboardComponent;
const PAY = PayKeyboardComponent;

function open(pad: Type<DigitPad>, inputs: object): { keys: () => string[]; pad: DigitPad } {
  startIn('ar');
  TestBed.configureTestingModule({ providers: provideFrame() });
  const fixture = TestBed.createComponent(pad);
  for (const [name, value] of Object.entries(inputs)) fixture.componentRef.setInput(name, value);
  fixture.detectChanges();
  const cells = (fixture.nativeElement as HTMLElement).querySelector('.keypad')!.children;
  // The cells are read anew at each call. A key with visible text counts by that text, one without
  // by its aria-label, and a cell with neither gives the empty text.
  const keys = () =>
    [...cells].map((cell) => cell.textContent.trim() || (cell.getAttribute('aria-label') ?? ''));
  return { keys, pad: fixture.componentInstance };
}

// A press that changes nothing is still reported: the sixth key at a limit of 5 repeats "12345",
// and the third "<" after "12" meets an empty list and reports it again. With a limit of 0 no key
// fits, so "7" reports an empty list. Two points in a row are kept, because the pad does not judge
// what the keys mean.
it.each([
  { limit: 5, presses: '123456', reports: ['1', '12', '123', '1234', '12345', '12345'] },
  { limit: 5, presses: '12<<<', reports: ['1', '12', '1', '', ''] },
  { limit: 5, presses: '1..5', reports: ['1', '1.', '1..', '1..5'] },
  { limit: 0, presses: '7', reports: [''] },
])('a pad for $limit reports after each press of $presses', ({ limit, presses, reports }) => {
  const { pad } = open(QO, { LIMIT: limit });
  // The reported lists are kept by reference. That works because the pad replaces its list at each
  // press; if it changed the list in place, every entry here would end up showing the last state.
  const told: string[][] = [];
  pad.KEY_INPUTS.subscribe((keys) => told.push(keys));
  for (const press of presses) {
    if (press === '<') pad.removeNumber();
    else pad.addNumber(press === '.' ? press : Number(press));
  }
  expect(told.map((keys) => keys.join(''))).toEqual(reports);
});

// The point needs both hasFloat and SAR and then goes before the face key; with USD and no
// hasScanId the corner stays blank. The last row expects the other pad to leave the corner blank
// although its inputs ask for both.
it.each([
  { pad: QO, inputs: { selectedCurrency: 'SAR', hasScanId: true }, corner: 'بالبصمة' },
  { pad: QO, inputs: { selectedCurrency: 'SAR', hasFloat: true }, corner: '.' },
  { pad: QO, inputs: { selectedCurrency: 'USD', hasFloat: true }, corner: '' },
  { pad: PAY, inputs: { selectedCurrency: 'SAR', hasFloat: true, hasScanId: true }, corner: '' },
])('a pad with $inputs has "$corner" beside the 0', ({ pad, inputs, corner }) => {
  const keys = open(pad, inputs).keys();
  expect(keys.slice(0, 9).join('')).toBe('123456789');
  // Nine digits, the corner at index 9, the 0 at index 10 and one more cell, whose content is not
  // compared here.
  expect(keys).toHaveLength(12);
  expect(keys[9]).toContain(corner);
  // Every string contains the empty one, so the line above cannot fail for a blank corner. This
  // one compares emptiness instead: a blank cell gives true on both sides, a "." gives false on
  // both.
  expect(!keys[9]).toBe(!corner);
  expect(keys[10]).toBe('0');
});
