import { NgModule } from '@angular/core';
import { PaySharedModule } from '../pay-shared/pay-shared.module';
import { PayVatRoutingModule } from './pay-vat-routing.module';
import { PayVatComponent } from './pay-vat.component';

@NgModule({
  declarations: [PayVatComponent],
  imports: [PayVatRoutingModule, PaySharedModule],
})
export default class PayVatModule {}
