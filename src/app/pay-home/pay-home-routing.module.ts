import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { PAGES } from '../pay-utility/constants/pay-routing-enums';
import { kycSteps } from '../user-profile/kyc-steps';
import { PayHomeComponent } from './pay-home.component';
import { PayLimitsComponent } from './pay-limits/pay-limits.component';
import { PayNotificationsComponent } from './pay-notifications/pay-notifications.component';
import { PayOffersDetailsComponent } from './pay-offers-details/pay-offers-details.component';
import { PayOffersListComponent } from './pay-offers-list/pay-offers-list.component';
import { transactionRoutes } from './transactions/transaction-routes';

const routes: Routes = [
  // By prefix: home/update-success opens the form's result over the dashboard, at home/home/update-success.
  { path: '', pathMatch: 'prefix', redirectTo: PAGES.HOME },
  { path: PAGES.HOME, component: PayHomeComponent, children: kycSteps },
  { path: PAGES.LIMITS, component: PayLimitsComponent },
  { path: PAGES.OFFERS_LIST, component: PayOffersListComponent },
  { path: PAGES.OFFERS_DETAILS, component: PayOffersDetailsComponent },
  { path: PAGES.NOTIFICATIONS, component: PayNotificationsComponent },
  ...transactionRoutes,
];

@NgModule({ imports: [RouterModule.forChild(routes)], exports: [RouterModule] })
export class PayHomeRoutingModule {}
