import { Service } from '@angular/core';
import { MissingTranslationHandler, MissingTranslationHandlerParams } from '@ngx-translate/core';

const KEY_PATH = /^[A-Za-z][\w-]*(\.[\w-]+)+$|^[A-Z]+_[A-Z0-9_]+$/;

/** A customer never sees a raw key, not even while the table is loading. Words that are no key stay. */
@Service()
export class MissingText implements MissingTranslationHandler {
  handle({ key }: MissingTranslationHandlerParams): string {
    return KEY_PATH.test(key) ? '' : key;
  }
}
