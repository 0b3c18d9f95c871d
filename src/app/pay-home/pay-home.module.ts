import { NgModule } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { UiModule } from '@quorvin-mobile/ui';
import { PaySharedModule } from '../pay-shared/pay-shared.module';
import { HeaderManagerService } from '../pay-shared/services/header-manager.service';
import { AddBalanceSheetComponent } from './add-balance-sheet/add-balance-sheet.component';
import { BalanceComponent } from './balance/balance.component';
import { LimitBarsComponent } from './limit-bars/limit-bars.component';
import { OffersStripComponent } from './offers-strip/offers-strip.component';
import { PayHomeRoutingModule } from './pay-home-routing.module';
import { PayHomeComponent } from './pay-home.component';

@NgModule({
  declarations: [PayHomeComponent],
  imports: [
    PayHomeRoutingModule,
    PaySharedModule,
    TranslatePipe,
    UiModule,
    AddBalanceSheetComponent,
    BalanceComponent,
    LimitBarsComponent,
    OffersStripComponent,
  ],
  providers: [HeaderManagerService],
})
export class PayHomeModule {}
