import { ModuleWithProviders, NgModule } from '@angular/core';
import { RemittanceConfig, XHRTOKEN } from './xhr-config';

/** Belongs to the root of the remittance application: its services live there. */
@NgModule()
export class XhrModule {
  static forRoot(config: RemittanceConfig): ModuleWithProviders<XhrModule> {
    return { ngModule: XhrModule, providers: [{ provide: XHRTOKEN, useValue: config }] };
  }
}
