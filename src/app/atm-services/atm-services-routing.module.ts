import { inject, NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { needs } from '../guards';
import { address, PAGES } from '../pay-utility/constants/pay-routing-enums';
import { AtmDetailComponent } from './atm-details/atm-details.component';
import { AtmFilterComponent } from './atm-filter/atm-filter.component';
import { ATMServicesComponent } from './atm-services/atm-services.component';
import { CashWithdrawalConfirmComponent } from './cash-withdrawal-confirm/cash-withdrawal-confirm.component';
import { CashWithdrawalResultComponent } from './cash-withdrawal-result/cash-withdrawal-result.component';
import { CashWithdrawalComponent } from './cash-withdrawal/cash-withdrawal.component';
import { NearestAtmComponent } from './nearest-atm/nearest-atm.component';
import { ATMService } from './services/atm.service';
import { CashWithdrawalService } from './services/cash-withdrawal.service';

const CASH_WITHDRAWAL = address(PAGES.ATM_SERVICES, PAGES.CASH_WITHDRAWAL);
const NEAREST = address(PAGES.ATM_SERVICES, PAGES.NEAREST_ATM);

@NgModule({
  imports: [
    RouterModule.forChild([
      { path: '', component: ATMServicesComponent },
      { path: PAGES.CASH_WITHDRAWAL, component: CashWithdrawalComponent },
      {
        path: PAGES.CASH_WITHDRAWAL_CONFIRM,
        component: CashWithdrawalConfirmComponent,
        canActivate: [needs(() => inject(CashWithdrawalService).quote(), CASH_WITHDRAWAL)],
      },
      {
        path: PAGES.CASH_WITHDRAWAL_RESULT,
        component: CashWithdrawalResultComponent,
        canActivate: [needs(() => inject(CashWithdrawalService).receipt(), address(PAGES.HOME))],
      },
      { path: PAGES.NEAREST_ATM, component: NearestAtmComponent },
      { path: PAGES.ATM_FILTER, component: AtmFilterComponent },
      {
        path: PAGES.ATM_DETAILS,
        component: AtmDetailComponent,
        canActivate: [needs(() => inject(ATMService).selectedBranch(), NEAREST)],
      },
    ]),
  ],
  exports: [RouterModule],
})
export class ATMServiecesRoutingModule {}
