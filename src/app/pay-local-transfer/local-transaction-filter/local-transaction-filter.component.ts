import { Component, computed, inject, signal } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { RouteService } from '@quorvin-mobile/utility';
import { TrxFilterMapProvider } from '../../pay-home/services/trx-filter-map.provider';
import { isWhole, NO_PERIOD, periodFilters } from '../../pay-shared/components/period/period';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { LocalTransferService, TRANSFER_TYPES } from '../services/local-transfer.service';

/** Narrows the past transfers to a type, a period, or both. */
@Component({
  selector: 'local-transaction-filter',
  standalone: false,
  templateUrl: './local-transaction-filter.component.html',
})
export class LocalTransactionFilterComponent {
  private readonly service = inject(LocalTransferService);
  private readonly translate = inject(TranslateService);
  private readonly route = inject(RouteService);
  private readonly typeKeys = inject(TrxFilterMapProvider).getTrxTypeMap();

  protected readonly list = PAGES.LOCAL_TRANSFER;
  protected readonly states = computed(() =>
    TRANSFER_TYPES.map((value) => ({
      value,
      label: this.translate.instant(this.typeKeys.get(value)!) as string,
    })),
  );
  protected readonly selectedState = signal('');
  protected readonly period = signal(NO_PERIOD);
  private readonly periodFilters = periodFilters('DD-MM-YYYY');

  protected readonly filtersExist = computed(
    () => !!this.selectedState() || isWhole(this.period()),
  );
  protected readonly clearEnabled = computed(() => !!this.selectedState() || !!this.period().from);

  protected showData(): void {
    const state = this.states().find(({ value }) => value === this.selectedState());
    this.service.currentFilters.set({
      ...(state && { state: { value: state.value, translate: state.label } }),
      ...this.periodFilters(this.period()),
    });
    this.service.isTrxTab.set(true);
    this.route.returnTo(address(this.list));
  }

  protected clearFilters(): void {
    this.selectedState.set('');
    this.period.set(NO_PERIOD);
  }
}
