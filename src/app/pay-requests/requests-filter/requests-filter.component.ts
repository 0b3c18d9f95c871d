import { Location } from '@angular/common';
import { Component, computed, inject, signal } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import type { TextValueItem } from '@quorvin-mobile/ui';
import { RouteService } from '@quorvin-mobile/utility';
import { isWhole, NO_PERIOD, periodFilters } from '../../pay-shared/components/period/period';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { RequestsManagerService, TABS } from '../services/requests-manager.service';
import { RequestsService } from '../services/requests.service';

const ALL = '';
const STATES = ['initiated', 'cancelled', 'rejected', 'executed'];

/** Narrows the open list of requests to a state, a period and a person. */
@Component({
  selector: 'pay-requests-filter',
  standalone: false,
  templateUrl: './requests-filter.component.html',
  styles: 'h2 { font: var(--type-strong); }',
})
export class RequestsFilterComponent {
  private readonly manager = inject(RequestsManagerService);
  private readonly translate = inject(TranslateService);
  private readonly location = inject(Location);
  private readonly route = inject(RouteService);

  protected readonly title = computed(() =>
    this.manager.currentTab() === TABS.INCOMING_REQS
      ? 'Wlt-to-Wlt.Requests.tabs.filter-incoming'
      : 'Wlt-to-Wlt.Requests.tabs.filter-outgoing',
  );
  protected readonly benefsNamesList = inject(RequestsService).reqsNames;
  protected readonly states = computed(() => [
    { value: ALL, label: this.text('filter-page.all-states') },
    ...STATES.map((value) => ({ value, label: this.text(`card.${value}`) })),
  ]);
  protected readonly selectedState = signal<string | undefined>(ALL);
  protected readonly name = signal<TextValueItem | null>(null);
  protected readonly period = signal(NO_PERIOD);
  private readonly periodFilters = periodFilters('YYYY-MM-DD');

  protected readonly filtersExist = computed(() =>
    this.period().from ? isWhole(this.period()) : !!this.selectedState() || !!this.name(),
  );
  protected readonly clearEnabled = computed(
    () => !!this.selectedState() || !!this.name()?.value || !!this.period().from,
  );

  protected showData(): void {
    const state = this.states().find(({ value }) => value && value === this.selectedState());
    const name = this.name();
    this.manager.filterOf(this.manager.currentTab()).set({
      ...(state && { state: { value: state.value, translate: state.label } }),
      ...(name?.value && { 'mobile-number': name }),
      ...this.periodFilters(this.period()),
    });
    // A second tap must not leave the list. After a reload the history is unknown.
    if (!this.route.stepBackTo(address(PAGES.REQUESTS))) this.location.back();
  }

  protected clearFilters(): void {
    this.selectedState.set(ALL);
    this.name.set(null);
    this.period.set(NO_PERIOD);
  }

  private text(name: string): string {
    return this.translate.instant(`Wlt-to-Wlt.Requests.${name}`) as string;
  }
}
