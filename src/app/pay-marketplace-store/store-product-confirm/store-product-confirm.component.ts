import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { OtpService } from '../../pay-otp/pay-otp.service';
import { DetailRow } from '../../pay-shared/components/rows/detail-row';
import { BalanceService } from '../../pay-shared/services/balance.service';
import { CustomerMessages } from '../../pay-shared/services/customer-messages.service';
import { StoreService } from '../services/store.service';

/** What the voucher costs. What is shown here is bought, and nothing else. */
@Component({
  selector: 'orva-store-product-confirm',
  standalone: false,
  template: `
    <div class="screen">
      <pay-header HeaderType="ARROW" title="Store.Confirm.Confirm_purchase" />
      <div class="screen-body screen-inset"><pay-rows [blocks]="[{ rows }]" /></div>
      <div class="foot">
        <pay-total note="General_Text.vat-fees" [amount]="selectedProduct.priceAfterVat" />
        <qo-button
          theme="pay-primary"
          shape="solid"
          fullWidth
          label="Hyper-Pay.ok"
          (click)="goToOTP()"
        />
      </div>
    </div>
    <pay-otp-sheet />
  `,
})
export class StoreProductConfirm {
  private readonly store = inject(StoreService);
  private readonly balance = inject(BalanceService);
  private readonly messages = inject(CustomerMessages);
  private readonly otp = inject(OtpService);
  private readonly route = inject(ActivatedRoute);

  /** The route opens only with one. */
  protected readonly selectedProduct = this.store.selectedProduct()!;
  protected readonly rows: DetailRow[] = [
    { label: 'Store.Result.Prod_Name', value: this.selectedProduct.desc, look: 'long' },
    {
      label: 'Store.Result.Item_Price',
      value: this.selectedProduct.priceBeforeVat,
      look: 'amount',
    },
  ];

  constructor() {
    this.balance.refresh();
  }

  protected goToOTP(): void {
    this.balance.covers(this.selectedProduct.priceAfterVat).subscribe({
      next: (isCovered) => {
        if (isCovered) void this.otp.start(this.store.purchase(this.selectedProduct), this.route);
        else this.messages.tell('error', 'API_ERRORS.ERR_E200055');
      },
      error: () => undefined,
    });
  }
}
