import { Location } from '@angular/common';
import { Component, computed, inject, signal } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { DatePickerComponent, InputListComponent, QoButtonComponent } from '@quorvin-mobile/ui';
import type { TextValueItem } from '@quorvin-mobile/ui';
import type {
  ActiveFilters,
  FilterEntry,
} from '../../../pay-shared/components/filter-btn/filter-btn.component';
import { PaySharedModule } from '../../../pay-shared/pay-shared.module';
import { PayTrxsService } from '../../services/pay-trxs.service';
import { TrxFilterMapProvider } from '../../services/trx-filter-map.provider';

/** Narrows the list of all transactions to a type, a period, or both. */
@Component({
  selector: 'orva-transactions-filter',
  imports: [
    DatePickerComponent,
    InputListComponent,
    PaySharedModule,
    QoButtonComponent,
    TranslatePipe,
  ],
  templateUrl: './transactions-filter.component.html',
  styleUrl: './transactions-filter.component.scss',
})
export class TransactionsFilterComponent {
  private readonly trxs = inject(PayTrxsService);
  private readonly types = inject(TrxFilterMapProvider);
  private readonly translate = inject(TranslateService);
  private readonly location = inject(Location);
  private readonly fromCards = inject(ActivatedRoute).snapshot.paramMap.get('fromCards') === 'true';

  protected readonly trxTypeList = computed<TextValueItem[]>(() =>
    [...(this.fromCards ? this.types.getCardTrxTypeMap() : this.types.getTrxTypeMap())].map(
      ([value, key]) => ({ value, text: this.text(key) }),
    ),
  );
  protected readonly trxType = signal<TextValueItem | null>(null);
  /** As the date picker hands them on: YYYY-MM-DD. */
  protected readonly dateFrom = signal('');
  protected readonly dateTo = signal('');

  /** Half a period is none. */
  protected readonly filtersExist = computed(() =>
    this.dateFrom() || this.dateTo() ? !!this.dateFrom() && !!this.dateTo() : !!this.trxType(),
  );
  protected readonly clearEnabled = computed(() => !!this.trxType() || !!this.dateFrom());

  protected applyFilters(): void {
    const filters: ActiveFilters = {};
    if (this.dateFrom() && this.dateTo()) {
      filters['from-date'] = this.end('period-from', this.dateFrom());
      filters['to-date'] = this.end('period-to', this.dateTo());
    }
    const trxType = this.trxType();
    if (trxType) filters['trxType'] = trxType;
    this.trxs.currentFilters.set(filters);
    this.location.back();
  }

  protected clearFilters(): void {
    this.trxType.set(null);
    this.dateFrom.set('');
    this.dateTo.set('');
  }

  /** The bank takes the day first. */
  private end(name: 'period-from' | 'period-to', day: string): FilterEntry {
    return {
      translate: this.text(`Wlt-to-Wlt.Requests.filter-page.${name}`),
      value: day.split('-').reverse().join('-'),
    };
  }

  private text(key: string): string {
    return this.translate.instant(key) as string;
  }
}
