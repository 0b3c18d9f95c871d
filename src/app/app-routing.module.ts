import { ViewportScroller } from '@angular/common';
import { inject, NgModule } from '@angular/core';
import {
  NavigationError,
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
import { NetworkService } from '@quorvin-mobile/utility';
import { NextScreens } from './next-screens';
import { PageScroller } from './page-scroller';
import { PageSlides } from './page-slides';
import { rootRoutes } from './root-routes';

let missing = '';

const answerFailure = ({ error, url }: NavigationError): RedirectCommand | undefined => {
  const router = inject(Router);
  // Nothing stands yet that could stay: a wrong address begins with the splash.
  if (!router.lastSuccessfulNavigation()) return new RedirectCommand(router.parseUrl('/'));
  // The browser's answer when a screen's code can't be fetched.
  if (error instanceof TypeError) {
    // Firefox asks for a lost part no second time, and after a release it is gone: only a new page brings it.
    if (missing === url && navigator.onLine) location.assign(url);
    else inject(NetworkService).tellMissingPart();
    missing = url;
  }
  return undefined;
};

@NgModule({
  imports: [RouterModule],
  exports: [RouterModule],
  providers: [
    provideRouter(
      rootRoutes,
      withRouterConfig({ onSameUrlNavigation: 'reload' }),
      withPreloading(NextScreens),
      withInMemoryScrolling({ scrollPositionRestoration: 'enabled' }),
      withNavigationErrorHandler(answerFailure),
      withViewTransitions({ onViewTransitionCreated: (change) => inject(PageSlides).play(change) }),
    ),
    { provide: ViewportScroller, useFactory: () => new PageScroller() },
  ],
})
export class AppRoutingModule {}
