import { inject, NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { needs } from '../guards';
import { otpRoute } from '../pay-otp/otp-route';
import { PayContactsListService } from '../pay-shared/services/pay-contacts-list.service';
import { address, PAGES } from '../pay-utility/constants/pay-routing-enums';
import { GiftResultsComponent } from './gift-results/gift-results.component';
import { PayGiftCategorySelectComponent } from './pay-gift-category-select/pay-gift-category-select.component';
import { PayGiftConfirmComponent } from './pay-gift-confirm/pay-gift-confirm.component';
import { PayGiftDetailsComponent } from './pay-gift-details/pay-gift-details.component';
import { PayGiftSelectAmountComponent } from './pay-gift-select-amount/pay-gift-select-amount.component';
import { PayGiftTextSuggestionComponent } from './pay-gift-text-suggestion/pay-gift-text-suggestion.component';
import { GiftSelectedBeneficiariesService } from './services/gift-selected-beneficiaries.service';

const DASHBOARD = address(PAGES.HOME);
const OCCASIONS = address(PAGES.GIFT, PAGES.GIFT_CATEGORY);
const hasPersons = (): boolean => inject(PayContactsListService).beneficiaries().length > 0;

@NgModule({
  imports: [
    RouterModule.forChild([
      {
        path: PAGES.GIFT_CATEGORY,
        component: PayGiftCategorySelectComponent,
        canActivate: [needs(hasPersons, DASHBOARD)],
      },
      {
        path: PAGES.GIFT_DETAILS,
        component: PayGiftDetailsComponent,
        canActivate: [
          needs(() => inject(GiftSelectedBeneficiariesService).tampleatData(), OCCASIONS),
        ],
      },
      { path: PAGES.GIFT_TEXTSUGGESTION, component: PayGiftTextSuggestionComponent },
      {
        path: PAGES.GIFT_SELECT_AMOUNT,
        component: PayGiftSelectAmountComponent,
        canActivate: [
          needs(() => {
            const { tampleatData, allText } = inject(GiftSelectedBeneficiariesService);
            return tampleatData() && allText() && hasPersons();
          }, OCCASIONS),
        ],
      },
      {
        path: PAGES.GIFT_CONFIRM,
        component: PayGiftConfirmComponent,
        canActivate: [needs(() => inject(GiftSelectedBeneficiariesService).gift(), DASHBOARD)],
        children: [otpRoute],
      },
      {
        path: PAGES.GIFT_RESULTS,
        component: GiftResultsComponent,
        canActivate: [needs(() => inject(GiftSelectedBeneficiariesService).receipt(), DASHBOARD)],
      },
    ]),
  ],
  exports: [RouterModule],
})
export class PayGiftRoutingModule {}
