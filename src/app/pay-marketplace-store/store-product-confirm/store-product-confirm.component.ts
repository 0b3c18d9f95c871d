import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { OtpService } from '../../pay-otp/pay-otp.service';
import { DetailRow } from '../../pay-shared/components/rows/detail-row';
import { BalanceService } from '../../pay-shared/services/balance.service';
import { priceRows } from '../price-rows';
import { StoreService } from '../services/store.service';

/** What the voucher costs. What is shown here is bought, and nothing else. */
@Component({
  selector: 'orva-store-product-confirm',
  standalone: false,
  template: `
    <pay-confirmation
      title="Store.Confirm.Confirm_purchase"
      note="General_Text.vat-fees"
      [blocks]="[{ rows }]"
      [total]="selectedProduct.priceAfterVat"
      (confirmed)="goToOTP()"
    />
    <pay-otp-sheet />
  `,
})
export class StoreProductConfirm {
  private readonly store = inject(StoreService);
  private readonly balance = inject(BalanceService);
  private readonly otp = inject(OtpService);
  private readonly route = inject(ActivatedRoute);

  /** The route opens only with one. */
  protected readonly selectedProduct = this.store.selectedProduct()!;
  protected readonly rows: DetailRow[] = [
    { label: 'Store.Result.Prod_Name', value: this.selectedProduct.desc, look: 'long' },
    ...priceRows(this.selectedProduct),
  ];

  constructor() {
    this.balance.refresh();
  }

  protected goToOTP(): void {
    this.balance
      .whenCovered(this.selectedProduct.priceAfterVat)
      .subscribe(() => this.otp.start(this.store.purchase(this.selectedProduct), this.route));
  }
}
