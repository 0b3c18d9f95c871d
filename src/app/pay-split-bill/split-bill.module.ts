import { NgModule } from '@angular/core';
import { PaySharedModule } from '../pay-shared/pay-shared.module';
import { SplitBillConfirmComponent } from './split-bill-confirm/split-bill-confirm.component';
import { SplitBillResultsComponent } from './split-bill-results/split-bill-results.component';
import { SplitBillRoutingModule } from './split-bill-routing.module';
import { SplitBillComponent } from './split-bill/split-bill.component';

@NgModule({
  declarations: [SplitBillComponent, SplitBillConfirmComponent, SplitBillResultsComponent],
  imports: [PaySharedModule, SplitBillRoutingModule],
})
export default class SplitBillModule {}
