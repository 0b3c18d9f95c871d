import { inject, NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { needs } from '../guards';
import { otpRoute } from '../pay-otp/otp-route';
import { address, PAGES } from '../pay-utility/constants/pay-routing-enums';
import { GovPayConfirmComponent } from './gov-payment-confirm/gov-payment-confirm.component';
import { govPaymentComponent } from './gov-payment/gov-payment.component';
import { GovPreparationComponent } from './gov-preparation/gov-preparation.component';
import { PaymentResultsComponent } from './payment-results/payment-results.component';
import { GovernmentalDataService } from './services/governmental-data.service';

const BILLERS = address(PAGES.GOVERNMENTAL_PAYMENTS);

@NgModule({
  imports: [
    RouterModule.forChild([
      { path: '', pathMatch: 'full', component: govPaymentComponent },
      {
        path: PAGES.GOV_PREP,
        component: GovPreparationComponent,
        canActivate: [needs(() => inject(GovernmentalDataService).billerObj(), BILLERS)],
      },
      {
        path: PAGES.GOV_PAYMENT_CONFIRM,
        component: GovPayConfirmComponent,
        canActivate: [needs(() => inject(GovernmentalDataService).order(), BILLERS)],
        children: [otpRoute],
      },
      {
        path: PAGES.PAYMENT_RESULTS,
        component: PaymentResultsComponent,
        canActivate: [needs(() => inject(GovernmentalDataService).govPaymentResult(), BILLERS)],
      },
    ]),
  ],
  exports: [RouterModule],
})
export class govPaymentRoutingModule {}
