import { Component, computed, inject, input, linkedSignal, output } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { ActiveFilters } from '../../pay-shared/components/filter-btn/filter-btn.component';
import { BILL_STATUSES } from '../service/sdad-records';
import { SdadService } from '../service/sdad.service';

/** The sheet in which the bills are narrowed to a state, a category or both. */
@Component({
  selector: 'pay-bills-filter',
  standalone: false,
  template: `
    <qo-bottom-overlay title="Sdad.FilterBills" [show]="show()" (closed)="closed.emit()">
      <div class="screen-inset" role="presentation" (click)="$event.stopPropagation()">
        <pay-chips
          title="Sdad.FilterByPaymentStatus"
          [chips]="statuses()"
          [(chosen)]="selectedType"
        />
        <pay-chips title="Sdad.FilterByBiller" [chips]="categories()" [(chosen)]="selectedCat" />
      </div>
      <qo-button
        theme="pay-primary"
        fullWidth
        label="International_transfers.Filter_operations.Apply"
        (click)="apply()"
      />
    </qo-bottom-overlay>
  `,
  styles: '.screen-inset { padding: 0 0 var(--space-4); }',
})
export class BillsFilterComponent {
  private readonly sdad = inject(SdadService);
  private readonly translate = inject(TranslateService);

  readonly show = input.required<boolean>();
  readonly applied = output<ActiveFilters>();
  readonly closed = output();

  /** Each opening begins without a choice: the chips above the list are the choices in force. */
  protected readonly selectedType = this.noChoice();
  protected readonly selectedCat = this.noChoice();
  protected readonly statuses = computed(() =>
    BILL_STATUSES.map((value) => ({
      value,
      label: this.translate.instant(`Sdad.BilStatus.${value}`) as string,
    })),
  );
  protected readonly categories = computed(() =>
    this.sdad.billerCategoryList().map(({ desc }) => ({ value: desc, label: desc })),
  );

  protected apply(): void {
    const status = this.statuses().find(({ value }) => value === this.selectedType());
    const category = this.selectedCat();
    this.applied.emit({
      ...(status && { status: { value: status.value, text: status.label } }),
      ...(category && { category: { value: category, text: category } }),
    });
  }

  private noChoice() {
    return linkedSignal<boolean, string | undefined>({
      source: this.show,
      computation: () => undefined,
    });
  }
}
