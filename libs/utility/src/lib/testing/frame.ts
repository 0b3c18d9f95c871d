import { provideHttpClient } from '@angular/common/http';
import { provideHttpClientTesting } from '@angular/common/http/testing';
import { Provider } from '@angular/core';
import {
  provideMissingTranslationHandler,
  provideTranslateLoader,
  provideTranslateService,
  TranslateLoader,
} from '@ngx-translate/core';
import { Observable, of, Subject, take } from 'rxjs';
import arabic from '../../../../../src/assets/i18n/ar.json';
import english from '../../../../../src/assets/i18n/en.json';
import { flatTable } from '../modules/translation/helpers/flat-table';
import { LocaleConfigService } from '../modules/translation/helpers/injection-token.helper';
import { MissingText } from '../modules/translation/helpers/missing-text.helper';
import { XHRTOKEN } from '../pay-xhr/pay-xhr.module';
import { DialogAnswer, DialogQuestion, XhrHost } from '../pay-xhr/xhr-host';

export const TEXTS = { ar: arabic, en: english };
export const BACKEND_URL = '/bank/';

// The page of the unit tests knows no movement.
Element.prototype.getAnimations ??= () => [];
// Nor steps: those of the router are made beside it.
Object.defineProperty(history, 'length', { get: () => 50, configurable: true });

class Texts implements TranslateLoader {
  getTranslation(language: string): Observable<Record<string, string>> {
    return of(flatTable(TEXTS[language as 'ar' | 'en']));
  }
}

/** Writes down what the request layer tells the customer and where it leads. */
export class RecordingHost extends XhrHost {
  readonly told: string[] = [];
  readonly answers = new Subject<DialogAnswer>();
  appVersion: string | undefined = '2.0.0';
  platform: string | undefined = 'ANDROID';
  walletNumber: string | undefined = '9660000001';
  private failedLogins = 0;

  countFailedLogin(): number {
    return ++this.failedLogins;
  }

  toast(kind: 'error' | 'warn', message: string): void {
    this.told.push(`${kind}: ${message}`);
  }

  dialog({ message }: DialogQuestion): Observable<DialogAnswer> {
    this.told.push(`dialog: ${message}`);
    return this.answers.pipe(take(1));
  }

  openLogin(): void {
    this.told.push('login');
  }

  openForgottenPasscode(): void {
    this.told.push('forgotten passcode');
  }

  openOutcome(shownAt = 'transactions'): void {
    this.told.push(shownAt);
  }

  openStorePage(): Promise<void> {
    this.told.push('store');
    return Promise.resolve();
  }
}

/** The frame for tests: the real texts, no network, and a host that writes down what it is asked for. */
export function provideFrame(host = new RecordingHost()): Provider[] {
  return [
    provideHttpClient(),
    provideHttpClientTesting(),
    provideTranslateService({
      loader: provideTranslateLoader(Texts),
      missingTranslationHandler: provideMissingTranslationHandler(MissingText),
    }),
    {
      provide: LocaleConfigService,
      useValue: [
        { id: 'ar', direction: 'rtl' },
        { id: 'en', direction: 'ltr' },
        { id: 'ur', direction: 'rtl' },
      ],
    },
    { provide: XHRTOKEN, useValue: { BACKEND_URL } },
    { provide: XhrHost, useValue: host },
  ] as Provider[];
}

/** The customer's choice of language is made before the services are created. */
export function startIn(language: 'ar' | 'en'): void {
  localStorage.setItem('LANG', JSON.stringify(language));
}

/**
 * Waits until the check passes, for as long as a test may take. Every lazy import asks the test
 * runner's main process, also for what has been loaded before, and that one may be busy.
 */
export function eventually<T>(check: () => T): Promise<T> {
  return vi.waitFor(check, { timeout: 25_000 });
}
