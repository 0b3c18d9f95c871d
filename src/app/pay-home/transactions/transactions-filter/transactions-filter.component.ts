import { Location } from '@angular/common';
import { Component, computed, inject, signal } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { InputListComponent } from '@quorvin-mobile/ui';
import type { TextValueItem } from '@quorvin-mobile/ui';
import { isWhole, NO_PERIOD, periodFilters } from '../../../pay-shared/components/period/period';
import { PaySharedModule } from '../../../pay-shared/pay-shared.module';
import { PayTrxsService } from '../../services/pay-trxs.service';
import { TrxFilterMapProvider } from '../../services/trx-filter-map.provider';

/** Narrows the list of all transactions to a type, a period, or both. */
@Component({
  selector: 'orva-transactions-filter',
  imports: [InputListComponent, PaySharedModule, TranslatePipe],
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
  protected readonly period = signal(NO_PERIOD);
  /** The bank takes the day first. */
  private readonly periodFilters = periodFilters('DD-MM-YYYY');

  protected readonly filtersExist = computed(() =>
    this.period().from ? isWhole(this.period()) : !!this.trxType(),
  );
  protected readonly clearEnabled = computed(() => !!this.trxType() || !!this.period().from);

  protected applyFilters(): void {
    const trxType = this.trxType();
    this.trxs.currentFilters.set({
      ...this.periodFilters(this.period()),
      ...(trxType && { trxType }),
    });
    this.location.back();
  }

  protected clearFilters(): void {
    this.trxType.set(null);
    this.period.set(NO_PERIOD);
  }

  private text(key: string): string {
    return this.translate.instant(key) as string;
  }
}
