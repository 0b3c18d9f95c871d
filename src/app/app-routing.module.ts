import { ViewportScroller } from '@angular/common';
import { inject, NgModule } from '@angular/core';
import {
  provideRouter,
  RedirectCommand,
  Router,
  RouterModule,
  Routes,
  withInMemoryScrolling,
  withNavigationErrorHandler,
  withPreloading,
  withRouterConfig,
  withViewTransitions,
} from '@angular/router';
import { DashboardPreloading } from './dashboard-preloading';
import { closed, open } from './guards';
import { PageScroller } from './page-scroller';
import { PageSlides } from './page-slides';
import { otpRoute } from './pay-otp/otp-route';
import { PaySplashComponent } from './pay-splash/pay-splash.component';
import { PAGES } from './pay-utility/constants/pay-routing-enums';

const routes: Routes = [
  { path: '', pathMatch: 'full', component: PaySplashComponent, ...open },
  {
    path: PAGES.AUTHENTICATE,
    loadChildren: () =>
      import('./pay-authenticate/pay-authenticate.module').then((m) => m.PayAuthenticateModule),
    ...open,
  },
  {
    path: PAGES.ONBOARDING,
    loadChildren: () =>
      import('./pay-onboarding/pay-onboarding.module').then((m) => m.PayOnboardingModule),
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
  {
    path: PAGES.HOME,
    loadChildren: () => import('./pay-home/pay-home.module').then((m) => m.PayHomeModule),
    ...closed,
  },
  {
    path: PAGES.MENU,
    loadChildren: () => import('./pay-menu/pay-menu.module').then((m) => m.PayMenuModule),
    ...closed,
  },
  {
    path: PAGES.USER_PROFILE,
    loadChildren: () =>
      import('./user-profile/user-profile.module').then((m) => m.UserProfileModule),
    ...closed,
  },
  {
    path: PAGES.VAT,
    loadChildren: () => import('./pay-vat/pay-vat.module').then((m) => m.PayVatModule),
    ...closed,
  },
  {
    path: PAGES.SHARED,
    loadChildren: () =>
      import('./pay-shared/pay-shared-routing.module').then((m) => m.PaySharedRoutingModule),
    ...closed,
  },
  { ...otpRoute, ...closed },
];

/** Before the first screen nothing stands that could stay: a wrong address begins with the splash. */
const beginAnew = (): RedirectCommand | undefined => {
  const router = inject(Router);
  return router.lastSuccessfulNavigation() ? undefined : new RedirectCommand(router.parseUrl('/'));
};

@NgModule({
  imports: [RouterModule],
  exports: [RouterModule],
  providers: [
    provideRouter(
      routes,
      withRouterConfig({ onSameUrlNavigation: 'reload' }),
      withPreloading(DashboardPreloading),
      withInMemoryScrolling({ scrollPositionRestoration: 'enabled' }),
      withNavigationErrorHandler(beginAnew),
      withViewTransitions({ onViewTransitionCreated: (change) => inject(PageSlides).play(change) }),
    ),
    { provide: ViewportScroller, useFactory: () => new PageScroller() },
  ],
})
export class AppRoutingModule {}
