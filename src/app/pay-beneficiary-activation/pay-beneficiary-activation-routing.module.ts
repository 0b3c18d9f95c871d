import { inject, NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { needs } from '../guards';
import { PayInternationalTransfersService } from '../pay-international-transfers/services/pay-international-transfers.service';
import { address, PAGES } from '../pay-utility/constants/pay-routing-enums';
import { PayBeneficiaryActivationOptionsComponent } from './activation-options/pay-beneficiary-activation-options.component';
import { PayBeneficiaryActivationPageComponent } from './activation-page/pay-beneficiary-activation-page.component';

const chosen = [
  needs(
    () => inject(PayInternationalTransfersService).addedBeneficiaryCode(),
    address(PAGES.HOME, PAGES.HOME),
  ),
];

@NgModule({
  imports: [
    RouterModule.forChild([
      { path: '', pathMatch: 'full', redirectTo: PAGES.ACTIVATION_OPTIONS },
      {
        path: PAGES.ACTIVATION_OPTIONS,
        component: PayBeneficiaryActivationOptionsComponent,
        canActivate: chosen,
      },
      {
        path: PAGES.ACTIVATION_PAGE,
        component: PayBeneficiaryActivationPageComponent,
        canActivate: chosen,
      },
    ]),
  ],
  exports: [RouterModule],
})
export class PayBeneficiaryActivationRoutingModule {}
