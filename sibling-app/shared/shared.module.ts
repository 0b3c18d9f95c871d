import { NgModule } from '@angular/core';
import { UiModule } from '@quorvin-mobile/ui';
import { TEXTS } from '../i18n/texts';
import { SendMoneySectionComponent } from './components/send-money-section/send-money-section.component';

/** The remittance application's own page parts. */
@NgModule({
  declarations: [SendMoneySectionComponent],
  imports: [UiModule],
  exports: [SendMoneySectionComponent],
  providers: [TEXTS],
})
export class SharedModule {}
