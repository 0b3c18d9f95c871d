import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Amount, formatAmount } from '@quorvin-mobile/utility';

/** What leaves the wallet, right above the button that sends it. */
@Component({
  selector: 'pay-total',
  imports: [TranslatePipe],
  template: `
    <p class="total">
      <span>{{ 'TRX_TOTAL_AMOUNT' | translate }}</span>
      @if (shown()) {
        <span class="amount amount-main">
          <bdi>{{ shown() }}</bdi>&ngsp;<small>{{ 'Home.limits.currency-full' | translate }}</small>
        </span>
      }
    </p>
    @if (note()) {
      <small>{{ note() | translate }}</small>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    /* Beside an enlarged amount there may be no room for the currency */
    .amount {
      white-space: normal;
    }

    .amount > * {
      white-space: nowrap;
    }
  `,
})
export class TotalComponent {
  /** Without one the line waits for its figure. */
  readonly amount = input.required<Amount | null | undefined>();
  /** A smaller line below, such as "Includes fees and VAT". */
  readonly note = input('');
  protected readonly shown = computed(() => formatAmount(this.amount()));
}
