import { inject, NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { needs } from '../guards';
import { otpRoute } from '../pay-otp/otp-route';
import { address, PAGES } from '../pay-utility/constants/pay-routing-enums';
import { ApplePayAddComponent } from './apple-pay/apple-pay-add/apple-pay-add.component';
import { ApplePayConfirmComponent } from './apple-pay/apple-pay-confirm/apple-pay-confirm.component';
import { ApplePayResultComponent } from './apple-pay/apple-pay-result/apple-pay-result.component';
import { HyperPayAddComponent } from './hyper-pay/hyper-pay-add/hyper-pay-add.component';
import { HyperPayCardComponent } from './hyper-pay/hyper-pay-card/hyper-pay-card.component';
import { HyperPayConfirmComponent } from './hyper-pay/hyper-pay-confirm/hyper-pay-confirm.component';
import { HyperPayResultComponent } from './hyper-pay/hyper-pay-result/hyper-pay-result.component';
import { HyperPaySavedComponent } from './hyper-pay/hyper-pay-saved-cards/hyper-pay-saved-cards.component';
import { IbanMethodComponent } from './iban/iban-method.component';
import { QuorvinAccountConfirmComponent } from './quorvin-account/quorvin-account-confirm/quorvin-account-confirm.component';
import { QuorvinAccountMethodComponent } from './quorvin-account/quorvin-account-method/quorvin-account-method.component';
import { QuorvinAccountResultComponent } from './quorvin-account/quorvin-account-result/quorvin-account-result.component';
import { QuorvinAccountComponent } from './quorvin-account/quorvin-account/quorvin-account.component';
import { ApplePayAddBalanceService } from './service/apple-pay-add-balance.service';
import { CardTopUpService } from './service/card-top-up.service';
import { HyperPayAddBalanceService } from './service/hyper-pay-add-balance.service';
import { QuorvinAddBalanceService } from './service/quorvin-add-balance.service';

const HOME = address(PAGES.HOME);

/** The card form opens once: a step forward must not ask again for a card that is being charged. */
function hasFormToOpen(): boolean {
  const checkOut = inject(HyperPayAddBalanceService).checkOut();
  return !!checkOut && !checkOut.isFormOpen;
}

@NgModule({
  imports: [
    RouterModule.forChild([
      { path: PAGES.IBANMETHOD, component: IbanMethodComponent },
      { path: PAGES.APPLEPAY_SAVED_CARDS, component: HyperPaySavedComponent },
      { path: PAGES.HYPERPAY_ADD, component: HyperPayAddComponent },
      {
        path: PAGES.HYPERPAY_CONFIRM,
        component: HyperPayConfirmComponent,
        canActivate: [needs(() => inject(HyperPayAddBalanceService).topUp(), HOME)],
      },
      {
        path: PAGES.HYPERPAY_CARD,
        component: HyperPayCardComponent,
        canActivate: [needs(hasFormToOpen, HOME)],
      },
      {
        path: PAGES.HYPERPAY_RESULT,
        component: HyperPayResultComponent,
        canActivate: [
          needs(
            () =>
              inject(CardTopUpService).receipt() ?? inject(HyperPayAddBalanceService).checkOut(),
            HOME,
          ),
        ],
      },
      { path: PAGES.APPLEPAY_ADD, component: ApplePayAddComponent },
      {
        path: PAGES.APPLEPAY_CONFIRM,
        component: ApplePayConfirmComponent,
        canActivate: [needs(() => inject(ApplePayAddBalanceService).topUp(), HOME)],
      },
      {
        path: PAGES.APPLEPAY_RESULT,
        component: ApplePayResultComponent,
        canActivate: [needs(() => inject(ApplePayAddBalanceService).receipt(), HOME)],
      },
      {
        path: PAGES.QUORVIN_ACCOUNT_METHOD,
        component: QuorvinAccountMethodComponent,
        children: [otpRoute],
      },
      {
        path: PAGES.ADD_AMOUNT_ACCOUNT,
        component: QuorvinAccountComponent,
        canActivate: [
          needs(() => inject(QuorvinAddBalanceService).addBalQuorvinAccDetails(), HOME),
        ],
      },
      {
        path: PAGES.ADD_BAL_CONF_QUORVIN,
        component: QuorvinAccountConfirmComponent,
        canActivate: [needs(() => inject(QuorvinAddBalanceService).topUp(), HOME)],
      },
      {
        path: PAGES.ADD_BAL_RESULT_QUORVIN,
        component: QuorvinAccountResultComponent,
        canActivate: [needs(() => inject(QuorvinAddBalanceService).receipt(), HOME)],
      },
    ]),
  ],
  exports: [RouterModule],
})
export class PayAddBalanceRoutingModule {}
