import { inject } from '@angular/core';
import { Route } from '@angular/router';
import { hostingScreen, needs } from '../guards';
import { PAGES } from '../pay-utility/constants/pay-routing-enums';
import { OtpService } from './pay-otp.service';

/** The code screen, as a child of every screen that has a code sent. */
export const otpRoute: Route = {
  path: PAGES.OTP,
  canActivate: [needs(() => inject(OtpService).otpManageData(), hostingScreen)],
  loadChildren: () => import('./pay-otp.module'),
};
