import { inject, NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { needs } from '../guards';
import { otpRoute } from '../pay-otp/otp-route';
import { address, PAGES } from '../pay-utility/constants/pay-routing-enums';
import { BevolaConfirmComponent } from './bevola-confirm/bevola-confirm.component';
import { BevolaSummaryComponent } from './bevola-summary/bevola-summary.component';
import { BevolaComponent } from './bevola/bevola.component';
import { BevolaService } from './services/bevola.service';

const START = address(PAGES.BEVOLA, PAGES.BEVOLA);

@NgModule({
  imports: [
    RouterModule.forChild([
      { path: '', pathMatch: 'full', redirectTo: PAGES.BEVOLA },
      { path: PAGES.BEVOLA, component: BevolaComponent },
      {
        path: PAGES.BEVOLA_CONFIRM,
        component: BevolaConfirmComponent,
        canActivate: [needs(() => inject(BevolaService).points(), START)],
        children: [otpRoute],
      },
      {
        path: PAGES.BEVOLA_SUMMARY,
        component: BevolaSummaryComponent,
        canActivate: [needs(() => inject(BevolaService).data(), START)],
      },
    ]),
  ],
  exports: [RouterModule],
})
export class BevolaRoutingModule {}
