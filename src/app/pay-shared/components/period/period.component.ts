import { booleanAttribute, Component, input, model } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DatePickerComponent } from '@quorvin-mobile/ui';
import { NO_PERIOD, Period } from './period';

/** The two dates of a filter, under their heading. `periodFilters` makes its entries. */
@Component({
  selector: 'pay-period',
  imports: [DatePickerComponent, TranslatePipe],
  template: `
    <h2>{{ 'International_transfers.Filter_operations.Fiter_specific_period' | translate }}</h2>
    @for (end of ends; track end.name) {
      <datepicker
        isQuorvinPay
        required
        formValidity
        [name]="end.name"
        [label]="'International_transfers.Filter_operations.' + end.label"
        [maxYear]="maxYear()"
        [disabled]="end.part === 'to' && !anyOrder() && !period().from"
        [inputModel]="period()[end.part]"
        (inputModelChange)="choose(end.part, $event)"
      />
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(min(9.5rem, 100%), 1fr));
      gap: var(--space-3);
    }

    h2 {
      grid-column: 1 / -1;
      font: var(--type-strong);
    }
  `,
})
export class PeriodComponent {
  /** Both days, or what there is of them. */
  readonly period = model(NO_PERIOD);
  /** The last year on the wheels. */
  readonly maxYear = input<number>();
  /** The last day can be chosen before the first one. */
  readonly anyOrder = input(false, { transform: booleanAttribute });

  protected readonly ends = [
    { part: 'from', name: 'fromDate', label: 'From_date' },
    { part: 'to', name: 'toDate', label: 'To_date' },
  ] as const;

  protected choose(end: keyof Period, day: string): void {
    // Without its first day the last one is closed to the customer.
    const goesToo = end === 'from' && !day && !this.anyOrder();
    this.period.update((period) => (goesToo ? NO_PERIOD : { ...period, [end]: day }));
  }
}
