import { NgModule } from '@angular/core';
import { FieldFocusDirective } from '@quorvin-mobile/ui';
import { EnvelopeComponent } from '../pay-shared/components/envelope/envelope.component';
import { PersonComponent } from '../pay-shared/components/person/person.component';
import { PaySharedModule } from '../pay-shared/pay-shared.module';
import { GiftResultsComponent } from './gift-results/gift-results.component';
import { PayGiftCategorySelectComponent } from './pay-gift-category-select/pay-gift-category-select.component';
import { PayGiftConfirmComponent } from './pay-gift-confirm/pay-gift-confirm.component';
import { PayGiftDetailsComponent } from './pay-gift-details/pay-gift-details.component';
import { PayGiftRoutingModule } from './pay-gift-routing.module';
import { PayGiftSelectAmountComponent } from './pay-gift-select-amount/pay-gift-select-amount.component';
import { PayGiftTextSuggestionComponent } from './pay-gift-text-suggestion/pay-gift-text-suggestion.component';

/** Money as a gift, in an envelope with a message. */
@NgModule({
  declarations: [
    GiftResultsComponent,
    PayGiftCategorySelectComponent,
    PayGiftConfirmComponent,
    PayGiftDetailsComponent,
    PayGiftSelectAmountComponent,
    PayGiftTextSuggestionComponent,
  ],
  imports: [
    EnvelopeComponent,
    FieldFocusDirective,
    PayGiftRoutingModule,
    PaySharedModule,
    PersonComponent,
  ],
})
export default class PayGiftModule {}
