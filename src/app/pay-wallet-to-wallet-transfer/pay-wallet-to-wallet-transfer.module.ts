import { NgModule } from '@angular/core';
import { PaySharedModule } from '../pay-shared/pay-shared.module';
import { PayWalletToWalletTransferRoutingModule } from './pay-wallet-to-wallet-transfer-routing.module';
import { WalletToWalletTransferConfirmComponent } from './wallet-to-wallet-transfer-confirm/wallet-to-wallet-transfer-confirm.component';
import { WalletToWalletTransferDetailsComponent } from './wallet-to-wallet-transfer-details/wallet-to-wallet-transfer-details.component';
import { WalletToWalletTransferResultsComponent } from './wallet-to-wallet-transfer-results/wallet-to-wallet-transfer-results.component';

@NgModule({
  declarations: [
    WalletToWalletTransferConfirmComponent,
    WalletToWalletTransferDetailsComponent,
    WalletToWalletTransferResultsComponent,
  ],
  imports: [PaySharedModule, PayWalletToWalletTransferRoutingModule],
})
export default class PayWalletToWalletTransferModule {}
