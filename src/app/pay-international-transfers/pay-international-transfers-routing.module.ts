import { inject, NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { needs } from '../guards';
import { otpRoute } from '../pay-otp/otp-route';
import { address, PAGES } from '../pay-utility/constants/pay-routing-enums';
import { pastTransferRoutes } from './past-transfer-routes';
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
import { PayInternationalTransfersService } from './services/pay-international-transfers.service';

const LANDING = address(PAGES.INTERNATIONAL_TRANSFERS, PAGES.TRANSFER_NETWORKS);

const HUB = address(PAGES.INTERNATIONAL_TRANSFERS, PAGES.BENEFICIARIES_ABROAD);
const chosen = [needs(() => inject(PayInternationalTransfersService).selectedBeneficiary(), HUB)];

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: PAGES.TRANSFER_NETWORKS },
  { path: PAGES.TRANSFER_NETWORKS, component: PayInternationalTransfersLandingComponent },
  {
    path: PAGES.BENEFICIARIES_ABROAD,
    component: PayInternationalBeneficiariesTransactionsComponent,
    canActivate: [needs(() => inject(PayInternationalTransfersService).pageType(), LANDING)],
  },
  { path: PAGES.ADD_WU_BENEFICIARY, component: PayAddWesternUnionBeneficiaryComponent },
  { path: PAGES.ADD_DIRECT_BENEFICIARY, component: PayAddOrvexDirectBeneficiaryComponent },
  {
    path: PAGES.ADD_BENEFICIARY_CONFIRM,
    component: PayWesternUnionAddBeneficiaryConfirmationComponent,
    canActivate: [needs(() => inject(PayInternationalTransfersService).beneficiaryData(), HUB)],
  },
  {
    path: PAGES.INTERNATIONAL_TRANSFERS_ADD_BENEFICIARY_SUCCESS,
    component: PayWesternUnionAddBeneficiaryConfirmationSuccessComponent,
    canActivate: [needs(() => inject(PayInternationalTransfersService).addedBeneficiary(), HUB)],
  },
  {
    path: PAGES.EDIT_BENEFICIARY,
    component: PayWuEditBeneficiaryferComponent,
    canActivate: [needs(() => inject(PayInternationalTransfersService).editedBeneficiary(), HUB)],
  },
  {
    path: PAGES.EDIT_BENEFICIARY_CONFIRM,
    component: PayEditBeneficiaryConfirmationComponent,
    canActivate: [
      needs(() => inject(PayInternationalTransfersService).editedBeneficiaryConfirmation(), HUB),
    ],
  },
  {
    path: PAGES.WU_TRANSFER,
    component: PayWuMoneyTransferComponent,
    canActivate: chosen,
  },
  {
    path: PAGES.DIRECT_TRANSFER,
    component: PayWuMoneyTransferComponent,
    canActivate: chosen,
  },
  {
    path: PAGES.TRANSFER_ABROAD_CONFIRM,
    component: PayWUMoneyTransferConfirmationComponent,
    canActivate: [needs(() => inject(PayInternationalTransfersService).dataToBeConfirmed(), HUB)],
    children: [otpRoute],
  },
  {
    path: PAGES.INTERNATIONAL_TRANSFERS_TRANSACTION_CONFIRMATION_SUCCESS,
    component: PayWUMoneyTransferConfirmationSuccessComponent,
    canActivate: [needs(() => inject(PayInternationalTransfersService).receipt(), LANDING)],
  },
  ...pastTransferRoutes,
];

@NgModule({ imports: [RouterModule.forChild(routes)], exports: [RouterModule] })
export class PayInternationalTransfersRoutingModule {}
