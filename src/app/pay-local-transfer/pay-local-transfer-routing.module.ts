import { inject, NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { needs } from '../guards';
import { address, PAGES } from '../pay-utility/constants/pay-routing-enums';
import { ListLocalBeneficiariesComponent } from './list-beneficiaries/list-local-beneficiaries.component';
import { LocalTransactionFilterComponent } from './local-transaction-filter/local-transaction-filter.component';
import { LocalTrxDetailsComponent } from './local-transaction-details/local-trx-details.component';
import { LocalTransferService } from './services/local-transfer.service';

const LIST = address(PAGES.LOCAL_TRANSFER);

@NgModule({
  imports: [
    RouterModule.forChild([
      { path: '', pathMatch: 'full', component: ListLocalBeneficiariesComponent },
      {
        path: PAGES.LOCAL_TRANSACTIONS,
        redirectTo: () => {
          inject(LocalTransferService).isTrxTab.set(true);
          return LIST;
        },
      },
      { path: PAGES.LOCAL_TRANSFER_FILTER, component: LocalTransactionFilterComponent },
      {
        path: PAGES.LOCAL_TRANSACTIONS_DETAILS,
        component: LocalTrxDetailsComponent,
        canActivate: [needs(() => inject(LocalTransferService).localTrxObj(), LIST)],
      },
    ]),
  ],
  exports: [RouterModule],
})
export class PayLocalTransferRoutingModule {}
