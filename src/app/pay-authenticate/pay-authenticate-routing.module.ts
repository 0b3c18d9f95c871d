import { inject, NgModule } from '@angular/core';
import { CanActivateFn, RouterModule, Routes } from '@angular/router';
import { CustomerSession } from '@quorvin-mobile/utility';
import { PAGES } from '../pay-utility/constants/pay-routing-enums';
import { PayLoginComponent } from './pay-login/pay-login.component';
import { PaySideMenuComponent } from './pay-side-menu/pay-side-menu.component';

/** Whoever sees the login or the sign-up is logged out. */
const leavesWallet: CanActivateFn = () => {
  const session = inject(CustomerSession);
  if (session.isOpen) session.end();
  return true;
};
const entrance = { canActivate: [leavesWallet] };

const routes: Routes = [
  { path: PAGES.LOGIN, component: PayLoginComponent, ...entrance },
  { path: PAGES.SIDE_MENU, component: PaySideMenuComponent },
];

@NgModule({ imports: [RouterModule.forChild(routes)], exports: [RouterModule] })
export class PayAuthenticateRoutingModule {}
