import { inject, NgModule } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { UiModule } from '@quorvin-mobile/ui';
import { HomeService } from '../pay-home/services/home.service';
import { PaySharedModule } from '../pay-shared/pay-shared.module';
import { ATMServicesComponent } from './atm-services/atm-services.component';
import { CashWithdrawalConfirmComponent } from './cash-withdrawal-confirm/cash-withdrawal-confirm.component';
import { CashWithdrawalResultComponent } from './cash-withdrawal-result/cash-withdrawal-result.component';
import { CashWithdrawalComponent } from './cash-withdrawal/cash-withdrawal.component';
import { ATMServiecesRoutingModule } from './pay-atm-services-routing.module';

@NgModule({
  declarations: [
    ATMServicesComponent,
    CashWithdrawalComponent,
    CashWithdrawalConfirmComponent,
    CashWithdrawalResultComponent,
  ],
  imports: [ATMServiecesRoutingModule, PaySharedModule, TranslatePipe, UiModule],
})
export default class ATMServicesModule {
  constructor() {
    inject(HomeService).requireWalletDetails();
  }
}
