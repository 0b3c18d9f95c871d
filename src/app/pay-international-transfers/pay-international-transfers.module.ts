import { inject, NgModule } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { UiModule } from '@quorvin-mobile/ui';
import { HomeService } from '../pay-home/services/home.service';
import { PaySharedModule } from '../pay-shared/pay-shared.module';
import { PayInternationalBeneficiariesTransactionsComponent } from './pay-international-beneficiaries-transactions/pay-international-beneficiaries-transactions.component';
import { PayInternationalTransfersLandingComponent } from './pay-international-transfers-landing/pay-international-transfers-landing.component';
import { PayInternationalTransfersRoutingModule } from './pay-international-transfers-routing.module';

@NgModule({
  declarations: [
    PayInternationalBeneficiariesTransactionsComponent,
    PayInternationalTransfersLandingComponent,
  ],
  imports: [PayInternationalTransfersRoutingModule, PaySharedModule, TranslatePipe, UiModule],
})
export default class PayInternationalTransfersModule {
  constructor() {
    inject(HomeService).requireWalletDetails();
  }
}
