import { Component, inject, signal } from '@angular/core';
import { RouteService } from '@quorvin-mobile/utility';
import { isWhole, NO_PERIOD, periodFilters } from '../../pay-shared/components/period/period';
import { address } from '../../pay-utility/constants/pay-routing-enums';
import { HUB } from '../hub';
import { PayInternationalTransfersService } from '../services/pay-international-transfers.service';

/** Narrows the transfers through the direct network to a period. */
@Component({
  selector: 'orvex-direct-transactions-filter',
  standalone: false,
  template: `
    <div class="screen">
      <pay-header HeaderType="ARROW" title="Local_transfers.filter-remittances" />
      <div class="screen-body screen-inset">
        <pay-period [(period)]="period" />
      </div>
      <pay-filter-foot
        [canApply]="isWhole(period())"
        [canClear]="!!period().from"
        (applied)="showData()"
        (cleared)="clearFilters()"
      />
    </div>
  `,
})
export class OrvexDirectTransactionsFilterComponent {
  private readonly service = inject(PayInternationalTransfersService);
  private readonly route = inject(RouteService);
  private readonly periodFilters = periodFilters('DD-MM-YYYY');

  protected readonly period = signal(NO_PERIOD);
  protected readonly isWhole = isWhole;

  protected showData(): void {
    this.service.orvexDirectTransactionsFilters.set(this.periodFilters(this.period()));
    this.service.activeTab.set(2);
    this.route.returnTo(address(HUB));
  }

  protected clearFilters(): void {
    this.period.set(NO_PERIOD);
  }
}
