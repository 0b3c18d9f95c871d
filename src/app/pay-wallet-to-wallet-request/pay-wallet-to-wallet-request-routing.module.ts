import { inject, NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { needs } from '../guards';
import {
  CONTACTS_PICKER,
  PayContactsListService,
} from '../pay-shared/services/pay-contacts-list.service';
import { address, PAGES } from '../pay-utility/constants/pay-routing-enums';
import { SelectedBeneficiariesService } from './selected-beneficiaries.service';
import { WalletToWalletRequestConfirmComponent } from './wallet-to-wallet-request-confirm/wallet-to-wallet-request-confirm.component';
import { WalletToWalletRequestDetailsComponent } from './wallet-to-wallet-request-details/wallet-to-wallet-request-details.component';
import { WalletToWalletRequestResultsComponent } from './wallet-to-wallet-request-results/wallet-to-wallet-request-results.component';

@NgModule({
  imports: [
    RouterModule.forChild([
      {
        path: PAGES.W_TO_W_REQUEST_DETAILS,
        component: WalletToWalletRequestDetailsComponent,
        canActivate: [
          needs(() => inject(PayContactsListService).beneficiaries().length, CONTACTS_PICKER),
        ],
      },
      {
        path: PAGES.W_TO_W_REQUEST_CONFIRM,
        component: WalletToWalletRequestConfirmComponent,
        canActivate: [needs(() => inject(PayContactsListService).haveAmounts(), CONTACTS_PICKER)],
      },
      {
        path: PAGES.W_TO_W_REQUEST_RESULTS,
        component: WalletToWalletRequestResultsComponent,
        canActivate: [
          needs(() => inject(SelectedBeneficiariesService).receipt(), address(PAGES.HOME)),
        ],
      },
    ]),
  ],
  exports: [RouterModule],
})
export class PayWalletToWalletRequestRoutingModule {}
