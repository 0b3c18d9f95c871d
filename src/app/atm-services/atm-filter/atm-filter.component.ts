import { Component, computed, inject, signal } from '@angular/core';
import { translate } from '@ngx-translate/core';
import type { CodeDescItem } from '@quorvin-mobile/ui';
import { RouteService } from '@quorvin-mobile/utility';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { ATMService, branchEntriesOf } from '../services/atm.service';

const ALL = '';

/** Narrows the branches to a city or to a type of ATM. */
@Component({
  selector: 'atm-filter',
  standalone: false,
  templateUrl: './atm-filter.component.html',
  styles: 'h2 { font: var(--type-strong); }',
})
export class AtmFilterComponent {
  private readonly route = inject(RouteService);
  protected readonly service = inject(ATMService);

  private readonly allTypes = translate('nearest-atm.all_types');
  protected readonly atmTypes = computed(() => [
    { value: ALL, label: this.allTypes() },
    ...branchEntriesOf(this.service.atmTypes).map(({ recTypeCode, recDesc }) => ({
      value: recTypeCode,
      label: recDesc,
    })),
  ]);
  protected readonly cities = computed(() =>
    branchEntriesOf(this.service.cities).map(({ recTypeCode: code, recDesc: desc }) => ({
      code,
      desc,
    })),
  );
  protected readonly selectedType = signal<string | undefined>(ALL);
  protected readonly selectedCity = signal<CodeDescItem | null>(null);
  protected readonly filtersExist = computed(() => !!this.selectedType() || !!this.selectedCity());

  constructor() {
    this.service.require('cities', 'atmTypes');
  }

  /** What is not chosen here stays as it was. */
  protected showData(): void {
    const city = this.selectedCity();
    const type = this.atmTypes().find(({ value }) => value && value === this.selectedType());
    this.service.currentFilters.update((filters) => ({
      ...filters,
      ...(city && { city: { value: city.code, desc: city.desc } }),
      ...(type && { atmType: { value: type.value, desc: type.label } }),
    }));
    this.route.returnTo(address(PAGES.ATM_SERVICES, PAGES.NEAREST_ATM));
  }

  protected clearFilters(): void {
    this.selectedType.set(ALL);
    this.selectedCity.set(null);
  }
}
