import { afterLogin } from '../../src/app/guards';
import { otpRoute } from '../../src/app/pay-otp/otp-route';
import { rootRoutes } from '../../src/app/root-routes';

const payment = () => import('./trial-payment');

/** The wallet of the walks has one more feature: a payment as small as one can be. */
rootRoutes.push(
  ...afterLogin([
    {
      path: 'trial/pay',
      loadComponent: () => payment().then(({ TrialPaymentComponent }) => TrialPaymentComponent),
      children: [otpRoute],
    },
    {
      path: 'trial/pay-result',
      loadComponent: () => payment().then(({ TrialReceiptComponent }) => TrialReceiptComponent),
    },
  ]),
);
