import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { backToDashboard } from './guards';
import { PaySplashComponent } from './pay-splash/pay-splash.component';
import { PAGES } from './pay-utility/constants/pay-routing-enums';

/** Open to everybody. */
const open = { canMatch: [backToDashboard] };

const routes: Routes = [
  { path: '', pathMatch: 'full', component: PaySplashComponent, ...open },
  {
    path: PAGES.AUTHENTICATE,
    loadChildren: () =>
      import('./pay-authenticate/pay-authenticate.module').then((m) => m.PayAuthenticateModule),
    ...open,
  },
  {
    path: PAGES.BIOMETRICONFIG,
    loadChildren: () =>
      import('./pay-biometric-config/pay-biometric-config.module').then(
        (m) => m.PayBiometricConfigModule,
      ),
    ...open,
  },
];

@NgModule({
  imports: [
    RouterModule.forRoot(routes, {
      enableViewTransitions: true,
      onSameUrlNavigation: 'reload',
      scrollPositionRestoration: 'enabled',
    }),
  ],
  exports: [RouterModule],
})
export class AppRoutingModule {}
