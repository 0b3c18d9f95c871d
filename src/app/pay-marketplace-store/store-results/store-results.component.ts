import { Component, inject } from '@angular/core';
import { RouteService } from '@quorvin-mobile/utility';
import { DetailBlock, timeRow } from '../../pay-shared/components/rows/detail-row';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { priceRows } from '../price-rows';
import { StoreService } from '../services/store.service';

/** The voucher that has been bought, with its code. */
@Component({
  selector: 'orva-store-results',
  standalone: false,
  template: `
    <pay-receipt nextLabel="Store.Result.Back_Store" [blocks]="[block]" (next)="backToStore()" />
  `,
})
export class StoreResultsComponent {
  private readonly route = inject(RouteService);
  /** The route opens only with one. */
  private readonly receipt = inject(StoreService).receipt()!;
  private readonly product = this.receipt.product;

  private readonly code = this.receipt.voucherPin
    ? ({ value: this.receipt.voucherPin, look: 'code' } as const)
    : ({ value: 'Store.Result.code-later', look: 'key' } as const);

  protected readonly block: DetailBlock = {
    status: { outcome: 'success', text: 'Store.Result.Success_Purchase' },
    rows: [
      { label: 'Store.Result.Prod_Name', value: this.product.desc, look: 'long' },
      {
        label: 'Store.Result.Coupon_Num',
        ...this.code,
        isMain: true,
      },
      ...priceRows(this.product),
      {
        label: 'Store.Result.Total',
        value: this.product.priceAfterVat,
        look: 'amount',
        isMain: true,
      },
      timeRow(this.receipt.time),
    ],
  };

  protected backToStore(): void {
    this.route.returnTo(address(PAGES.STORE, PAGES.STORE));
  }
}
