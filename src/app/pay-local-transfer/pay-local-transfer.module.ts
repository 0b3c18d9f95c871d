import { NgModule } from '@angular/core';
import { PaySharedModule } from '../pay-shared/pay-shared.module';
import { AddLocalBeneficiaryferComponent } from './add-beneficiary/add-beneficiary.component';
import { DeleteBeneficiaryComponent } from './delete-beneficiary/delete-beneficiary.component';
import { EditLocalBeneficiaryferComponent } from './edit-beneficiary/edit-beneficiary.component';
import { ListLocalBeneficiariesComponent } from './list-beneficiaries/list-local-beneficiaries.component';
import { LocalTransactionFilterComponent } from './local-transaction-filter/local-transaction-filter.component';
import { LocalTransactionsComponent } from './local-transactions/local-transactions.component';
import { LocalTrxDetailsComponent } from './local-transaction-details/local-trx-details.component';
import { LocalTransferConfirmComponent } from './local-transfer-confirm/local-transfer-confirm.component';
import { LocalTransferResultsComponent } from './local-transfer-results/local-transfer-results.component';
import { PayLocalTransferRoutingModule } from './pay-local-transfer-routing.module';
import { SendToLocalBeneficiaryferComponent } from './send-to-beneficiary/send-to-beneficiary.component';

@NgModule({
  declarations: [
    AddLocalBeneficiaryferComponent,
    DeleteBeneficiaryComponent,
    EditLocalBeneficiaryferComponent,
    ListLocalBeneficiariesComponent,
    LocalTransactionFilterComponent,
    LocalTransactionsComponent,
    LocalTrxDetailsComponent,
    LocalTransferConfirmComponent,
    LocalTransferResultsComponent,
    SendToLocalBeneficiaryferComponent,
  ],
  imports: [PayLocalTransferRoutingModule, PaySharedModule],
})
export default class PayLocalTransferModule {}
