import { Component, inject } from '@angular/core';
import { CardTopUpService } from '../../service/card-top-up.service';
import { HyperPayAddBalanceService } from '../../service/hyper-pay-add-balance.service';
import { topUpRows, topUpTotal } from '../../top-up-rows';

/** What the card will be charged. */
@Component({
  selector: 'orva-hyper-pay-confirm',
  standalone: false,
  template: `
    <pay-confirmation
      title="Hyper-Pay.confirm.title"
      note="General_Text.vat-fees"
      [blocks]="[{ rows }]"
      [total]="totalAmt"
      (confirmed)="confirmAddBalance()"
    />
  `,
})
export class HyperPayConfirmComponent {
  private readonly service = inject(CardTopUpService);
  /** The route opens only with one. */
  private readonly topUp = inject(HyperPayAddBalanceService).topUp()!;

  protected readonly rows = topUpRows(this.topUp);
  protected readonly totalAmt = topUpTotal(this.topUp);

  protected confirmAddBalance(): void {
    this.service.confirmAddBalance(this.topUp);
  }
}
