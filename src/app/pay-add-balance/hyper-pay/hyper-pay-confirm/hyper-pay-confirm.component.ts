import { Component, inject } from '@angular/core';
import { sum } from '@quorvin-mobile/utility';
import { DetailRow } from '../../../pay-shared/components/rows/detail-row';
import { CardTopUpService } from '../../service/card-top-up.service';
import { HyperPayAddBalanceService } from '../../service/hyper-pay-add-balance.service';

/** What the card will be charged. The bank's own fee and its VAT stand in the total alone. */
@Component({
  selector: 'orva-hyper-pay-confirm',
  standalone: false,
  template: `
    <div class="screen">
      <pay-header HeaderType="ARROW" title="Hyper-Pay.confirm.title" />
      <div class="screen-body screen-inset"><pay-rows [blocks]="[{ rows }]" /></div>
      <div class="foot">
        <pay-total note="General_Text.vat-fees" [amount]="totalAmt" />
        <qo-button
          theme="pay-primary"
          shape="solid"
          fullWidth
          label="Hyper-Pay.ok"
          (click)="confirmAddBalance()"
        />
      </div>
    </div>
  `,
})
export class HyperPayConfirmComponent {
  private readonly service = inject(CardTopUpService);
  /** The route opens only with one. */
  private readonly topUp = inject(HyperPayAddBalanceService).topUp()!;

  protected readonly rows: DetailRow[] = [
    { label: 'Hyper-Pay.card-type', value: `Hyper-Pay.${this.topUp.cardBrand}`, look: 'key' },
    { label: 'Home.latest-trx.amount', value: this.topUp.amount, look: 'amount', isMain: true },
    { label: 'Home.latest-trx.fees', value: this.topUp.feeAmount || 0, look: 'amount' },
    {
      label: 'International_transfers.WU_money_transfer.VAT',
      value: this.topUp.vatAmount || 0,
      look: 'amount',
    },
  ];
  protected readonly totalAmt = sum([
    this.topUp.amount,
    this.topUp.feeAmount,
    this.topUp.vatAmount,
    this.topUp.bankFeeAmount,
    this.topUp.bankVatAmount,
  ]);

  protected confirmAddBalance(): void {
    this.service.confirmAddBalance(this.topUp);
  }
}
