import { NgTemplateOutlet } from '@angular/common';
import { NgModule } from '@angular/core';
import { ModalDirective } from '@quorvin-mobile/ui';
import { PaySharedModule } from '../pay-shared/pay-shared.module';
import { BillerChoiceComponent } from './biller-choice/biller-choice.component';
import { PayAddBiller } from './pay-addbiller/pay-addbiller.component';
import { PayAddNewBill } from './pay-addnewbill/pay-addnewbill.component';
import { PayAddSummaryComponent } from './pay-addsummary/pay-addsummary.component';
import { DeleteBillComponent } from './pay-deletebill/pay-deletebill.component';
import { PayEditBillComponent } from './pay-editbill/pay-editbill.component';
import { PayMultiSummaryComponent } from './pay-multisummary/pay-multisummary.component';
import { OneTimeResultComponent } from './pay-one-time-result/pay-one-time-result.component';
import { PayOneTimePayment } from './pay-onetimepayment/pay-onetimepayment.component';
import { PaySdadActiveBillConfirmationComponent } from './pay-sdad-active-bill-confirmation/pay-sdad-active-bill-confirmation.component';
import { PaySdadRoutingModule } from './pay-sdad-routing.module';
import { BillCardComponent } from './pay-sdad/bill-card.component';
import { BillsBarComponent } from './pay-sdad/bills-bar.component';
import { BillsFilterComponent } from './pay-sdad/bills-filter.component';
import { PaySdadComponent } from './pay-sdad/pay-sdad.component';
import { PaySdadConfirmationComponent } from './pay-sdadconfirmation/pay-sdadconfirmation.component';

@NgModule({
  declarations: [
    BillCardComponent,
    BillerChoiceComponent,
    BillsBarComponent,
    BillsFilterComponent,
    DeleteBillComponent,
    OneTimeResultComponent,
    PayAddBiller,
    PayAddNewBill,
    PayAddSummaryComponent,
    PayEditBillComponent,
    PayMultiSummaryComponent,
    PayOneTimePayment,
    PaySdadActiveBillConfirmationComponent,
    PaySdadComponent,
    PaySdadConfirmationComponent,
  ],
  imports: [ModalDirective, NgTemplateOutlet, PaySdadRoutingModule, PaySharedModule],
})
export default class PaySdadModule {}
