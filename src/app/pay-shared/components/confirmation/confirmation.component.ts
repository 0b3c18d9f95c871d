import { Component, input, output } from '@angular/core';
import { QoButtonComponent } from '@quorvin-mobile/ui';
import { Amount } from '@quorvin-mobile/utility';
import { HeaderComponent } from '../header/header.component';
import { DetailBlock } from '../rows/detail-row';
import { RowsComponent } from '../rows/rows.component';
import { TotalComponent } from '../total/total.component';

/** The whole screen before something is done: what it is, what it costs, and the button that does it. */
@Component({
  selector: 'pay-confirmation',
  imports: [HeaderComponent, QoButtonComponent, RowsComponent, TotalComponent],
  template: `
    <div class="screen">
      <pay-header HeaderType="ARROW" [title]="title()" [backUrl]="backUrl()" />
      <div class="screen-body" tabindex="0">
        <div class="screen-inset"><pay-rows [head]="head()" [blocks]="blocks()" /></div>
        <ng-content />
      </div>
      <div class="foot">
        @if (total() !== undefined) {
          <pay-total [note]="note()" [amount]="total()" />
        }
        <qo-button
          theme="pay-primary"
          shape="solid"
          fullWidth
          [label]="button()"
          [disabled]="disabled()"
          (click)="confirmed.emit()"
        />
      </div>
    </div>
  `,
  styles: ':host { display: contents; }',
})
export class ConfirmationComponent {
  readonly title = input.required<string>();
  readonly backUrl = input('');
  readonly blocks = input.required<DetailBlock[]>();
  /** Stands above the first block. */
  readonly head = input('');
  /** What leaves the wallet, where something does. */
  readonly total = input<Amount>();
  /** A smaller line below the total. */
  readonly note = input('');
  readonly button = input('Hyper-Pay.ok');
  readonly disabled = input(false);
  readonly confirmed = output();
}
