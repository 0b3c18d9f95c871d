import {
  booleanAttribute,
  Component,
  computed,
  input,
  linkedSignal,
  output,
  signal,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { CalendarDate, readDate, today, writeDate } from '@quorvin-mobile/utility';
import { debounce, Subject, timer } from 'rxjs';
import { IconButtonComponent } from '../icon/icon-button.component';
import { kitTexts } from '../kit-texts';
import { DateWheelsComponent } from './date-wheels.component';

const DAY_FIRST = 'DD/MM/YYYY';
const YEAR_FIRST = 'YYYY-MM-DD';
const FIRST_YEAR = 1940;
const LAST_YEAR = 2100;

/** A date that is chosen on wheels or typed. The screen keeps the value and binds it back. */
@Component({
  selector: 'datepicker',
  imports: [DateWheelsComponent, IconButtonComponent, TranslatePipe],
  templateUrl: './datepicker.component.html',
  styleUrl: './datepicker.component.scss',
})
export class DatePickerComponent {
  readonly name = input.required<string>();
  readonly label = input('');
  readonly inputModel = input<string | null>();
  readonly format = input('');
  readonly maxYear = input<number>();
  /** Without a format, dates are handed on as the bank reads them. */
  readonly isQuorvinPay = input(false, { transform: booleanAttribute });
  readonly required = input(false, { transform: booleanAttribute });
  readonly formValidity = input(false, { transform: booleanAttribute });
  readonly disabled = input(false, { transform: booleanAttribute });
  readonly theme = input('');
  readonly image = input<string>();
  readonly DefVal = input('');
  readonly waitSeconds = input(0);
  readonly minLength = input(0);
  readonly maxLength = input(500);
  readonly inputModelChange = output<string>();

  protected readonly firstYear = FIRST_YEAR;
  protected readonly lastYear = computed(() => this.maxYear() || LAST_YEAR);
  protected readonly wheelFormat = computed(() => this.format() || DAY_FIRST);
  protected readonly frameId = computed(() => this.name().replaceAll('.', '_'));
  protected readonly texts = kitTexts({
    en: { optional: 'optional', required: (label: string) => `${label} field is required` },
    ar: { optional: 'اختياري', required: (label) => `حقل ${label} مطلوب` },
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

  /** What is no date does not stay in view: the screen still holds the value before it. */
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
