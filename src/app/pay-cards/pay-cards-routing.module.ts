import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { otpRoute } from '../pay-otp/otp-route';
import { PAGES } from '../pay-utility/constants/pay-routing-enums';
import { kycSteps } from '../user-profile/kyc-steps';
import {
  leadToCard,
  needsCardForPin,
  needsCards,
  needsNoCard,
  needsValidCard,
} from './card-guards';
import { PayCardConfirmationComponent } from './pay-cardconfirmation/pay-cardconfirmation.component';
import { PayCardHistoryComponent } from './pay-cardhistory/pay-cardhistory.component';
import { PayCardListComponent } from './pay-cardlist/pay-cardlist.component';
import { PayCardPinComponent } from './pay-cardpin/pay-cardpin.component';
import { PayCardStatusComponent } from './pay-cardstatus/pay-cardstatus.component';
import { PayCardSummaryComponent } from './pay-cardsummary/pay-cardsummary.component';
import { PayIssueCardComponent } from './pay-issuecard/pay-issuecard.component';

@NgModule({
  imports: [
    RouterModule.forChild([
      { path: '', pathMatch: 'full', canActivate: [leadToCard], children: [] },
      {
        path: PAGES.ISSUECARD,
        component: PayIssueCardComponent,
        canActivate: [needsNoCard],
        children: kycSteps,
      },
      {
        path: PAGES.CARDCONFIRMATION,
        component: PayCardConfirmationComponent,
        canActivate: [needsNoCard],
      },
      {
        path: PAGES.CARDPIN,
        component: PayCardPinComponent,
        canActivate: [needsCardForPin],
        children: [otpRoute],
      },
      {
        path: PAGES.CARDLIST,
        component: PayCardListComponent,
        canActivate: [needsValidCard],
        children: [otpRoute],
      },
      {
        path: PAGES.CARDSTATUS,
        component: PayCardStatusComponent,
        canActivate: [needsValidCard],
      },
      { path: PAGES.CARDHISTORY, component: PayCardHistoryComponent, canActivate: [needsCards] },
      {
        path: PAGES.CARDSUMMARY,
        component: PayCardSummaryComponent,
        canActivate: [needsValidCard],
      },
    ]),
  ],
  exports: [RouterModule],
})
export class PayCardsRoutingModule {}
