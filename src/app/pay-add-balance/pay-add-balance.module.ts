import { NgModule } from '@angular/core';
import { SavedCardComponent } from '../pay-shared/components/saved-card/saved-card.component';
import { PaySharedModule } from '../pay-shared/pay-shared.module';
import { ApplePayAddComponent } from './apple-pay/apple-pay-add/apple-pay-add.component';
import { ApplePayConfirmComponent } from './apple-pay/apple-pay-confirm/apple-pay-confirm.component';
import { ApplePayResultComponent } from './apple-pay/apple-pay-result/apple-pay-result.component';
import { HyperPayAddComponent } from './hyper-pay/hyper-pay-add/hyper-pay-add.component';
import { HyperPayCardComponent } from './hyper-pay/hyper-pay-card/hyper-pay-card.component';
import { HyperPayConfirmComponent } from './hyper-pay/hyper-pay-confirm/hyper-pay-confirm.component';
import { HyperPayResultComponent } from './hyper-pay/hyper-pay-result/hyper-pay-result.component';
import { HyperPaySavedComponent } from './hyper-pay/hyper-pay-saved-cards/hyper-pay-saved-cards.component';
import { IbanMethodComponent } from './iban/iban-method.component';
import { PayAddBalanceRoutingModule } from './pay-add-balance-routing.module';
import { QuorvinAccountConfirmComponent } from './quorvin-account/quorvin-account-confirm/quorvin-account-confirm.component';
import { QuorvinAccountMethodComponent } from './quorvin-account/quorvin-account-method/quorvin-account-method.component';
import { QuorvinAccountResultComponent } from './quorvin-account/quorvin-account-result/quorvin-account-result.component';
import { QuorvinAccountComponent } from './quorvin-account/quorvin-account/quorvin-account.component';
import { CardTopUpFormComponent } from './top-up-form/card-top-up-form.component';
import { TopUpFormComponent } from './top-up-form/top-up-form.component';
import { TopUpReceiptComponent } from './top-up-receipt/top-up-receipt.component';

@NgModule({
  declarations: [
    ApplePayAddComponent,
    ApplePayConfirmComponent,
    ApplePayResultComponent,
    CardTopUpFormComponent,
    HyperPayAddComponent,
    HyperPayCardComponent,
    HyperPayConfirmComponent,
    HyperPayResultComponent,
    HyperPaySavedComponent,
    IbanMethodComponent,
    QuorvinAccountComponent,
    QuorvinAccountConfirmComponent,
    QuorvinAccountMethodComponent,
    QuorvinAccountResultComponent,
    TopUpFormComponent,
    TopUpReceiptComponent,
  ],
  imports: [PayAddBalanceRoutingModule, PaySharedModule, SavedCardComponent],
})
export default class PayAddBalanceModule {}
