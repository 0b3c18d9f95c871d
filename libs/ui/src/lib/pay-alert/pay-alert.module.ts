import { NgModule } from '@angular/core';
import { IconButtonComponent } from '../icon/icon-button.component';
import { AlertComponent } from './pay-alert.component';

@NgModule({
  declarations: [AlertComponent],
  imports: [IconButtonComponent],
  exports: [AlertComponent],
})
export class PayAlertModule {}
