import { NgModule } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent, QoButtonComponent, SliderComponent } from '@quorvin-mobile/ui';
import { LogoComponent } from '../pay-shared/components/logo/logo.component';
import { PayOnboardingRoutingModule } from './pay-onboarding-routing.module';
import { PayOnboardingComponent } from './pay-onboarding/pay-onboarding.component';

/** What the wallet offers, told once to a new customer. */
@NgModule({
  declarations: [PayOnboardingComponent],
  imports: [
    IconComponent,
    LogoComponent,
    PayOnboardingRoutingModule,
    QoButtonComponent,
    SliderComponent,
    TranslatePipe,
  ],
})
export default class PayOnboardingModule {}
