import { ModuleWithProviders, NgModule } from '@angular/core';
import { QoAlertConfig, QoAlertToken } from './qo-alert.service';

@NgModule()
export class QoAlertModule {
  static forRoot(config: QoAlertConfig): ModuleWithProviders<QoAlertModule> {
    return { ngModule: QoAlertModule, providers: [{ provide: QoAlertToken, useValue: config }] };
  }
}
