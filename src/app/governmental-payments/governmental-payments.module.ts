import { NgModule } from '@angular/core';
import { PaySharedModule } from '../pay-shared/pay-shared.module';
import { GovPayConfirmComponent } from './gov-payment-confirm/gov-payment-confirm.component';
import { govPaymentRoutingModule } from './governmental-payments-routing.module';
import { govPaymentComponent } from './gov-payment/gov-payment.component';
import { GovPreparationComponent } from './gov-preparation/gov-preparation.component';
import { PaymentResultsComponent } from './payment-results/payment-results.component';

@NgModule({
  declarations: [
    GovPayConfirmComponent,
    govPaymentComponent,
    GovPreparationComponent,
    PaymentResultsComponent,
  ],
  imports: [govPaymentRoutingModule, PaySharedModule],
})
export default class govPaymentModule {}
