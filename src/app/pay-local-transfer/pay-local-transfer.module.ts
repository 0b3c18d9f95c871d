import { NgModule } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { UiModule } from '@quorvin-mobile/ui';
import { PaySharedModule } from '../pay-shared/pay-shared.module';
import { ListLocalBeneficiariesComponent } from './list-beneficiaries/list-local-beneficiaries.component';
import { LocalTransactionFilterComponent } from './local-transaction-filter/local-transaction-filter.component';
import { LocalTransactionsComponent } from './local-transactions/local-transactions.component';
import { LocalTrxDetailsComponent } from './local-transaction-details/local-trx-details.component';
import { PayLocalTransferRoutingModule } from './pay-local-transfer-routing.module';

@NgModule({
  declarations: [
    ListLocalBeneficiariesComponent,
    LocalTransactionFilterComponent,
    LocalTransactionsComponent,
    LocalTrxDetailsComponent,
  ],
  imports: [PayLocalTransferRoutingModule, PaySharedModule, TranslatePipe, UiModule],
})
export default class PayLocalTransferModule {}
