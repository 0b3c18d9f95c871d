/*
 * Supplies the Arabic and English texts of this application from tables bundled with the code, so
 * no request is needed to load them.
 */
import {
  provideChildTranslateService,
  provideTranslateLoader,
  TranslateLoader,
  TranslationObject,
} from '@ngx-translate/core';
import { Observable, of } from 'rxjs';
import ar from './ar.json';
import en from './en.json';

const TABLES: Record<string, TranslationObject> = { ar, en };

class OwnTables implements TranslateLoader {
  getTranslation(language: string): Observable<TranslationObject> {
    // A language without a table gets an empty one instead of an error.
    return of(TABLES[language] ?? {});
  }
}

/** Language, and what is missing here, come from the application around. */
export const TEXTS = provideChildTranslateService({ loader: provideTranslateLoader(OwnTables) });
