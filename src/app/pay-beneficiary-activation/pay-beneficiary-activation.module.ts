import { NgModule } from '@angular/core';
import { CountdownCircleModule } from '@quorvin-mobile/ui';
import { PaySharedModule } from '../pay-shared/pay-shared.module';
import { PayBeneficiaryActivationOptionsComponent } from './activation-options/pay-beneficiary-activation-options.component';
import { PayBeneficiaryActivationPageComponent } from './activation-page/pay-beneficiary-activation-page.component';
import { PayBeneficiaryActivationRoutingModule } from './pay-beneficiary-activation-routing.module';

@NgModule({
  declarations: [PayBeneficiaryActivationOptionsComponent, PayBeneficiaryActivationPageComponent],
  imports: [CountdownCircleModule, PayBeneficiaryActivationRoutingModule, PaySharedModule],
})
export default class PayBeneficiaryActivationModule {}
