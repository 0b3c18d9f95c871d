import { inject, NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { needs } from '../guards';
import { otpRoute } from '../pay-otp/otp-route';
import { address, PAGES } from '../pay-utility/constants/pay-routing-enums';
import { AddLocalBeneficiaryferComponent } from './add-beneficiary/add-beneficiary.component';
import { DeleteBeneficiaryComponent } from './delete-beneficiary/delete-beneficiary.component';
import { EditLocalBeneficiaryferComponent } from './edit-beneficiary/edit-beneficiary.component';
import { ListLocalBeneficiariesComponent } from './list-beneficiaries/list-local-beneficiaries.component';
import { LocalTrxDetailsComponent } from './local-transaction-details/local-trx-details.component';
import { LocalTransactionFilterComponent } from './local-transaction-filter/local-transaction-filter.component';
import { LocalTransferConfirmComponent } from './local-transfer-confirm/local-transfer-confirm.component';
import { LocalTransferResultsComponent } from './local-transfer-results/local-transfer-results.component';
import { SendToLocalBeneficiaryferComponent } from './send-to-beneficiary/send-to-beneficiary.component';
import { LocalTransferService } from './services/local-transfer.service';

const LIST = address(PAGES.LOCAL_TRANSFER);
const saved = [needs(() => inject(LocalTransferService).currentBenef().beneficiaryCode, LIST)];

@NgModule({
  imports: [
    RouterModule.forChild([
      { path: '', pathMatch: 'full', component: ListLocalBeneficiariesComponent },
      { path: PAGES.LOCAL_TRANSFER_ADD, component: AddLocalBeneficiaryferComponent },
      {
        path: PAGES.LOCAL_TRANSFER_EDIT,
        component: EditLocalBeneficiaryferComponent,
        canActivate: saved,
      },
      {
        path: PAGES.LOCAL_TRANSFER_DELETE,
        component: DeleteBeneficiaryComponent,
        canActivate: saved,
      },
      {
        path: PAGES.LOCAL_TRANSFER_SEND,
        component: SendToLocalBeneficiaryferComponent,
        canActivate: saved,
      },
      {
        path: PAGES.LOCAL_TRANSFER_CONFIRM,
        component: LocalTransferConfirmComponent,
        canActivate: [needs(() => inject(LocalTransferService).confirmationPageType(), LIST)],
        children: [otpRoute],
      },
      {
        path: PAGES.LOCAL_TRANSFER_RESULTS,
        component: LocalTransferResultsComponent,
        canActivate: [needs(() => inject(LocalTransferService).receipt(), LIST)],
      },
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
