import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { TranslateLoader, TranslationObject } from '@ngx-translate/core';
import { map, Observable } from 'rxjs';
import { flatTable, TextTable } from './flat-table';

/** Reads a language's text table from the application's own files. All features share the two tables. */
@Service()
export class CustomLoader implements TranslateLoader {
  private readonly http = inject(HttpClient);

  getTranslation(lang: string): Observable<TranslationObject> {
    return this.http
      .get<TextTable>(`./assets/i18n/${lang}.json`)
      .pipe(map((table) => flatTable(table)));
  }
}
