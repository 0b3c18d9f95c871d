import { inject, NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { needs } from '../guards';
import { address, PAGES } from '../pay-utility/constants/pay-routing-enums';
import { ATMServicesComponent } from './atm-services/atm-services.component';
import { CashWithdrawalConfirmComponent } from './cash-withdrawal-confirm/cash-withdrawal-confirm.component';
import { CashWithdrawalResultComponent } from './cash-withdrawal-result/cash-withdrawal-result.component';
import { CashWithdrawalComponent } from './cash-withdrawal/cash-withdrawal.component';
import { CashWithdrawalService } from './services/cash-withdrawal.service';

const CASH_WITHDRAWAL = address(PAGES.ATM_SERVICES, PAGES.CASH_WITHDRAWAL);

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
    ]),
  ],
  exports: [RouterModule],
})
export class ATMServiecesRoutingModule {}
