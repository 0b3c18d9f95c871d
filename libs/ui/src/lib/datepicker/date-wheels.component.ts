import { Component, computed, input, linkedSignal, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CalendarDate, daysIn } from '@quorvin-mobile/utility';
import { kitTexts } from '../kit-texts';
import { ModalDirective } from '../sheet/modal.directive';
import { PullDirective } from '../sheet/pull.directive';
import { WheelComponent } from './wheel.component';

type Part = keyof CalendarDate;

let count = 0;

/** A sheet with a wheel each for day, month and year. */
@Component({
  selector: 'qo-date-wheels',
  imports: [ModalDirective, PullDirective, TranslatePipe, WheelComponent],
  templateUrl: './date-wheels.component.html',
  styleUrls: ['../sheet/sheet.scss', './date-wheels.component.scss'],
})
export class DateWheelsComponent {
  /** Where the wheels stand at first; without a date the sheet is closed. */
  readonly start = input.required<CalendarDate | undefined>();
  /** The wheels stand in the order in which the date is written. */
  readonly format = input.required<string>();
  /** Where the wheel of the years begins. */
  readonly firstYear = input.required<number>();
  /** Where it ends. */
  readonly lastYear = input.required<number>();
  readonly confirmed = output<CalendarDate>();
  readonly closed = output();

  protected readonly id = `date-wheels-${++count}`;
  protected readonly texts = kitTexts({
    en: { day: 'Day', month: 'Month', year: 'Year' },
    ar: { day: 'اليوم', month: 'الشهر', year: 'السنة' },
  });
  /** Closed, the wheels keep their places on the way out. */
  private readonly turned = linkedSignal<CalendarDate | undefined, CalendarDate | undefined>({
    source: this.start,
    computation: (start, last) => start ?? last?.value,
  });
  /** The 31st waits while a shorter month passes by. */
  protected readonly date = computed(() => {
    const date = this.turned();
    return date && { ...date, day: Math.min(date.day, daysIn(date.year, date.month)) };
  });
  /** A month of another length has a day wheel of its own: one that grows falls back to where it last stood. */
  protected readonly wheels = computed(() => {
    const date = this.date();
    const lastDay = date ? daysIn(date.year, date.month) : 31;
    const wheels: { part: Part; letter: string; from: number; to: number }[] = [
      { part: 'day', letter: 'D', from: 1, to: lastDay },
      { part: 'month', letter: 'M', from: 1, to: 12 },
      { part: 'year', letter: 'Y', from: this.firstYear(), to: this.lastYear() },
    ];
    const place = ({ letter }: { letter: string }): number => this.format().indexOf(letter);
    return wheels.sort((one, other) => place(one) - place(other));
  });

  protected turn(part: Part, value: number): void {
    this.turned.update((date) => date && { ...date, [part]: value });
  }
}
