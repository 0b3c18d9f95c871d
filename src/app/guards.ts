import { inject } from '@angular/core';
import {
  ActivatedRouteSnapshot,
  CanActivateFn,
  CanMatchFn,
  createUrlTreeFromSnapshot,
  RedirectCommand,
  Router,
  Routes,
  UrlTree,
} from '@angular/router';
import { CustomerSession, RouteService } from '@quorvin-mobile/utility';
import { loginAddress } from './pay-shared/services/login-address';
import { address, PAGES } from './pay-utility/constants/pay-routing-enums';

const DASHBOARD = address(PAGES.HOME, PAGES.HOME);
const LEADS_HOME = ['-result', PAGES.ISSUECARD, PAGES.OFFERS_LIST];
const LEAD_HOME_EXACTLY = new Set([
  DASHBOARD,
  address(PAGES.MENU),
  address(PAGES.CARDS, PAGES.CARDLIST),
  '/international-transfers/confirmation-success',
  '/international-transfers/wu-money-transfer-confirmation-success',
  '/bevola/bevola-summary',
  '/sdad/pay-multisummary',
  '/store/results',
]);

/** The wallet's screens open only after a login in this run of the application. */
export const loggedIn: CanMatchFn = () =>
  inject(CustomerSession).isOpen || inject(Router).parseUrl(loginAddress());

/**
 * A step back ends where the arrow leads that made it, and from a finished payment, the menu or the
 * dashboard on the dashboard. Any other screen behind is never created: it could send the payment
 * again, or end the login. Behind other screens the login stands only when a tap on the dashboard has
 * opened them while the step was under way.
 */
const stepEnds: CanMatchFn = () => {
  const router = inject(Router);
  const step = router.currentNavigation();
  if (step?.trigger !== 'popstate') return true;
  const route = inject(RouteService);
  const url = router.serializeUrl(step.extractedUrl);
  const endsLogin = url === loginAddress() && inject(CustomerSession).isOpen;
  const staysIn = leadsHome(router.url) || (endsLogin && !isBeforeLogin(router.url));
  const end = route.returnsTo ?? (staysIn ? DASHBOARD : url);
  // The next step may come before the dashboard stands, and would start from the screen that is being left.
  if (end === DASHBOARD) route.returnsTo = end;
  if (end === url) return true;
  return new RedirectCommand(router.parseUrl(end), { replaceUrl: true });
};

const isBeforeLogin = (url: string): boolean => url.startsWith(address(PAGES.AUTHENTICATE));

/** Whether Back leads from this address to the dashboard, whatever stands behind it. */
export function leadsHome(url: string): boolean {
  const path = url.split(/[?;#]/)[0];
  if (isBeforeLogin(path)) return false;
  return LEAD_HOME_EXACTLY.has(path) || LEADS_HOME.some((part) => path.includes(part));
}

/**
 * For a screen that only its flow can fill. Back, forward, a reload or a typed address may lead there
 * without the data: the flow's start then takes its place, in the history too.
 */
export const needs =
  (
    data: (route: ActivatedRouteSnapshot) => unknown,
    start: string | ((route: ActivatedRouteSnapshot) => string | UrlTree),
  ): CanActivateFn =>
  (route) => {
    if (data(route)) return true;
    const address = typeof start === 'string' ? start : start(route);
    return typeof address === 'string' ? inject(Router).parseUrl(address) : address;
  };

/** The start for what opens in a sheet: the screen under it. */
export const hostingScreen = (route: ActivatedRouteSnapshot): UrlTree =>
  createUrlTreeFromSnapshot(route, ['..'], route.queryParams);

/** The root routes that stand before the login. */
export const beforeLogin = (routes: Routes): Routes =>
  routes.map((route) => ({ ...route, canMatch: [stepEnds] }));

/** All other root routes. */
export const afterLogin = (routes: Routes): Routes =>
  routes.map((route) => ({ ...route, canMatch: [stepEnds, loggedIn] }));
