import { InjectionToken, ModuleWithProviders, NgModule } from '@angular/core';

export type XhrConfig = { BACKEND_URL: string };

export const XHRTOKEN = new InjectionToken<XhrConfig>('xhrConfig');

@NgModule()
export class PayXhrModule {
  static forRoot(config: XhrConfig): ModuleWithProviders<PayXhrModule> {
    return { ngModule: PayXhrModule, providers: [{ provide: XHRTOKEN, useValue: config }] };
  }
}
