import { inject, NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { needs } from '../guards';
import { otpRoute } from '../pay-otp/otp-route';
import { address, PAGES } from '../pay-utility/constants/pay-routing-enums';
import { formOf } from './biller-choice/form-of';
import { PayAddBiller } from './pay-addbiller/pay-addbiller.component';
import { PayAddNewBill } from './pay-addnewbill/pay-addnewbill.component';
import { PayAddSummaryComponent } from './pay-addsummary/pay-addsummary.component';
import { DeleteBillComponent } from './pay-deletebill/pay-deletebill.component';
import { PayEditBillComponent } from './pay-editbill/pay-editbill.component';
import { PayMultiSummaryComponent } from './pay-multisummary/pay-multisummary.component';
import { OneTimeResultComponent } from './pay-one-time-result/pay-one-time-result.component';
import { PayOneTimePayment } from './pay-onetimepayment/pay-onetimepayment.component';
import { PaySdadActiveBillConfirmationComponent } from './pay-sdad-active-bill-confirmation/pay-sdad-active-bill-confirmation.component';
import { PaySdadComponent } from './pay-sdad/pay-sdad.component';
import { PaySdadConfirmationComponent } from './pay-sdadconfirmation/pay-sdadconfirmation.component';
import { SdadService } from './service/sdad.service';

const HUB = address(PAGES.SDAD);
const hasBillForEdit = needs(() => inject(SdadService).billForEdit(), HUB);

@NgModule({
  imports: [
    RouterModule.forChild([
      { path: '', component: PaySdadComponent, children: [otpRoute] },
      { path: PAGES.SDADADDNEWBILL, component: PayAddNewBill },
      { path: PAGES.SDADONETIMEPAYMENT, component: PayOneTimePayment },
      {
        path: PAGES.ADDBILLER,
        component: PayAddBiller,
        canActivate: [
          needs(
            () => inject(SdadService).billersList(),
            ({ paramMap }) => formOf(paramMap),
          ),
        ],
      },
      {
        path: PAGES.SDADCONFIRMATION,
        component: PaySdadConfirmationComponent,
        canActivate: [needs(() => Object.keys(inject(SdadService).order()).length, HUB)],
        children: [otpRoute],
      },
      { path: PAGES.SDADEDITBILL, component: PayEditBillComponent, canActivate: [hasBillForEdit] },
      { path: PAGES.SDADDELETEBILL, component: DeleteBillComponent, canActivate: [hasBillForEdit] },
      {
        path: PAGES.ACTIVEBILL,
        component: PaySdadActiveBillConfirmationComponent,
        canActivate: [needs(() => inject(SdadService).billForEdit()?.inactivebill, HUB)],
      },
      {
        path: PAGES.SDADADDSUMMARY,
        component: PayAddSummaryComponent,
        canActivate: [needs(() => inject(SdadService).savedBill(), HUB)],
      },
      {
        path: PAGES.SDADMULTIPAYMENTSUMMARY,
        component: PayMultiSummaryComponent,
        canActivate: [needs(() => inject(SdadService).multiResponse(), HUB)],
      },
      {
        path: PAGES.ONETIMEPAYMENTRESULT,
        component: OneTimeResultComponent,
        canActivate: [needs(() => inject(SdadService).oneTPResult(), HUB)],
      },
    ]),
  ],
  exports: [RouterModule],
})
export class PaySdadRoutingModule {}
