import { inject, NgModule } from '@angular/core';
import { CanActivateFn, RouterModule, Routes } from '@angular/router';
import { CustomerSession } from '@quorvin-mobile/utility';
import { loggedIn, needs } from '../guards';
import { otpRoute } from '../pay-otp/otp-route';
import { canLogIn, loginAddress } from '../pay-shared/services/login-address';
import { address, PAGES } from '../pay-utility/constants/pay-routing-enums';
import { ActivationWalletComponent } from './activation-wallet/activation-wallet.component';
import { PayForgetPasswordComponent } from './pay-forget-password/pay-forget-password.component';
import { PayLoginComponent } from './pay-login/pay-login.component';
import { PayPassCodeComponent } from './pay-passcode/pay-passcode.component';
import { PayRenewDormantComponent } from './pay-renew-dormant/pay-renew-dormant.component';
import { PaySideMenuComponent } from './pay-side-menu/pay-side-menu.component';
import { PaySignupComponent } from './pay-signup/pay-signup.component';
import { PassCodeService } from './services/pass-code.service';
import { PayAuthenticateService } from './services/pay-authenticate.service';

/** Whoever sees the login or the sign-up is logged out. */
const leavesWallet: CanActivateFn = () => {
  const session = inject(CustomerSession);
  if (session.isOpen) session.end();
  return true;
};

/** Else the browser's Forward would lead on to a new passcode, in a reset that somebody else may have begun. */
const endsReset: CanActivateFn = () => {
  inject(PassCodeService).expectNone();
  return true;
};

/** Back may lead here after the unlinking. */
const phoneBound = needs(canLogIn, loginAddress);

/** Without a sign-in or a forgotten passcode before it, a new passcode belongs to nobody. */
const passcodeExpected = needs(() => inject(PassCodeService).previousPage(), loginAddress);

/** The dashboard asks the bank what the wallet needs, and leads back here. */
const renewalKnown = needs(
  () => inject(PayAuthenticateService).renewActivate(),
  address(PAGES.HOME),
);

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: loginAddress },
  {
    path: PAGES.LOGIN,
    component: PayLoginComponent,
    canActivate: [phoneBound, leavesWallet, endsReset],
  },
  {
    path: PAGES.SIGNUP,
    component: PaySignupComponent,
    children: [otpRoute],
    canActivate: [leavesWallet, endsReset],
  },
  {
    path: PAGES.NEW_PASSCODE,
    component: PayPassCodeComponent,
    children: [otpRoute],
    canActivate: [passcodeExpected],
  },
  { path: PAGES.FORGETPASSWORD, component: PayForgetPasswordComponent, canActivate: [endsReset] },
  {
    path: PAGES.ACTIVATEWALLET,
    component: ActivationWalletComponent,
    canMatch: [loggedIn],
  },
  {
    path: PAGES.RENEWDORMANT,
    component: PayRenewDormantComponent,
    children: [otpRoute],
    canMatch: [loggedIn],
    canActivate: [renewalKnown],
  },
  { path: PAGES.SIDE_MENU, component: PaySideMenuComponent, canActivate: [phoneBound] },
];

@NgModule({ imports: [RouterModule.forChild(routes)], exports: [RouterModule] })
export class PayAuthenticateRoutingModule {}
