import { inject, NgModule } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { UiModule } from '@quorvin-mobile/ui';
import { HomeService } from '../pay-home/services/home.service';
import { PaySharedModule } from '../pay-shared/pay-shared.module';
import { ATMServicesComponent } from './atm-services/atm-services.component';
import { ATMServiecesRoutingModule } from './pay-atm-services-routing.module';

@NgModule({
  declarations: [ATMServicesComponent],
  imports: [ATMServiecesRoutingModule, PaySharedModule, TranslatePipe, UiModule],
})
export default class ATMServicesModule {
  constructor() {
    inject(HomeService).requireWalletDetails();
  }
}
