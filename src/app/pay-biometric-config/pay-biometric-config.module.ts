import { NgModule } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { QoButtonComponent } from '@quorvin-mobile/ui';
import { PaySharedModule } from '../pay-shared/pay-shared.module';
import { PayBiometricConfigRoutingModule } from './pay-biometric-config-routing.module';
import { PayBiometricConfigComponent } from './pay-biometric-config.component';

@NgModule({
  declarations: [PayBiometricConfigComponent],
  imports: [PayBiometricConfigRoutingModule, PaySharedModule, QoButtonComponent, TranslatePipe],
})
export default class PayBiometricConfigModule {}
