import {
  booleanAttribute,
  Component,
  computed,
  input,
  linkedSignal,
  numberAttribute,
  output,
  Signal,
  signal,
} from '@angular/core';
import { translate, TranslatePipe } from '@ngx-translate/core';
import { IconButtonComponent } from '../../icon/icon-button.component';
import { IconName } from '../../icon/icons';
import { CLEAR, kitTexts, OPTIONAL } from '../../kit-texts';
import { afterPress } from './after-press';
import { FieldFocusDirective } from './field-focus';
import { LINES, WALLET_LINES } from './field-lines';
import { amountOf, FieldStyle, fits, passes, readTyped, REPORTED, ruleOf } from './field-rules';

type Value = string | number;
/** The text in view, the value that the screen has for it, and the rule that the customer broke. */
type Entry = { text: string; value: Value; broken?: string };

let count = 0;

/**
 * The text field. It hands on what it shows, or nothing while that is no amount:
 * a text, and for an amount (unless its type is "number") a number or the empty text.
 */
@Component({
  selector: 'qo-input',
  imports: [FieldFocusDirective, IconButtonComponent, TranslatePipe],
  templateUrl: './qo-input.component.html',
  styleUrl: './qo-input.component.scss',
  host: { '[attr.aria-label]': 'null' },
})
export class QoInputComponent<T extends Value = Value> {
  /** "number" for digits; it brings up their keyboard, and drops no leading zero. */
  readonly type = input<'text' | 'number' | 'password'>('text');
  /** The value, as it was handed on. */
  readonly inputModel = input<T | null>();
  /** What to enter, as a noun: the lines under the field make sentences of it. */
  readonly label = input<string | null>();
  /** The name for screen readers of a field without a label. */
  readonly ariaLabel = input<string | null>(null, { alias: 'aria-label' });
  /** The name of the entry within its form. One that speaks of an address takes English letters alone. */
  readonly name = input('');
  /** What the field takes. Without it, any text. */
  readonly fieldStyle = input<FieldStyle | ''>('');
  /** The form can't do without it. */
  readonly required = input(false, { transform: booleanAttribute });
  readonly minLength = input(0, { transform: numberAttribute });
  readonly maxLength = input(500, { transform: numberAttribute });
  /** How many digits the style "numberLength" asks for. */
  readonly numberLength = input(undefined, { transform: numberAttribute });
  /** The screen's verdict on its whole form: false shows what is missing. */
  readonly formValidity = input(false, { transform: booleanAttribute });
  /** A field of the wallet: says "Please enter …", and more about a wrong entry. */
  readonly isQuorvinPay = input(false, { transform: booleanAttribute });
  /** False leaves out "(optional)" behind the label. */
  readonly showOptional = input(true, { transform: booleanAttribute });
  /** Can't be edited. Taps still reach the screen. */
  readonly disabled = input(false, { transform: booleanAttribute });
  /** Classes for the frame. */
  readonly theme = input('');
  /** A text at the end of the box, such as the currency. */
  readonly DefVal = input<string | null>();
  /** Sets it on the line of the entry's text. */
  readonly defValMidPos = input(false, { transform: booleanAttribute });
  /** For a field whose text can be hidden and shown: what the button at its end shows. */
  readonly icon = input<IconName>();
  /** The address of a picture at the end of the box. */
  readonly image = input<string>();
  /** Offers a button that clears the entry. */
  readonly imageClear = input(false, { transform: booleanAttribute });
  /** The letters as they are shown; what is handed on stays as typed. */
  readonly textTransform = input<'none' | 'capitalize' | 'uppercase' | 'lowercase'>('none');
  /** The keyboard for a field whose type is not "number". */
  readonly newInputmode = input<'decimal' | 'email' | 'numeric' | 'tel' | 'text' | ''>('');
  /** A regular expression for the browser's own check. */
  readonly pattern = input<string>();
  /** Several lines. */
  readonly isTextarea = input(false, { transform: booleanAttribute });

  readonly inputModelChange = output<T>();
  readonly formValidation = output<boolean>();
  readonly clickedIcon = output<boolean>();
  readonly clearInput = output<boolean>();

  protected readonly id = `qo-input-${++count}`;
  protected readonly isClicked = signal(false);
  protected readonly labelText: Signal<string> = translate(() => this.label() ?? '');
  protected readonly accessibleName: Signal<string> = translate(
    () => this.ariaLabel() || this.label() || '',
  );
  protected readonly texts = kitTexts({
    en: { optional: OPTIONAL.en, clear: CLEAR.en, show: 'Show' },
    ar: { optional: OPTIONAL.ar, clear: CLEAR.ar, show: 'إظهار' },
  });
  private readonly allLines = kitTexts(LINES);

  /** A value that only comes back from the screen leaves the entry alone: 12. stays 12. while 12 is handed on. */
  protected readonly shown = linkedSignal<T | null | undefined, Entry>({
    source: this.inputModel,
    computation: (value, previous) => {
      const text = textOf(value);
      if (previous && text === textOf(previous.value.value)) return previous.value;
      return { text, value: value ?? '' };
    },
  });

  private readonly isNumber = computed(() => this.type() === 'number');
  private readonly isAmount = computed(() => this.fieldStyle() === 'AMOUNT');
  protected readonly entryType = computed(() => (this.isNumber() ? 'text' : this.type()));
  protected readonly inputMode = computed(() => {
    if (!this.isNumber()) return this.newInputmode() || null;
    return this.isAmount() ? 'decimal' : 'numeric';
  });

  /** Nobody is told of a fault while typing: only once the field has been left, and until the entry is right. */
  private readonly wasLeft = signal(false);
  private readonly rule = computed(() => ruleOf(this.fieldStyle(), this.name()));
  private readonly lengths = computed(() => ({
    minLength: this.minLength(),
    maxLength: this.maxLength(),
    numberLength: this.numberLength(),
  }));
  private readonly isEmpty = computed(() => !this.shown().text || this.shown().value === 0);
  private readonly hasWrongLength = computed(
    () => !!this.shown().text && !fits(this.shown().text, this.lengths()),
  );

  /** What is wrong with the entry, by the names of the lines. */
  private readonly faults = computed(() => {
    const { text, broken } = this.shown();
    const wallet = this.isQuorvinPay();
    const names = new Set<string>();
    if (this.required() && this.isEmpty()) names.add(wallet ? 'pleaseEnter' : 'required');
    if (this.hasWrongLength()) names.add('length');
    if (text && broken && (wallet || !WALLET_LINES.has(broken)))
      names.add(broken === 'NumberCouldRangeBetween' ? 'length' : broken);
    return [...names];
  });
  protected readonly lines = computed(() => {
    const isTold = this.wasLeft() || (!this.formValidity() && this.isEmpty());
    const label = this.labelText();
    const field = { ...this.lengths(), label };
    return isTold ? this.faults().map((name) => this.allLines()[name](field)) : [];
  });

  protected onBlur(): void {
    afterPress(() => this.wasLeft.set(true));
  }

  /** While a word is being composed the keyboard owns the entry; it is put in order afterwards. */
  protected onTextChange(entry: HTMLInputElement | HTMLTextAreaElement, event: Event): void {
    const composing = event instanceof InputEvent && event.isComposing;
    const read = (typed: string): string => readTyped(typed, this.fieldStyle(), this.isNumber());
    let text = read(entry.value);
    if (this.name() === 'BENEF.ACC.NO') text = text.toUpperCase();
    if (text !== entry.value && !composing) {
      const caret = read(entry.value.slice(0, entry.selectionStart ?? undefined)).length;
      entry.value = text;
      entry.setSelectionRange(caret, caret);
    }
    this.handOn(text, entry.value);
  }

  protected onClearInput(entry: HTMLElement): void {
    this.handOn('', '');
    this.clearInput.emit(true);
    entry.focus();
  }

  protected isClickedIcon(): void {
    this.isClicked.update((clicked) => !clicked);
    this.clickedIcon.emit(this.isClicked());
  }

  private handOn(read: string, text: string): void {
    if (!this.faults().length) this.wasLeft.set(false);
    const passed = passes(this.rule(), read, this.lengths());
    const value = this.isAmount() ? this.amount(read) : read;
    this.shown.set({ text, value, broken: passed ? undefined : this.rule() });
    if (REPORTED.has(this.rule())) this.formValidation.emit(passed && !!read);
    this.inputModelChange.emit(value as T);
  }

  private amount(text: string): Value {
    const amount = amountOf(text);
    if (!this.isNumber() || amount === '') return amount;
    return text.replace(/[.]$/, '');
  }
}

function textOf(value: Value | null | undefined): string {
  return Number.isNaN(value) ? '' : String(value ?? '');
}
