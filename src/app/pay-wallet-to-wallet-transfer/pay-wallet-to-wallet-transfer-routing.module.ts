import { inject, NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { needs } from '../guards';
import { otpRoute } from '../pay-otp/otp-route';
import {
  CONTACTS_PICKER,
  PayContactsListService,
} from '../pay-shared/services/pay-contacts-list.service';
import { address, PAGES } from '../pay-utility/constants/pay-routing-enums';
import { WalletTransferService } from './services/wallet-transfer.service';
import { WalletToWalletTransferConfirmComponent } from './wallet-to-wallet-transfer-confirm/wallet-to-wallet-transfer-confirm.component';
import { WalletToWalletTransferDetailsComponent } from './wallet-to-wallet-transfer-details/wallet-to-wallet-transfer-details.component';
import { WalletToWalletTransferResultsComponent } from './wallet-to-wallet-transfer-results/wallet-to-wallet-transfer-results.component';

@NgModule({
  imports: [
    RouterModule.forChild([
      {
        path: PAGES.W_TO_W_TRANSFER_DETAILS,
        component: WalletToWalletTransferDetailsComponent,
        canActivate: [
          needs(() => inject(PayContactsListService).beneficiaries().length, CONTACTS_PICKER),
        ],
      },
      {
        path: PAGES.W_TO_W_TRANSFER_CONFIRM,
        component: WalletToWalletTransferConfirmComponent,
        canActivate: [needs(() => inject(PayContactsListService).haveAmounts(), CONTACTS_PICKER)],
        children: [otpRoute],
      },
      {
        path: PAGES.W_TO_W_TRANSFER_RESULTS,
        component: WalletToWalletTransferResultsComponent,
        canActivate: [needs(() => inject(WalletTransferService).receipt(), address(PAGES.HOME))],
      },
    ]),
  ],
  exports: [RouterModule],
})
export class PayWalletToWalletTransferRoutingModule {}
