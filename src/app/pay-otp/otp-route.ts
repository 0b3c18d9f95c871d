import { inject } from '@angular/core';
import {
  ActivatedRouteSnapshot,
  CanActivateFn,
  createUrlTreeFromSnapshot,
  RedirectCommand,
  Route,
} from '@angular/router';
import { PAGES } from '../pay-utility/constants/pay-routing-enums';
import { OtpService } from './pay-otp.service';

/** Back, forward or a reload may lead here when no code is expected: the calling screen takes over. */
const codeExpected: CanActivateFn = (route: ActivatedRouteSnapshot) =>
  !!inject(OtpService).otpManageData() ||
  new RedirectCommand(createUrlTreeFromSnapshot(route, ['..'], route.queryParams), {
    replaceUrl: true,
  });

/** The code screen, as a child of every screen that has a code sent. */
export const otpRoute: Route = {
  path: PAGES.OTP,
  canActivate: [codeExpected],
  loadChildren: () => import('./pay-otp.module'),
};
