import { NgModule } from '@angular/core';
import { PaySharedModule } from '../pay-shared/pay-shared.module';
import { PayStoreRoutingModule } from './pay-store-routing.module';
import { PayStoreComponent } from './pay-store/pay-store.component';
import { StoreBannersComponent } from './pay-store/store-banners.component';
import { StoreProductConfirm } from './store-product-confirm/store-product-confirm.component';
import { StoreProductListComponent } from './store-product-list/store-product-list.component';
import { StoreProductComponent } from './store-product/store-product.component';
import { StorePurchaseHistoryComponent } from './store-purchase-history/store-purchase-history.component';
import { StoreResultsComponent } from './store-results/store-results.component';

/** Vouchers of merchants: browsed, bought and found again. */
@NgModule({
  declarations: [
    PayStoreComponent,
    StoreProductComponent,
    StoreProductConfirm,
    StoreProductListComponent,
    StorePurchaseHistoryComponent,
    StoreResultsComponent,
  ],
  imports: [PaySharedModule, PayStoreRoutingModule, StoreBannersComponent],
})
export default class PayStoreModule {}
