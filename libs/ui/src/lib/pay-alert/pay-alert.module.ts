import { NgModule } from '@angular/core';
import { AlertComponent } from './pay-alert.component';

@NgModule({
  declarations: [AlertComponent],
  exports: [AlertComponent],
})
export class PayAlertModule {}
