import { inject, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { LocaleService } from '../modules/translation/services/locale.service';

const GENERAL = 'E430210';
const LOCKED = 'E430184';
const MINUTES = { style: 'unit', unit: 'minute', unitDisplay: 'long' } as const;

/** The code goes on with the minutes that are left: E430184.15 */
export const isLock = (code = ''): boolean => code.split('.')[0] === LOCKED;

/** What an error code of the bank means to the customer. */
@Service()
export class RefusalTexts {
  private readonly locale = inject(LocaleService);
  private readonly translate = inject(TranslateService);

  /** The general sentence for a code that the tables don't have. */
  textOf(code = ''): string {
    if (isLock(code)) return this.lockMessage(Number(code.split('.')[1]));
    const key = `API_ERRORS.ERR_${code}`;
    const own: unknown = this.translate.hasTranslationKey(key) && this.translate.instant(key);
    return typeof own === 'string' ? own : this.text(`ERR_${GENERAL}`);
  }

  private lockMessage(minutes: number): string {
    if (!(minutes > 0)) return this.text('LOCKED');
    const language = this.locale.getCurrentLanguage();
    const time = new Intl.NumberFormat(`${language}-u-nu-latn`, MINUTES).format(minutes);
    // The sentence ends with a preposition, after which the Arabic dual changes. The number keeps its word.
    const wait = time.replace('دقيقتان', 'دقيقتين').replace(' ', '\u00a0');
    return `${this.text(`ERR_${LOCKED}`)} ${wait}`;
  }

  private text(name: string): string {
    return this.translate.instant(`API_ERRORS.${name}`) as string;
  }
}
