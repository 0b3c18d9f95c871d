import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { ListLocalBeneficiariesComponent } from './list-beneficiaries/list-local-beneficiaries.component';

@NgModule({
  imports: [
    RouterModule.forChild([
      { path: '', pathMatch: 'full', component: ListLocalBeneficiariesComponent },
    ]),
  ],
  exports: [RouterModule],
})
export class PayLocalTransferRoutingModule {}
