import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { PAGES } from '../pay-utility/constants/pay-routing-enums';
import { kycSteps } from '../user-profile/kyc-steps';
import { PayHomeComponent } from './pay-home.component';

const routes: Routes = [
  // By prefix: home/update-success opens the form's result over the dashboard, at home/home/update-success.
  { path: '', pathMatch: 'prefix', redirectTo: PAGES.HOME },
  { path: PAGES.HOME, component: PayHomeComponent, children: kycSteps },
];

@NgModule({ imports: [RouterModule.forChild(routes)], exports: [RouterModule] })
export class PayHomeRoutingModule {}
