import { NgModule } from '@angular/core';
import { mapToResolve, RouterModule, Routes } from '@angular/router';
import { PAGES } from '../constants/pages';
import { AuthenticateComponent } from './authenticate.component';
import { QoCodeVerificationComponent } from './code-verification/qo-code-verification.component';
import { ForgotPasswordNewPassComponent } from './forgot-password-new-pass/forgot-password-new-pass.component';
import { ForgotPasswordVerificationComponent } from './forgot-password-verification/forgot-password-verification.component';
import { ForgotPasswordComponent } from './forgot-password/forgot-password.component';
import { QoLoginComponent } from './login/qo-login.component';
import { QoLoginResolve } from './services/qo-login.resolve';

const routes: Routes = [
  {
    path: '',
    component: AuthenticateComponent,
    children: [
      { path: PAGES.VERIFY_CODE, component: QoCodeVerificationComponent },
      { path: PAGES.FORGOT_PASSWORD, component: ForgotPasswordComponent },
      { path: PAGES.FORGOT_PASSWORD_VERIFICATION, component: ForgotPasswordVerificationComponent },
      { path: PAGES.FORGOT_PASSWORD_NEW_PASS, component: ForgotPasswordNewPassComponent },
      {
        path: '',
        component: QoLoginComponent,
        resolve: { prepareLogin: mapToResolve(QoLoginResolve) },
      },
    ],
  },
];

@NgModule({ imports: [RouterModule.forChild(routes)], exports: [RouterModule] })
export class AuthenticateRoutingModule {}
