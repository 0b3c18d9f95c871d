import { NgModule } from '@angular/core';
import { PaySharedModule } from '../pay-shared/pay-shared.module';
import { ActivationWalletComponent } from './activation-wallet/activation-wallet.component';
import { GreetingComponent } from './greeting/greeting.component';
import { NumbersFormComponent } from './numbers-form/numbers-form.component';
import { PayAuthenticateRoutingModule } from './pay-authenticate-routing.module';
import { PayForgetPasswordComponent } from './pay-forget-password/pay-forget-password.component';
import { PayLoginComponent } from './pay-login/pay-login.component';
import { PayPassCodeComponent } from './pay-passcode/pay-passcode.component';
import { PayRenewDormantComponent } from './pay-renew-dormant/pay-renew-dormant.component';
import { PaySideMenuComponent } from './pay-side-menu/pay-side-menu.component';
import { PaySignupComponent } from './pay-signup/pay-signup.component';

/** The screens before the login. */
@NgModule({
  declarations: [
    ActivationWalletComponent,
    PayForgetPasswordComponent,
    PayLoginComponent,
    PayPassCodeComponent,
    PayRenewDormantComponent,
    PaySideMenuComponent,
    PaySignupComponent,
  ],
  imports: [PayAuthenticateRoutingModule, PaySharedModule, GreetingComponent, NumbersFormComponent],
})
export default class PayAuthenticateModule {}
