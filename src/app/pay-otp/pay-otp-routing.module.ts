import { inject, NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { hostingScreen, needs } from '../guards';
import { PAGES } from '../pay-utility/constants/pay-routing-enums';
import { OtptokenComponent } from './otp-token/pay-otp-token.component';
import { OtpComponent } from './otp/pay-otp.component';
import { OtpService } from './pay-otp.service';

const routes: Routes = [
  {
    path: '',
    canActivate: [needs(() => inject(OtpService).otpManageData(), hostingScreen)],
    children: [
      { path: '', component: OtpComponent },
      { path: PAGES.OTP_TOKEN, component: OtptokenComponent },
    ],
  },
];

@NgModule({ imports: [RouterModule.forChild(routes)], exports: [RouterModule] })
export class PayOtpRoutingModule {}
