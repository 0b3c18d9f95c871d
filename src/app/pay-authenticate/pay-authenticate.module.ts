import { NgModule } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PayAuthenticateRoutingModule } from './pay-authenticate-routing.module';

/** The screens before the login. */
@NgModule({
  declarations: [],
  imports: [PayAuthenticateRoutingModule, TranslatePipe],
})
export class PayAuthenticateModule {}
