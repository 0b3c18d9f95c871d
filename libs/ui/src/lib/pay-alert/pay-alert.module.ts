import { NgModule } from '@angular/core';
import { IconComponent } from '../icon/icon.component';
import { AlertComponent } from './pay-alert.component';

@NgModule({ declarations: [AlertComponent], imports: [IconComponent], exports: [AlertComponent] })
export class PayAlertModule {}
