import { ViewportScroller } from '@angular/common';
import { inject, NgModule } from '@angular/core';
import {
  provideRouter,
  RedirectCommand,
  Router,
  RouterModule,
  withInMemoryScrolling,
  withNavigationErrorHandler,
  withPreloading,
  withRouterConfig,
  withViewTransitions,
} from '@angular/router';
import { DashboardPreloading } from './dashboard-preloading';
import { PageScroller } from './page-scroller';
import { PageSlides } from './page-slides';
import { rootRoutes } from './root-routes';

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
      rootRoutes,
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
