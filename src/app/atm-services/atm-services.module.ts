import { NgModule } from '@angular/core';
import { PaySharedModule } from '../pay-shared/pay-shared.module';
import { AtmDetailComponent } from './atm-details/atm-details.component';
import { AtmFilterComponent } from './atm-filter/atm-filter.component';
import { ATMServicesComponent } from './atm-services/atm-services.component';
import { CashWithdrawalConfirmComponent } from './cash-withdrawal-confirm/cash-withdrawal-confirm.component';
import { CashWithdrawalResultComponent } from './cash-withdrawal-result/cash-withdrawal-result.component';
import { CashWithdrawalComponent } from './cash-withdrawal/cash-withdrawal.component';
import { AtmMapComponent } from './nearest-atm/atm-map.component';
import { NearestAtmComponent } from './nearest-atm/nearest-atm.component';
import { ATMServiecesRoutingModule } from './atm-services-routing.module';

@NgModule({
  declarations: [
    AtmDetailComponent,
    AtmFilterComponent,
    AtmMapComponent,
    ATMServicesComponent,
    CashWithdrawalComponent,
    CashWithdrawalConfirmComponent,
    CashWithdrawalResultComponent,
    NearestAtmComponent,
  ],
  imports: [ATMServiecesRoutingModule, PaySharedModule],
})
export default class ATMServicesModule {}
