import { NgModule } from '@angular/core';
import { CountdownCircleModule } from '@quorvin-mobile/ui';
import { PaySharedModule } from '../pay-shared/pay-shared.module';
import { OtptokenComponent } from './otp-token/pay-otp-token.component';
import { OtpComponent } from './otp/pay-otp.component';
import { PayOtpRoutingModule } from './pay-otp-routing.module';

@NgModule({
  declarations: [OtpComponent, OtptokenComponent],
  imports: [CountdownCircleModule, PayOtpRoutingModule, PaySharedModule],
})
export default class PayOtpModule {}
