import { inject, NgModule } from '@angular/core';
import { CanActivateFn, Router, RouterModule, Routes } from '@angular/router';
import { CustomerSession } from '@quorvin-mobile/utility';
import { otpRoute } from '../pay-otp/otp-route';
import { loginAddress } from '../pay-shared/services/login-address';
import { PAGES } from '../pay-utility/constants/pay-routing-enums';
import { PayLoginComponent } from './pay-login/pay-login.component';
import { PayPassCodeComponent } from './pay-passcode/pay-passcode.component';
import { PaySideMenuComponent } from './pay-side-menu/pay-side-menu.component';
import { PaySignupComponent } from './pay-signup/pay-signup.component';
import { PassCodeService } from './services/pass-code.service';

/** Whoever sees the login or the sign-up is logged out. */
const leavesWallet: CanActivateFn = () => {
  const session = inject(CustomerSession);
  if (session.isOpen) session.end();
  return true;
};
const entrance = { canActivate: [leavesWallet] };

/** Without a sign-in or a forgotten passcode before it, a new passcode belongs to nobody. */
const passcodeExpected: CanActivateFn = () =>
  !!inject(PassCodeService).previousPage() || inject(Router).parseUrl(loginAddress());

const routes: Routes = [
  { path: PAGES.LOGIN, component: PayLoginComponent, ...entrance },
  { path: PAGES.SIGNUP, component: PaySignupComponent, children: [otpRoute], ...entrance },
  {
    path: PAGES.NEW_PASSCODE,
    component: PayPassCodeComponent,
    children: [otpRoute],
    canActivate: [passcodeExpected],
  },
  { path: PAGES.SIDE_MENU, component: PaySideMenuComponent },
];

@NgModule({ imports: [RouterModule.forChild(routes)], exports: [RouterModule] })
export class PayAuthenticateRoutingModule {}
