/*
 * Drives the rendered form as a customer would, against a fake HTTP back end, and checks which
 * controls, lists, messages and values come of it. Each test calls show first, which fills the
 * shared fixture, bank and values; the helpers below read those, so they work after it alone.
 * Choices and typed words travel through the component into values, while requests for dependent
 * lists wait in bank until the test answers them. After an answer the test runs change detection
 * itself before it looks at the view.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { provideFrame, startIn } from '../../../../utility/src/lib/testing/frame';
import { DynamicFieldDescriptor, DynamicValues } from './field-descriptor';
import { PayDynamicFieldsComponent } from './pay-dynamic-fields.component';

/**
 * One object shared by several lists, so a write into the entry itself would show up in every one
 * of them.
 */
const OTHER = { code: 'other', desc: 'Other' };
const entries = (...codes: string[]) => codes.map((code) => ({ code, desc: code }));

let fixture: ComponentFixture<PayDynamicFieldsComponent>;
let bank: HttpTestingController;
let values: DynamicValues;

function show(fields: Partial<DynamicFieldDescriptor>[]): void {
  startIn('en');
  TestBed.configureTestingModule({ providers: provideFrame() });
  bank = TestBed.inject(HttpTestingController);
  fixture = TestBed.createComponent(PayDynamicFieldsComponent);
  // The component fills this very object in place, so the tests can read the answers from it
  // without an output.
  values = {};
  fixture.componentRef.setInput('formFields', fields);
  fixture.componentRef.setInput('inputModel', values);
  // With true, a missing answer stays untold until the customer has left the field.
  fixture.componentRef.setInput('formValidity', true);
  fixture.detectChanges();
}

const all = <T extends HTMLElement>(selector: string): T[] => [
  ...(fixture.nativeElement as HTMLElement).querySelectorAll<T>(selector),
];

/** Opens the picker with this label and answers what it offers. */
function open(label: string): HTMLElement[] {
  all('.select')
    .find(({ textContent }) => textContent.includes(label))!
    .click();
  fixture.detectChanges();
  return all('.row');
}

/**
 * The match is exact after trimming: "C" does not pick "C1".
 */
function choose(label: string, entry: string): void {
  open(label)
    .find(({ textContent }) => textContent.trim() === entry)!
    .click();
  fixture.detectChanges();
}

/**
 * Setting value from code fires no event, so the input event has to be sent by hand.
 */
function type(box: HTMLInputElement, text: string): void {
  box.value = text;
  box.dispatchEvent(new InputEvent('input'));
  fixture.detectChanges();
}

/**
 * The texts are taken before the click on the dialog's first button, while the rows are still
 * drawn.
 */
function offered(label: string): string[] {
  const rows = open(label).map(({ textContent }) => textContent.trim());
  all('[role=dialog] .icon-button')[0].click();
  fixture.detectChanges();
  return rows;
}

// DROPDOWN/TEXT is listed twice because its control hangs on lovs: none gives a text box, one
// entry gives a list. An unknown type such as "signature" draws nothing.
it.each([
  { type: 'alphaNoDigits', control: 'qo-input' },
  { type: 'text', control: 'qo-input' },
  { type: 'number', control: 'qo-input' },
  { type: 'date', control: 'datepicker' },
  { type: 'listOfValue', control: 'pay-input-list' },
  { type: 'listOfValueWithOtherOption', control: 'pay-input-list' },
  { type: 'enumeration', control: 'pay-input-list' },
  { type: 'DROPDOWN/TEXT', control: 'qo-input' },
  { type: 'DROPDOWN/TEXT', lovs: entries('A'), control: 'pay-input-list' },
  { type: 'signature', control: undefined },
])('a field of type $type is a $control', ({ control, ...field }) => {
  show([{ index: 'FIELD', label: 'Field', ...field }]);
  const shown = all('qo-input, datepicker, pay-input-list').map(({ localName }) => localName);
  expect(shown).toEqual(control ? [control] : []);
});

// The text field is not required, so three controls bring two messages.
it('shows a field also when the back end leaves out its name and its label', () => {
  show([
    { type: 'date', required: true },
    { type: 'listOfValue', required: true },
    { type: 'text' },
  ]);
  fixture.componentRef.setInput('formValidity', false);
  fixture.detectChanges();
  expect(all('datepicker, pay-input-list, qo-input')).toHaveLength(3);
  expect(all('.field-error').map(({ textContent }) => textContent.trim())).toEqual([
    'This field is required',
    'This field is required',
  ]);
});

describe('a list that hangs on another choice', () => {
  // The parent is given as it stands in the URL, so "A&B" is passed as "A%26B". expectOne throws
  // unless exactly one request matches.
  const answer = (parent: string, ...codes: string[]) =>
    bank
      .expectOne(`/bank/lov?lovType=BRANCH%20LIST&parentCode=${parent}`)
      .flush({ status: { type: 'SUCCESS', code: 'I000000' }, response: entries(...codes) });

  // A chain of three: Bank decides Branch, and Branch decides Desk. dependantLov points at a
  // fieldName, not at an index.
  beforeEach(() =>
    show([
      {
        index: 'BANK',
        label: 'Bank',
        type: 'listOfValue',
        lovList: entries('A&B', 'C'),
        hasDepend: true,
        dependantLov: 'BRANCH LIST',
      },
      {
        index: 'BRANCH',
        label: 'Branch',
        type: 'listOfValue',
        lovList: entries('any'),
        fieldName: 'BRANCH LIST',
        hasDepend: true,
        dependantLov: 'DESK',
      },
      { index: 'DESK', label: 'Desk', type: 'text', fieldName: 'DESK' },
    ]),
  );

  it('offers only what belongs to the latest choice', () => {
    // Nothing has been chosen in Bank yet, so Branch still offers its own lovList.
    expect(offered('Branch')).toEqual(['any']);
    choose('Bank', 'A&B');
    const early = bank.expectOne('/bank/lov?lovType=BRANCH%20LIST&parentCode=A%26B');
    choose('Bank', 'C');
    // The second choice stops the first request, so a late answer for "A&B" can't overwrite the
    // list for "C".
    expect(early.cancelled).toBe(true);
    answer('C', 'C1', 'C2');
    fixture.detectChanges();
    expect(offered('Branch')).toEqual(['C1', 'C2']);
  });

  it('forgets what was chosen under another parent, and all that hangs on it', () => {
    choose('Bank', 'C');
    answer('C', 'C1');
    fixture.detectChanges();
    choose('Branch', 'C1');
    // Desk is a text field, yet a choice in Branch asks for its list all the same; the answer has
    // to be given here.
    bank.expectOne('/bank/lov?lovType=DESK&parentCode=C1').flush({ status: { type: 'ERROR' } });
    type(all<HTMLInputElement>('qo-input input')[0], 'Desk one');
    expect(Object.keys(values)).toEqual(['BANK', 'BRANCH', 'DESK']);

    // The new bank is stored, then Branch is reset, and through it Desk: of three keys one
    // remains.
    choose('Bank', 'A&B');
    expect(values).toEqual({ BANK: { code: 'A&B', desc: 'A&B' } });
    bank
      .expectOne('/bank/lov?lovType=BRANCH%20LIST&parentCode=A%26B')
      .flush('', { status: 500, statusText: 'down' });
    fixture.detectChanges();
    // After the failure Branch stays empty; it falls back neither to "any" nor to "C1".
    expect(offered('Branch')).toEqual([]);
    // Tapping the entry that is already chosen asks again, which serves as a retry.
    choose('Bank', 'A&B');
    answer('A%26B', 'A1');
    fixture.detectChanges();
    expect(offered('Branch')).toEqual(['A1']);
  });
});

it('keeps the own words of each field apart, and the list clean', () => {
  const other = { type: 'listOfValueWithOtherOption', lovList: [OTHER], minWidth: 3, maxWidth: 9 };
  show([
    { index: 'RELATION', label: 'Relation', ...other },
    { index: 'PURPOSE', label: 'Purpose', ...other, hasDepend: true, dependantLov: 'X' },
    { index: 'X', label: 'X', fieldName: 'X', type: 'listOfValue' },
  ]);
  choose('Relation', 'Other');
  choose('Purpose', 'Other');
  // The entry's code "other" is sent as the parent like any other code. Taking the request here
  // lets verify at the end prove that typing own words asks for nothing more.
  bank.expectOne('/bank/lov?lovType=X&parentCode=other');
  const [relation, purpose] = all<HTMLInputElement>('input[id$=other]');
  expect(all('.field-error')).toHaveLength(0);
  // Both boxes are still empty, so leaving them brings one message each.
  for (const box of [relation, purpose]) box.dispatchEvent(new FocusEvent('blur'));
  fixture.detectChanges();
  expect(all('.field-error')).toHaveLength(2);

  // The digit and the exclamation mark are taken out and the space stays, in the box as well as in
  // the stored value.
  type(relation, 'Uncle 7!');
  expect([relation.value, purpose.value]).toEqual(['Uncle ', '']);
  expect(values).toEqual({ RELATION: { ...OTHER, textValue: 'Uncle ' }, PURPOSE: OTHER });
  type(purpose, 'Rent');
  expect(values['PURPOSE']).toEqual({ ...OTHER, textValue: 'Rent' });
  // The words went into a copy for each field, so the shared entry has no textValue.
  expect(OTHER).toEqual({ code: 'other', desc: 'Other' });
  expect(all('.field-error')).toHaveLength(0);
  bank.verify();
});
