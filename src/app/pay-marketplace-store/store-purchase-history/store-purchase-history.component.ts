import { Component, computed, DestroyRef, inject } from '@angular/core';
import { rxResource, takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { LocaleService, payload, succeeded, whenDone } from '@quorvin-mobile/utility';
import { map } from 'rxjs';
import { rowParts } from '../../pay-shared/components/paged-list/row-parts';
import { CustomerMessages } from '../../pay-shared/services/customer-messages.service';
import { PayHelperService } from '../../pay-shared/services/helper.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { PurchasedEvoucher, StoreService } from '../services/store.service';

/** The vouchers that the customer has bought, with their codes. */
@Component({
  selector: 'orva-store-purchase-history',
  standalone: false,
  templateUrl: './store-purchase-history.component.html',
  styleUrl: './store-purchase-history.component.scss',
})
export class StorePurchaseHistoryComponent {
  private readonly store = inject(StoreService);
  private readonly messages = inject(CustomerMessages);
  private readonly router = inject(Router);
  private readonly destroyRef = inject(DestroyRef);
  protected readonly helper = inject(PayHelperService);
  protected readonly isArabic = inject(LocaleService).isArabic;

  protected readonly purchases = rxResource({
    stream: () =>
      this.store.getPurchaseHistory().pipe(
        payload(succeeded),
        map((answer) => answer?.purchasedEvouchers ?? []),
      ),
  });

  protected readonly parts = rowParts(
    computed(() => (this.purchases.hasValue() ? this.purchases.value() : [])),
  );

  /** At today's price, if it is still sold. */
  protected goToProduct({ productId, merchantId }: PurchasedEvoucher): void {
    this.store
      .getProductsByMerchantProduct(productId, merchantId)
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe(
        whenDone((reply) => {
          const product = reply.response?.products?.[0];
          if (product) {
            this.store.selectedProduct.set({ ...product, merchantCode: merchantId });
            void this.router.navigateByUrl(address(PAGES.STORE, PAGES.PRODUCTDETAILS));
          } else this.messages.tell('error', 'Store.History.gone');
        }),
      );
  }
}
