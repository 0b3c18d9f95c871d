import { booleanAttribute, Component, computed, input, linkedSignal, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent } from '@quorvin-mobile/ui';

/** `value` is what the list filters by; the first text that there is stands on the chip. */
export type FilterEntry = {
  value?: string;
  translate?: string;
  text?: string;
  desc?: string;
  icon?: string;
};

/** The active filters of a list, by their keys. */
export type ActiveFilters = Record<string, FilterEntry>;

const FROM = 'from-date';
const TO = 'to-date';

/** Opens the filter page of a list; once filters are active, shows them for removal. */
@Component({
  selector: 'pay-filter-btn',
  imports: [IconComponent, TranslatePipe],
  templateUrl: './filter-btn.component.html',
  styleUrl: './filter-btn.component.scss',
  host: { '[class.floats]': 'isFilteringMap()', '[attr.title]': 'null' },
})
export class FilterBtnComponent {
  /** The row's words; "Filter" without any. */
  readonly title = input('');
  /** The screen's own record: a removed chip is gone from it as well. */
  readonly filters = input<ActiveFilters>({});
  /** Floats over a map. */
  readonly isFilteringMap = input(false, { transform: booleanAttribute });
  readonly goToFilterPage = output();
  readonly filtersChanged = output<ActiveFilters>();

  protected readonly name = computed(() => this.title() || 'Wlt-to-Wlt.Requests.filter-btn.filter');
  protected readonly current = linkedSignal(this.filters);

  /** Read at every drawing: the record changes in place. */
  protected getFilters(): string[] {
    return Object.keys(this.current());
  }

  /** Both ends of a period stand on one chip. */
  protected chips(): string[] {
    return this.getFilters().filter((key) => key !== TO);
  }

  protected removeFilter(key = ''): void {
    if (!key) this.current.set({});
    const filters = this.current();
    delete filters[key];
    if (key === FROM) delete filters[TO];
    this.filtersChanged.emit(filters);
  }
}
