import { NgModule } from '@angular/core';
import { UiModule } from '@quorvin-mobile/ui';
import { PaySharedModule } from '../pay-shared/pay-shared.module';
import { ListLocalBeneficiariesComponent } from './list-beneficiaries/list-local-beneficiaries.component';
import { PayLocalTransferRoutingModule } from './pay-local-transfer-routing.module';

@NgModule({
  declarations: [ListLocalBeneficiariesComponent],
  imports: [PayLocalTransferRoutingModule, PaySharedModule, UiModule],
})
export default class PayLocalTransferModule {}
