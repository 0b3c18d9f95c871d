import { NgModule } from '@angular/core';
import { PaySharedModule } from '../pay-shared/pay-shared.module';
import { CardFaceComponent } from './card-face/card-face.component';
import { DigitalCardComponent } from './digital-card/digital-card.component';
import { PayCardConfirmationComponent } from './pay-cardconfirmation/pay-cardconfirmation.component';
import { PayCardHistoryComponent } from './pay-cardhistory/pay-cardhistory.component';
import { PayCardInfoComponent } from './pay-card-info/pay-card-info.component';
import { PayCardListComponent } from './pay-cardlist/pay-cardlist.component';
import { PayCardPinComponent } from './pay-cardpin/pay-cardpin.component';
import { PayCardsRoutingModule } from './pay-cards-routing.module';
import { PayCardStatusComponent } from './pay-cardstatus/pay-cardstatus.component';
import { PayCardSummaryComponent } from './pay-cardsummary/pay-cardsummary.component';
import { PayIssueCardComponent } from './pay-issuecard/pay-issuecard.component';
import { PhoneWalletComponent } from './phone-wallet/phone-wallet.component';

@NgModule({
  declarations: [
    DigitalCardComponent,
    PayCardConfirmationComponent,
    PayCardHistoryComponent,
    PayCardInfoComponent,
    PayCardListComponent,
    PayCardPinComponent,
    PayCardStatusComponent,
    PayCardSummaryComponent,
    PayIssueCardComponent,
    PhoneWalletComponent,
  ],
  imports: [CardFaceComponent, PayCardsRoutingModule, PaySharedModule],
})
export default class PayCardsModule {}
