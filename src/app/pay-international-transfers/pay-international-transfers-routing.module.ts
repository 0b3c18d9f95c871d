import { inject, NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { needs } from '../guards';
import { address, PAGES } from '../pay-utility/constants/pay-routing-enums';
import { PayInternationalBeneficiariesTransactionsComponent } from './pay-international-beneficiaries-transactions/pay-international-beneficiaries-transactions.component';
import { PayInternationalTransfersLandingComponent } from './pay-international-transfers-landing/pay-international-transfers-landing.component';
import { PayInternationalTransfersService } from './services/pay-international-transfers.service';

const LANDING = address(PAGES.INTERNATIONAL_TRANSFERS, PAGES.TRANSFER_NETWORKS);

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: PAGES.TRANSFER_NETWORKS },
  { path: PAGES.TRANSFER_NETWORKS, component: PayInternationalTransfersLandingComponent },
  {
    path: PAGES.BENEFICIARIES_ABROAD,
    component: PayInternationalBeneficiariesTransactionsComponent,
    canActivate: [needs(() => inject(PayInternationalTransfersService).pageType(), LANDING)],
  },
];

@NgModule({ imports: [RouterModule.forChild(routes)], exports: [RouterModule] })
export class PayInternationalTransfersRoutingModule {}
