import { NgModule } from '@angular/core';
import { UiModule } from '@quorvin-mobile/ui';
import { TEXTS } from '../i18n/texts';
import { AuthenticateRoutingModule } from './authenticate-routing.module';
import { CodeEntryComponent } from './code-entry/code-entry.component';
import { QoCodeVerificationComponent } from './code-verification/qo-code-verification.component';
import { ForgotPasswordNewPassComponent } from './forgot-password-new-pass/forgot-password-new-pass.component';
import { ForgotPasswordVerificationComponent } from './forgot-password-verification/forgot-password-verification.component';
import { ForgotPasswordComponent } from './forgot-password/forgot-password.component';
import { QoLoginComponent } from './login/qo-login.component';
import { QoLoginResolve } from './services/qo-login.resolve';

/** The remittance application's way in: login, code and forgotten password. It is mounted at "authenticate". */
@NgModule({
  declarations: [
    ForgotPasswordComponent,
    ForgotPasswordNewPassComponent,
    ForgotPasswordVerificationComponent,
    QoCodeVerificationComponent,
    QoLoginComponent,
  ],
  imports: [AuthenticateRoutingModule, CodeEntryComponent, UiModule],
  providers: [QoLoginResolve, TEXTS],
})
export class AuthenticateModule {}
