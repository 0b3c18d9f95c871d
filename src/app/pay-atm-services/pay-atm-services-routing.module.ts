import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { ATMServicesComponent } from './atm-services/atm-services.component';

@NgModule({
  imports: [RouterModule.forChild([{ path: '', component: ATMServicesComponent }])],
  exports: [RouterModule],
})
export class ATMServiecesRoutingModule {}
