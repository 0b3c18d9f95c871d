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
import { CustomerSession, NetworkService } from '@quorvin-mobile/utility';
import { NextScreens } from './next-screens';
import { PageScroller } from './page-scroller';
import { PageSlides } from './page-slides';
import { address, PAGES } from './pay-utility/constants/pay-routing-enums';
import { rootRoutes } from './root-routes';

const DASHBOARD = address(PAGES.HOME, PAGES.HOME);

/** In milliseconds, for the server's answer. */
const PATIENCE = 5000;

/** Where the code of a screen was missed last. */
let missed = '';

const answerFailure = ({ error, url }: NavigationError): RedirectCommand | undefined => {
  const router = inject(Router);
  // Nothing stands yet that could stay: a wrong address begins with the splash, or for who is inside on the dashboard.
  if (!router.lastSuccessfulNavigation()) {
    const start = inject(CustomerSession).isOpen && url !== DASHBOARD ? DASHBOARD : '/';
    return new RedirectCommand(router.parseUrl(start));
  }
  // The browser's answer when a screen's code can't be fetched.
  if (error instanceof TypeError) {
    const network = inject(NetworkService);
    if (url === missed) loadAnew(url, router).catch(() => network.tellMissingPart());
    else network.tellMissingPart();
    missed = url;
  }
  return undefined;
};

/**
 * Firefox never asks again for what it has missed, and after a release it may be gone: only a new page
 * brings it. Without an answer from the server, or for whoever has gone on meanwhile, the old one stays.
 */
async function loadAnew(url: string, router: Router): Promise<void> {
  const last = router.lastSuccessfulNavigation();
  const { ok } = await fetch(url, { cache: 'no-store', signal: AbortSignal.timeout(PATIENCE) });
  if (!ok) throw new Error('The server has no page');
  if (router.lastSuccessfulNavigation() === last) location.assign(url);
}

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
