import { inject, NgModule } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import {
  BottomOverlayComponent,
  IconComponent,
  QoButtonComponent,
  QoKeyboardComponent,
} from '@quorvin-mobile/ui';
import { GreetingComponent } from './greeting/greeting.component';
import { PasscodeBoxesComponent } from './passcode-boxes/passcode-boxes.component';
import { PayAuthenticateRoutingModule } from './pay-authenticate-routing.module';
import { PayLoginComponent } from './pay-login/pay-login.component';
import { PaySideMenuComponent } from './pay-side-menu/pay-side-menu.component';
import { UnlinkService } from './services/unlink.service';

/** The screens before the login. */
@NgModule({
  declarations: [PayLoginComponent, PaySideMenuComponent],
  imports: [
    PayAuthenticateRoutingModule,
    TranslatePipe,
    BottomOverlayComponent,
    GreetingComponent,
    IconComponent,
    QoButtonComponent,
    QoKeyboardComponent,
    PasscodeBoxesComponent,
  ],
})
export class PayAuthenticateModule {
  constructor() {
    inject(UnlinkService).confirm();
  }
}
