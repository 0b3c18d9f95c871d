import { inject, NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { needs } from '../guards';
import { PayInternationalTransfersService } from '../pay-international-transfers/services/pay-international-transfers.service';
import { address, PAGES } from '../pay-utility/constants/pay-routing-enums';
import { PayBeneficiaryActivationOptionsComponent } from './activation-options/pay-beneficiary-activation-options.component';
import { PayBeneficiaryActivationPageComponent } from './activation-page/pay-beneficiary-activation-page.component';
import { ACTIVATION_OPTIONS, ACTIVATION_PAGE } from './services/pay-beneficiary-activation.service';

const chosen = [
  needs(
    () => inject(PayInternationalTransfersService).addedBeneficiaryCode(),
    address(PAGES.HOME, PAGES.HOME),
  ),
];

@NgModule({
  imports: [
    RouterModule.forChild([
      { path: '', pathMatch: 'full', redirectTo: ACTIVATION_OPTIONS },
      {
        path: ACTIVATION_OPTIONS,
        component: PayBeneficiaryActivationOptionsComponent,
        canActivate: chosen,
      },
      {
        path: ACTIVATION_PAGE,
        component: PayBeneficiaryActivationPageComponent,
        canActivate: chosen,
      },
    ]),
  ],
  exports: [RouterModule],
})
export class PayBeneficiaryActivationRoutingModule {}
