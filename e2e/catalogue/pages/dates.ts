/*
 * Puts the date field through its states: bound, dependent, required, slow and prefilled. The
 * second field stays disabled until the first has a value, and three of the fields report their
 * changes to `log`, whose list the output prints in order.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { DatePickerComponent } from '@quorvin-mobile/ui';
import { LocaleService } from '@quorvin-mobile/utility';

/** The date field in its states. */
@Component({
  imports: [DatePickerComponent],
  template: `
    <div class="screen-inset">
      <datepicker
        name="BEN.BIRTH.DATE"
        [label]="words().from"
        isQuorvinPay
        required
        formValidity
        [(inputModel)]="from"
        (inputModelChange)="log($event)"
      />
      <datepicker
        name="toDate"
        format="YYYY-MM-DD"
        [label]="words().to"
        [maxYear]="2026"
        isQuorvinPay
        required
        formValidity
        [disabled]="!from()"
        [(inputModel)]="to"
        (inputModelChange)="log($event)"
      />
      <datepicker name="missing" [label]="words().from" required />
      <datepicker
        name="plain"
        [label]="words().to"
        [waitSeconds]="1"
        (inputModelChange)="log($event)"
      />
      <datepicker name="filled" [label]="words().to" inputModel="31/01/2024" />
      <output>{{ events().join(', ') }}</output>
    </div>
  `,
})
export class DatesPage {
  private readonly locale = inject(LocaleService);
  /**
   * Recomputed when the locale changes, so the language buttons of the frame swap the labels
   * without a reload.
   */
  protected readonly words = computed(() =>
    this.locale.isArabic()
      ? { from: 'تاريخ البداية', to: 'تاريخ النهاية' }
      : { from: 'From', to: 'To' },
  );
  protected readonly from = signal('');
  protected readonly to = signal('');
  protected readonly events = signal<string[]>([]);

  /**
   * Builds a new array, as a signal would not notice a push into the old one. A cleared date is
   * written as a word to stay visible: "2024-01-31, empty".
   */
  protected log(date: string): void {
    this.events.update((events) => [...events, date || 'empty']);
  }
}
