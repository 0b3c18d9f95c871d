import { NgModule } from '@angular/core';
import { PaySharedModule } from '../pay-shared/pay-shared.module';
import { SavedCardComponent } from '../pay-shared/components/saved-card/saved-card.component';
import { AddBalanceCardsManagesComponent } from './add-balance-cards-manages/add-balance-cards-manages.component';
import { ContactUsComponent } from './contact-us/contact-us.component';
import { PayFAQsComponent } from './pay-faqs/pay-faqs.component';
import { PayMenuRoutingModule } from './pay-menu-routing.module';
import { PayMenuComponent } from './pay-menu/pay-menu.component';
import { QuestionsComponent } from './questions/questions.component';

@NgModule({
  declarations: [
    AddBalanceCardsManagesComponent,
    ContactUsComponent,
    PayFAQsComponent,
    PayMenuComponent,
  ],
  imports: [PayMenuRoutingModule, PaySharedModule, QuestionsComponent, SavedCardComponent],
})
export default class PayMenuModule {}
