/*
 * Ties the paths of the transfers abroad to their screens and guards those that depend on earlier
 * input. The screens pass data through the shared service rather than in the address, so a guard
 * looks at the one value its screen can't do without. For example, the list stores
 * selectedBeneficiary and opens a transfer path, whose guard then finds it. The two screens for
 * adding a beneficiary start from nothing and have no guard.
 */
import { inject, NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { needs } from '../guards';
import { otpRoute } from '../pay-otp/otp-route';
import { address, PAGES } from '../pay-utility/constants/pay-routing-enums';
import { HUB } from './hub';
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

/**
 * Serves as the start for the list of beneficiaries, which lacks a network until one is chosen
 * there, and for the receipt. The other guarded routes in this table use the hub.
 */
const LANDING = address(PAGES.INTERNATIONAL_TRANSFERS, PAGES.TRANSFER_NETWORKS);

/** Opens a screen only with what the one before it has handed over. */
const given = (
  data: (state: PayInternationalTransfersService) => unknown,
  start = address(HUB),
) => [needs(() => data(inject(PayInternationalTransfersService)), start)];

/**
 * The router takes the first match, so the order counts: pastTransferRoutes come last, and a path
 * listed above would win over an equal one among them. The empty path needs pathMatch 'full',
 * because as a prefix it would match every address and redirect it. Both transfer paths share one
 * component and one guard, so a change to that screen affects both networks. The OTP route is a
 * child of the transfer confirmation, which therefore stays in place, with its data, while the
 * child is open.
 */
const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: PAGES.TRANSFER_NETWORKS },
  { path: PAGES.TRANSFER_NETWORKS, component: PayInternationalTransfersLandingComponent },
  {
    path: PAGES.BENEFICIARIES_ABROAD,
    component: PayInternationalBeneficiariesTransactionsComponent,
    canActivate: given((state) => state.pageType(), LANDING),
  },
  { path: PAGES.ADD_WU_BENEFICIARY, component: PayAddWesternUnionBeneficiaryComponent },
  { path: PAGES.ADD_DIRECT_BENEFICIARY, component: PayAddOrvexDirectBeneficiaryComponent },
  {
    path: PAGES.ADD_BENEFICIARY_CONFIRM,
    component: PayWesternUnionAddBeneficiaryConfirmationComponent,
    canActivate: given((state) => state.beneficiaryData()),
  },
  {
    path: PAGES.INTERNATIONAL_TRANSFERS_ADD_BENEFICIARY_SUCCESS,
    component: PayWesternUnionAddBeneficiaryConfirmationSuccessComponent,
    canActivate: given((state) => state.addedBeneficiary()),
  },
  {
    path: PAGES.EDIT_BENEFICIARY,
    component: PayWuEditBeneficiaryferComponent,
    canActivate: given((state) => state.editedBeneficiary()),
  },
  {
    path: PAGES.EDIT_BENEFICIARY_CONFIRM,
    component: PayEditBeneficiaryConfirmationComponent,
    canActivate: given((state) => state.editedBeneficiaryConfirmation()),
  },
  {
    path: PAGES.WU_TRANSFER,
    component: PayWuMoneyTransferComponent,
    canActivate: given((state) => state.selectedBeneficiary()),
  },
  {
    path: PAGES.DIRECT_TRANSFER,
    component: PayWuMoneyTransferComponent,
    canActivate: given((state) => state.selectedBeneficiary()),
  },
  {
    path: PAGES.TRANSFER_ABROAD_CONFIRM,
    component: PayWUMoneyTransferConfirmationComponent,
    canActivate: given((state) => state.dataToBeConfirmed()),
    children: [otpRoute],
  },
  {
    path: PAGES.INTERNATIONAL_TRANSFERS_TRANSACTION_CONFIRMATION_SUCCESS,
    component: PayWUMoneyTransferConfirmationSuccessComponent,
    canActivate: given((state) => state.receipt(), LANDING),
  },
  ...pastTransferRoutes,
];

/**
 * Uses forChild because the router's own services must be set up only once, at the root. Exporting
 * RouterModule gives the importing module's templates the router directives.
 */
@NgModule({ imports: [RouterModule.forChild(routes)], exports: [RouterModule] })
export class PayInternationalTransfersRoutingModule {}
