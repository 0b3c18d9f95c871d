import { NgModule } from '@angular/core';
import { PaySharedModule } from '../pay-shared/pay-shared.module';
import { LimitBarsComponent } from './limit-bars/limit-bars.component';
import { OfferPictureComponent } from './offer-picture/offer-picture.component';
import { OffersStripComponent } from './offers-strip/offers-strip.component';
import { PayHomeRoutingModule } from './pay-home-routing.module';
import { PayHomeComponent } from './pay-home.component';
import { PayLimitsComponent } from './pay-limits/pay-limits.component';
import { PayNotificationsComponent } from './pay-notifications/pay-notifications.component';
import { PayOffersDetailsComponent } from './pay-offers-details/pay-offers-details.component';
import { PayOffersListComponent } from './pay-offers-list/pay-offers-list.component';
import { LatestTransactionsComponent } from './transactions/latest-transactions/latest-transactions.component';

@NgModule({
  declarations: [
    PayHomeComponent,
    PayLimitsComponent,
    PayNotificationsComponent,
    PayOffersDetailsComponent,
    PayOffersListComponent,
  ],
  imports: [
    PayHomeRoutingModule,
    PaySharedModule,
    LatestTransactionsComponent,
    LimitBarsComponent,
    OfferPictureComponent,
    OffersStripComponent,
  ],
})
export default class PayHomeModule {}
