import { inject, NgModule } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { UiModule } from '@quorvin-mobile/ui';
import { HomeService } from '../pay-home/services/home.service';
import { PaySharedModule } from '../pay-shared/pay-shared.module';
import { PayAddOrvexDirectBeneficiaryComponent } from './add-beneficiary/pay-add-orvex-direct-beneficiary.component';
import { PayAddWesternUnionBeneficiaryComponent } from './add-beneficiary/pay-add-western-union-beneficiary.component';
import { PayEditBeneficiaryConfirmationComponent } from './pay-edit-beneficiary-confirmation/pay-edit-beneficiary-confirmation.component';
import { PayWesternUnionAddBeneficiaryConfirmationComponent } from './pay-western-union-add-beneficiary-confirmation/pay-western-union-add-beneficiary-confirmation.component';
import { PayWesternUnionAddBeneficiaryConfirmationSuccessComponent } from './pay-western-union-add-beneficiary-confirmation-success/pay-western-union-add-beneficiary-confirmation-success.component';
import { PayWuEditBeneficiaryferComponent } from './pay-wu-edit-beneficiary/pay-wu-edit-beneficiary.component';
import { PayInternationalBeneficiariesTransactionsComponent } from './pay-international-beneficiaries-transactions/pay-international-beneficiaries-transactions.component';
import { PayInternationalTransfersLandingComponent } from './pay-international-transfers-landing/pay-international-transfers-landing.component';
import { PayWuMoneyTransferComponent } from './pay-wu-money-transfer/pay-wu-money-transfer.component';
import { PayWUMoneyTransferConfirmationComponent } from './pay-wu-money-transfer-confirmation/pay-wu-money-transfer-confirmation.component';
import { PayWUMoneyTransferConfirmationSuccessComponent } from './pay-wu-money-transfer-confirmation-success/pay-wu-money-transfer-confirmation-success.component';
import { PayInternationalTransfersRoutingModule } from './pay-international-transfers-routing.module';

@NgModule({
  declarations: [
    PayAddOrvexDirectBeneficiaryComponent,
    PayAddWesternUnionBeneficiaryComponent,
    PayEditBeneficiaryConfirmationComponent,
    PayWesternUnionAddBeneficiaryConfirmationComponent,
    PayWesternUnionAddBeneficiaryConfirmationSuccessComponent,
    PayWuEditBeneficiaryferComponent,
    PayInternationalBeneficiariesTransactionsComponent,
    PayInternationalTransfersLandingComponent,
    PayWuMoneyTransferComponent,
    PayWUMoneyTransferConfirmationComponent,
    PayWUMoneyTransferConfirmationSuccessComponent,
  ],
  imports: [PayInternationalTransfersRoutingModule, PaySharedModule, TranslatePipe, UiModule],
})
export default class PayInternationalTransfersModule {
  constructor() {
    inject(HomeService).requireWalletDetails();
  }
}
