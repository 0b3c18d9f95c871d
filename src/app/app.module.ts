import { provideHttpClient } from '@angular/common/http';
import { inject, NgModule } from '@angular/core';
import {
  provideMissingTranslationHandler,
  provideTranslateLoader,
  provideTranslateService,
} from '@ngx-translate/core';
import { FIELD_FOCUS, OTP_COUNTER, QoAlertModule } from '@quorvin-mobile/ui';
import {
  CustomLoader,
  DEBUG_LOG,
  LocaleConfigService,
  MissingText,
  PayXhrModule,
  XhrHost,
} from '@quorvin-mobile/utility';
import { environment } from '../environments/environment';
import { AppRoutingModule } from './app-routing.module';
import { LogoComponent } from './pay-shared/components/logo/logo.component';
import { PaySharedDataService } from './pay-shared/services/pay-shared-data.service';
import { PayXhrHost } from './pay-shared/services/xhr-host.service';
import { PaySplashComponent } from './pay-splash/pay-splash.component';
import { LANGUAGES } from './pay-utility/constants/language.const';

const debugLog = environment.production ? () => undefined : console.debug;

@NgModule({
  declarations: [PaySplashComponent],
  imports: [
    AppRoutingModule,
    LogoComponent,
    QoAlertModule.forRoot({ closeOnEscape: true, animationDuration: 300 }),
    PayXhrModule.forRoot({ BACKEND_URL: environment.BACKEND_URL }),
  ],
  providers: [
    provideHttpClient(),
    provideTranslateService({
      loader: provideTranslateLoader(CustomLoader),
      missingTranslationHandler: provideMissingTranslationHandler(MissingText),
    }),
    { provide: LocaleConfigService, useValue: LANGUAGES },
    { provide: DEBUG_LOG, useValue: debugLog },
    { provide: OTP_COUNTER, useValue: environment.OTP_COUNTER },
    { provide: XhrHost, useExisting: PayXhrHost },
    { provide: FIELD_FOCUS, useFactory: () => inject(PaySharedDataService).showFooter },
  ],
})
export class AppModule {}
