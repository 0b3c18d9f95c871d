import { NgModule } from '@angular/core';
import { PaySharedModule } from '../pay-shared/pay-shared.module';
import { BevolaConfirmComponent } from './bevola-confirm/bevola-confirm.component';
import { BevolaSummaryComponent } from './bevola-summary/bevola-summary.component';
import { BevolaComponent } from './bevola/bevola.component';
import { BevolaRoutingModule } from './bevola-routing.module';

@NgModule({
  declarations: [BevolaComponent, BevolaConfirmComponent, BevolaSummaryComponent],
  imports: [BevolaRoutingModule, PaySharedModule],
})
export default class BevolaModule {}
