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
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { translate } from '@ngx-translate/core';
import { CalendarDate, readDate, today, writeDate } from '@quorvin-mobile/utility';
import { debounce, Subject, timer } from 'rxjs';
import { IconButtonComponent } from '../icon/icon-button.component';
import { kitTexts, OPTIONAL, REQUIRED } from '../kit-texts';
import { DateWheelsComponent } from './date-wheels.component';

const DAY_FIRST = 'DD/MM/YYYY';
const YEAR_FIRST = 'YYYY-MM-DD';
const FIRST_YEAR = 1940;
const LAST_YEAR = 2100;

/** A date that is chosen on wheels or typed. The screen keeps the value and binds it back. */
@Component({
  selector: 'datepicker',
  imports: [DateWheelsComponent, IconButtonComponent],
  templateUrl: './datepicker.component.html',
  styleUrl: './datepicker.component.scss',
})
export class DatePickerComponent {
  /** The name of the entry within its form. */
  readonly name = input.required<string>();
  /** What the date stands for. */
  readonly label = input('');
  /** The date as it was handed on, or as the bank writes it. */
  readonly inputModel = input<string | null>();
  /** How dates are handed on, such as "YYYY-MM-DD". The wheels stand in the same order. */
  readonly format = input('');
  /** The last year on the wheel. */
  readonly maxYear = input<number>();
  /** Without a format, dates are handed on as the bank reads them. */
  readonly isQuorvinPay = input(false, { transform: booleanAttribute });
  /** The form can't do without it. */
  readonly required = input(false, { transform: booleanAttribute });
  /** The screen's verdict on its whole form: false shows what is missing. */
  readonly formValidity = input(false, { transform: booleanAttribute });
  /** Keeps the wheels closed. Taps still reach the screen. */
  readonly disabled = input(false, { transform: booleanAttribute });
  /** Classes for the frame. */
  readonly theme = input('');
  /** The address of a picture at the end of the box. */
  readonly image = input<string>();
  /** Anything but the empty text leaves room at the end of the box. */
  readonly DefVal = input('');
  /** How long a typed date rests before it is handed on. */
  readonly waitSeconds = input(0, { transform: numberAttribute });
  /** The fewest characters, for the browser's own check. */
  readonly minLength = input(0, { transform: numberAttribute });
  /** The most characters that can be typed. */
  readonly maxLength = input(500, { transform: numberAttribute });
  /** Each date that the customer enters, and the empty text for one taken away. */
  readonly inputModelChange = output<string>();

  protected readonly labelText: Signal<string> = translate(this.label);
  protected readonly firstYear = FIRST_YEAR;
  protected readonly lastYear = computed(() => this.maxYear() || LAST_YEAR);
  protected readonly wheelFormat = computed(() => this.format() || DAY_FIRST);
  protected readonly frameId = computed(() => this.name().replaceAll('.', '_'));
  protected readonly texts = kitTexts({
    en: { optional: OPTIONAL.en, required: REQUIRED.en },
    ar: { optional: OPTIONAL.ar, required: REQUIRED.ar },
  });
  /** Where the open wheels began. */
  protected readonly start = signal<CalendarDate | undefined>(undefined);
  protected readonly text = linkedSignal(() => this.inputModel() ?? '');
  protected readonly isMissing = computed(
    () => this.required() && !this.formValidity() && !this.text(),
  );
  /** What the screen holds, as far as this field knows. */
  private readonly handedOn = linkedSignal(() => this.inputModel() ?? '');
  private readonly typed = new Subject<void>();

  constructor() {
    this.typed
      .pipe(
        debounce(() => timer(this.waitSeconds() * 1000)),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.handOnTyped());
  }

  protected open(): void {
    if (this.disabled()) return;
    const { year, ...day } = readDate(this.inputModel()) ?? today();
    this.start.set({ year: Math.min(Math.max(year, FIRST_YEAR), this.lastYear()), ...day });
  }

  protected confirm(date: CalendarDate): void {
    this.start.set(undefined);
    this.handOn(this.write(date));
  }

  protected type(text: string): void {
    this.text.set(text);
    this.typed.next();
  }

  /**
   * What is no date does not stay in view: the screen still holds the value before it. The template puts it
   * into the field, because a binding misses what was typed since the last drawing.
   */
  protected leave(): void {
    const date = readDate(this.text());
    if (date) this.text.set(this.write(date));
    else if (this.text()) this.text.set(this.inputModel() ?? '');
  }

  private handOnTyped(): void {
    const date = readDate(this.text());
    const value = date ? this.write(date) : '';
    if ((date || !this.text()) && value !== this.handedOn()) this.handOn(value);
  }

  private handOn(value: string): void {
    this.handedOn.set(value);
    this.inputModelChange.emit(value);
  }

  private write(date: CalendarDate): string {
    return writeDate(date, this.format() || (this.isQuorvinPay() ? YEAR_FIRST : DAY_FIRST));
  }
}
