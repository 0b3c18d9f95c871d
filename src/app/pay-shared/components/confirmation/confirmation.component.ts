import { Component, computed, input, output, ResourceRef } from '@angular/core';
import { ButtonTheme, ListFaceComponent, QoButtonComponent } from '@quorvin-mobile/ui';
import { Amount } from '@quorvin-mobile/utility';
import { HeaderComponent } from '../header/header.component';
import { DetailBlock } from '../rows/detail-row';
import { RowsComponent } from '../rows/rows.component';
import { TotalComponent } from '../total/total.component';

/**
 * The whole screen before something is done: what it is, what it costs, and the button that does it.
 * What a feature puts inside stands below the rows, or over them with the attribute `above`.
 */
@Component({
  selector: 'pay-confirmation',
  imports: [HeaderComponent, ListFaceComponent, QoButtonComponent, RowsComponent, TotalComponent],
  template: `
    <div class="screen">
      <pay-header HeaderType="ARROW" [title]="title()" [backUrl]="backUrl()" />
      <div class="screen-body" tabindex="0">
        <ng-content select="[above]" />
        <div class="screen-inset">
          @if (isQuoted()) {
            <pay-rows [head]="head()" [blocks]="blocks()" />
          } @else {
            <qo-list-face failed="Wlt-to-Wlt.transfer.confirm.fees-failed" [list]="quote()!" />
          }
        </div>
        <ng-content />
      </div>
      <div class="foot">
        @if (total() !== undefined) {
          <pay-total [note]="note()" [amount]="total()" />
        }
        <qo-button
          fullWidth
          [theme]="theme()"
          [label]="button()"
          [disabled]="disabled() || !isQuoted()"
          (click)="confirmed.emit()"
        />
      </div>
    </div>
  `,
  styles: ':host { display: contents; }',
  // A browser would show the text key as a tooltip.
  host: { '[attr.title]': 'null' },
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
  /** "danger" for what takes back what has been done. */
  readonly theme = input<ButtonTheme>('pay-primary');
  readonly disabled = input(false);
  /** The bank's fees, where they are asked for only now: before they are there, nothing is shown or sent. */
  readonly quote = input<ResourceRef<unknown>>();
  readonly confirmed = output();

  protected readonly isQuoted = computed(() => this.quote()?.hasValue() ?? true);
}
