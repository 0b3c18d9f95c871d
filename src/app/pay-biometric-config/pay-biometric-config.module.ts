import { NgModule } from '@angular/core';
import { PaySharedModule } from '../pay-shared/pay-shared.module';
import { PayBiometricConfigRoutingModule } from './pay-biometric-config-routing.module';
import { PayBiometricConfigComponent } from './pay-biometric-config.component';

@NgModule({
  declarations: [PayBiometricConfigComponent],
  imports: [PayBiometricConfigRoutingModule, PaySharedModule],
})
export default class PayBiometricConfigModule {}
