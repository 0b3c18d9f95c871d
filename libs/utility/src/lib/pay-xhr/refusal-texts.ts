import { inject, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { LocaleService } from '../modules/translation/services/locale.service';

const GENERAL = 'E430210';
const LOCKED = 'E430184';

/** The code goes on with the minutes that are left: E430184.15 */
export const isLock = (code = ''): boolean => code.split('.')[0] === LOCKED;

/** What an error code of the bank means to the customer. */
@Service()
export class RefusalTexts {
  private readonly locale = inject(LocaleService);
  private readonly translate = inject(TranslateService);

  /** The general sentence for a code that the tables don't have. */
  textOf(code = ''): string {
    if (isLock(code)) return this.lockMessage(code.split('.')[1]);
    const key = `API_ERRORS.ERR_${code}`;
    const own: unknown = this.translate.hasTranslationKey(key) && this.translate.instant(key);
    return typeof own === 'string' ? own : this.text(`ERR_${GENERAL}`);
  }

  private lockMessage(minutes?: string): string {
    if (!minutes) return this.text('LOCKED');
    const unit = this.locale.getCurrentLanguage() === 'ar' ? 'دقائق' : 'minutes';
    return `${this.text(`ERR_${LOCKED}`)} ${minutes} ${unit}`;
  }

  private text(name: string): string {
    return this.translate.instant(`API_ERRORS.${name}`) as string;
  }
}
