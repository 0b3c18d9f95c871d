import { inject, NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { needs } from '../guards';
import { otpRoute } from '../pay-otp/otp-route';
import { address, PAGES } from '../pay-utility/constants/pay-routing-enums';
import { PayStoreComponent } from './pay-store/pay-store.component';
import { StoreService } from './services/store.service';
import { StoreProductConfirm } from './store-product-confirm/store-product-confirm.component';
import { StoreProductListComponent } from './store-product-list/store-product-list.component';
import { StoreProductComponent } from './store-product/store-product.component';
import { StorePurchaseHistoryComponent } from './store-purchase-history/store-purchase-history.component';
import { StoreResultsComponent } from './store-results/store-results.component';

const START = address(PAGES.STORE, PAGES.STORE);
const withProduct = needs(() => inject(StoreService).selectedProduct(), START);

@NgModule({
  imports: [
    RouterModule.forChild([
      { path: '', pathMatch: 'full', redirectTo: PAGES.STORE },
      { path: PAGES.STORE, component: PayStoreComponent },
      {
        path: PAGES.ITEMLIST,
        component: StoreProductListComponent,
        canActivate: [needs(() => inject(StoreService).merchantData(), START)],
      },
      {
        path: PAGES.PRODUCTDETAILS,
        component: StoreProductComponent,
        canActivate: [withProduct],
      },
      {
        path: PAGES.STOREPRODUCTcONFIRM,
        component: StoreProductConfirm,
        canActivate: [withProduct],
        children: [otpRoute],
      },
      {
        path: PAGES.RESULTS,
        component: StoreResultsComponent,
        canActivate: [needs(() => inject(StoreService).receipt(), START)],
      },
      { path: PAGES.PURCHASEHISTORY, component: StorePurchaseHistoryComponent },
    ]),
  ],
  exports: [RouterModule],
})
export class PayStoreRoutingModule {}
