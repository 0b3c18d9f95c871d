import { NgModule } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { UiModule } from '@quorvin-mobile/ui';
import { PaySharedModule } from '../pay-shared/pay-shared.module';
import { PayVatRoutingModule } from './pay-vat-routing.module';
import { PayVatComponent } from './pay-vat.component';

@NgModule({
  declarations: [PayVatComponent],
  imports: [PayVatRoutingModule, PaySharedModule, TranslatePipe, UiModule],
})
export default class PayVatModule {}
