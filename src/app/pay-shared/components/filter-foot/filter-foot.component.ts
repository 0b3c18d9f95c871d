import { Component, input, output } from '@angular/core';
import { QoButtonComponent } from '@quorvin-mobile/ui';

/** The foot of a screen that narrows a list. */
@Component({
  selector: 'pay-filter-foot',
  imports: [QoButtonComponent],
  template: `
    <div class="foot">
      <qo-button
        theme="pay-primary"
        fullWidth
        label="International_transfers.Filter_operations.Apply"
        [disabled]="!canApply()"
        (click)="applied.emit()"
      />
      <qo-button
        theme="pay-disabled"
        fullWidth
        label="International_transfers.Filter_operations.Reset"
        [disabled]="!canClear()"
        (click)="cleared.emit()"
      />
    </div>
  `,
})
export class FilterFootComponent {
  readonly canApply = input.required<boolean>();
  readonly canClear = input.required<boolean>();
  readonly applied = output();
  readonly cleared = output();
}
