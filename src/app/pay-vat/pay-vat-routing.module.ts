import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { PayVatComponent } from './pay-vat.component';

@NgModule({
  imports: [RouterModule.forChild([{ path: '', component: PayVatComponent }])],
  exports: [RouterModule],
})
export class PayVatRoutingModule {}
