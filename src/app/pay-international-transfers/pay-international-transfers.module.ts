import { NgModule } from '@angular/core';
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
import { OrvexDirectTransactionsComponent } from './orvex-direct-transactions/orvex-direct-transactions.component';
import { PayFilterOperationsComponent } from './pay-filter-operations/pay-filter-operations.component';
import { OrvexDirectTransactionsFilterComponent } from './pay-orvex-direct-transactions-filter/orvex-direct-transactions-filter.component';
import { PayWuTransactionAmend } from './pay-wu-transaction-amend/pay-wu-transaction-amend.component';
import { PayWuTransactionDetailsComponent } from './pay-wu-transaction-details/pay-wu-transaction-details.component';
import { PayWuTransactionRefundDetailsComponent } from './pay-wu-transaction-refund-details/pay-wu-transaction-refund-details.component';
import { PayWuTransactionRefundComponent } from './pay-wu-transaction-refund/pay-wu-transaction-refund.component';
import { PayWuTransactionUpdateDetailsComponent } from './pay-wu-transaction-update-details/pay-wu-transaction-update-details.component';
import { PayWuTransactionsComponent } from './pay-wu-transactions/pay-wu-transactions.component';

@NgModule({
  declarations: [
    OrvexDirectTransactionsComponent,
    PayFilterOperationsComponent,
    OrvexDirectTransactionsFilterComponent,
    PayWuTransactionAmend,
    PayWuTransactionDetailsComponent,
    PayWuTransactionRefundDetailsComponent,
    PayWuTransactionRefundComponent,
    PayWuTransactionUpdateDetailsComponent,
    PayWuTransactionsComponent,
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
  imports: [PayInternationalTransfersRoutingModule, PaySharedModule],
})
export default class PayInternationalTransfersModule {}
