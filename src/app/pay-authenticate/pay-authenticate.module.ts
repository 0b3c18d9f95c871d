import { NgModule } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent, QoKeyboardComponent } from '@quorvin-mobile/ui';
import { PasscodeBoxesComponent } from './passcode-boxes/passcode-boxes.component';
import { PayAuthenticateRoutingModule } from './pay-authenticate-routing.module';
import { PayLoginComponent } from './pay-login/pay-login.component';

/** The screens before the login. */
@NgModule({
  declarations: [PayLoginComponent],
  imports: [
    PayAuthenticateRoutingModule,
    TranslatePipe,
    IconComponent,
    QoKeyboardComponent,
    PasscodeBoxesComponent,
  ],
})
export class PayAuthenticateModule {}
