import { NgModule } from '@angular/core';
import { PaySharedModule } from '../pay-shared/pay-shared.module';
import { PayWalletToWalletRequestRoutingModule } from './pay-wallet-to-wallet-request-routing.module';
import { WalletToWalletRequestConfirmComponent } from './wallet-to-wallet-request-confirm/wallet-to-wallet-request-confirm.component';
import { WalletToWalletRequestDetailsComponent } from './wallet-to-wallet-request-details/wallet-to-wallet-request-details.component';
import { WalletToWalletRequestResultsComponent } from './wallet-to-wallet-request-results/wallet-to-wallet-request-results.component';

@NgModule({
  declarations: [
    WalletToWalletRequestConfirmComponent,
    WalletToWalletRequestDetailsComponent,
    WalletToWalletRequestResultsComponent,
  ],
  imports: [PaySharedModule, PayWalletToWalletRequestRoutingModule],
})
export default class PayWalletToWalletrequestModule {}
