import { ViewportScroller } from '@angular/common';
import { inject, Injector, NgModule } from '@angular/core';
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
import { CustomerSession, NetworkService } from '@quorvin-mobile/utility';
import { loadsAnew } from './missing-code';
import { NextScreens } from './next-screens';
import { PageScroller } from './page-scroller';
import { PageSlides } from './page-slides';
import { address, PAGES } from './pay-utility/constants/pay-routing-enums';
import { rootRoutes } from './root-routes';

const DASHBOARD = address(PAGES.HOME, PAGES.HOME);

const answerFailure = ({ error, url }: NavigationError): RedirectCommand | undefined => {
  const router = inject(Router);
  // The very first screen has failed: begin with the splash, or on the dashboard for who is inside.
  if (!router.lastSuccessfulNavigation()) {
    const start = inject(CustomerSession).isOpen && url !== DASHBOARD ? DASHBOARD : '/';
    return new RedirectCommand(router.parseUrl(start));
  }
  // The browser's answer when a screen's code can't be fetched.
  if (error instanceof TypeError) {
    const network = inject(NetworkService);
    void loadsAnew(inject(Injector), url).then((comes) => comes || network.tellMissingPart());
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
