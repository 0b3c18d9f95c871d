import { inject } from '@angular/core';
import { CanActivateFn, Router } from '@angular/router';
import { address, PAGES } from '../pay-utility/constants/pay-routing-enums';

export const SIGN_UP = address(PAGES.AUTHENTICATE, PAGES.SIGNUP);

/** From this moment on the wallet counts the days until it asks for a rating. */
export function noteFirstLaunch(moment: Date): void {
  localStorage.setItem('firstAppLaunch', 'true');
  localStorage.setItem('LaunchTime', String(moment));
}

/** The slides show once on a phone; whoever comes back to them goes on to the sign-up. */
export const onlyOnce: CanActivateFn = () => {
  if (!localStorage.getItem('ONBOARDING_DONE')) return true;
  if (!localStorage.getItem('firstAppLaunch')) noteFirstLaunch(new Date());
  return inject(Router).parseUrl(SIGN_UP);
};
