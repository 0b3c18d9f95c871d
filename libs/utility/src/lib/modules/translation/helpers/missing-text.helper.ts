import { inject, Service } from '@angular/core';
import { MissingTranslationHandler, MissingTranslationHandlerParams } from '@ngx-translate/core';
import { DEBUG_LOG } from '../../../phone/log';

const KEY = /^[A-Za-z][\w-]*(\.[\w-]+)+$|^[A-Z]+_[A-Z0-9_]+$/;
/** The beginning that a key shares with others: "Home." or "TRX_". */
const GROUP = /^[^.]+\.|^[A-Z]+_/;

/**
 * A customer never sees a raw key, not even while the table is loading; a developer reads it in the console.
 * Words that are no key stay: the name of a shop may well have a point, that of a ministry be MOI_TRAFFIC.
 */
@Service()
export class MissingText implements MissingTranslationHandler {
  private readonly log = inject(DEBUG_LOG);

  handle({ key, translateService }: MissingTranslationHandlerParams): string {
    if (!KEY.test(key)) return key;
    const table = translateService.getTranslations(translateService.getCurrentLang() ?? '');
    if (!table) return '';
    const [group] = GROUP.exec(key)!;
    if (!Object.keys(table).some((known) => known.startsWith(group))) return key;
    this.log('No text for', key);
    return '';
  }
}
