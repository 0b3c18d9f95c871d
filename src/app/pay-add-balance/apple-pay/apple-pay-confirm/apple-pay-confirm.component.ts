import { Component, inject } from '@angular/core';
import { ApplePayAddBalanceService } from '../../service/apple-pay-add-balance.service';
import { topUpRows, topUpTotal } from '../../top-up-rows';

/** What Apple Pay will charge, and the button that opens the phone's payment sheet. */
@Component({
  selector: 'orva-apple-pay-confirm',
  standalone: false,
  template: `
    <div class="screen">
      <pay-header HeaderType="ARROW" title="Apple-Pay.confirm.title" />
      <div class="screen-body screen-inset" tabindex="0"><pay-rows [blocks]="[{ rows }]" /></div>
      <div class="foot">
        <pay-total note="General_Text.vat-fees" [amount]="totalAmt" />
        <button
          class="button"
          type="button"
          [attr.aria-label]="'Apple-Pay.pay' | translate"
          (click)="checkApple()"
        >
          <span>{{ 'Add_Balance.apple-pay' | translate }}</span>
        </button>
      </div>
    </div>
  `,
  styleUrl: './apple-pay-confirm.component.scss',
})
export class ApplePayConfirmComponent {
  private readonly service = inject(ApplePayAddBalanceService);
  /** The route opens only with one. */
  private readonly topUp = this.service.topUp()!;

  protected readonly rows = topUpRows(this.topUp);
  protected readonly totalAmt = topUpTotal(this.topUp);

  protected checkApple(): void {
    this.service.pay(this.topUp);
  }
}
