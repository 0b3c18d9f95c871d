import { Route } from '@angular/router';
import { PAGES } from '../pay-utility/constants/pay-routing-enums';

/** The code screen, as a child of every screen that has a code sent. */
export const otpRoute: Route = {
  path: PAGES.OTP,
  loadChildren: () => import('./pay-otp.module'),
};
