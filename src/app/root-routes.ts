import { afterLogin, beforeLogin } from './guards';
import { otpRoute } from './pay-otp/otp-route';
import { PaySplashComponent } from './pay-splash/pay-splash.component';
import { PAGES } from './pay-utility/constants/pay-routing-enums';

/** Features whose flows begin on other screens: their own address alone leads to the dashboard. */
const WITHOUT_START = [
  PAGES.W_TO_W_TRANSFER,
  PAGES.W_TO_W_REQUEST,
  PAGES.ADDBALANCE,
  PAGES.GIFT,
  PAGES.SHARED,
].map((path) => ({ path, pathMatch: 'full' as const, redirectTo: PAGES.HOME }));

// One line each, so that branches merge without a conflict.
// prettier-ignore
export const rootRoutes = [
  ...beforeLogin([
    { path: '', pathMatch: 'full', component: PaySplashComponent },
    { path: PAGES.AUTHENTICATE, loadChildren: () => import('./pay-authenticate/pay-authenticate.module') },
    { path: PAGES.ONBOARDING, loadChildren: () => import('./pay-onboarding/pay-onboarding.module') },
    { path: PAGES.BIOMETRICONFIG, loadChildren: () => import('./pay-biometric-config/pay-biometric-config.module') },
  ]),
  ...WITHOUT_START,
  ...afterLogin([
    otpRoute,
    { path: PAGES.HOME, loadChildren: () => import('./pay-home/pay-home.module') },
    { path: PAGES.MENU, loadChildren: () => import('./pay-menu/pay-menu.module') },
    { path: PAGES.USER_PROFILE, loadChildren: () => import('./user-profile/user-profile.module') },
    { path: PAGES.VAT, loadChildren: () => import('./pay-vat/pay-vat.module') },
    { path: PAGES.W_TO_W_TRANSFER, loadChildren: () => import('./pay-wallet-to-wallet-transfer/pay-wallet-to-wallet-transfer.module') },
    { path: PAGES.W_TO_W_REQUEST, loadChildren: () => import('./pay-wallet-to-wallet-request/pay-wallet-to-wallet-request.module') },
    { path: PAGES.SPLIT_BILL, loadChildren: () => import('./pay-split-bill/split-bill.module') },
    { path: PAGES.LOCAL_TRANSFER, loadChildren: () => import('./pay-local-transfer/pay-local-transfer.module') },
    { path: PAGES.INTERNATIONAL_TRANSFERS, loadChildren: () => import('./pay-international-transfers/pay-international-transfers.module') },
    { path: PAGES.REQUESTS, loadChildren: () => import('./pay-requests/pay-requests.module') },
    { path: PAGES.BENEFICIARY_ACTIVATION, loadChildren: () => import('./pay-beneficiary-activation/pay-beneficiary-activation.module') },
    { path: PAGES.GOVERNMENTAL_PAYMENTS, loadChildren: () => import('./governmental-payments/governmental-payments.module') },
    { path: PAGES.SDAD, loadChildren: () => import('./pay-sdad/pay-sdad.module') },
    { path: PAGES.ADDBALANCE, loadChildren: () => import('./pay-add-balance/pay-add-balance.module') },
    { path: PAGES.BEVOLA, loadChildren: () => import('./pay-bevola/bevola.module') },
    { path: PAGES.GIFT, loadChildren: () => import('./pay-gift/pay-gift.module') },
    { path: PAGES.STORE, loadChildren: () => import('./pay-marketplace-store/pay-store.module') },
    { path: PAGES.CARDS, loadChildren: () => import('./pay-cards/pay-cards.module') },
    { path: PAGES.ATM_SERVICES, loadChildren: () => import('./atm-services/atm-services.module') },
    { path: PAGES.SHARED, loadChildren: () => import('./pay-shared/pay-shared-routing.module') },
  ]),
];
