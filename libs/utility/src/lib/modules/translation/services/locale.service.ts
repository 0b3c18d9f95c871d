import { computed, inject, Injector, Service, signal } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { BehaviorSubject, defer, filter, interval, retry } from 'rxjs';
import { LANG } from '../../../global-enums';
import { NetworkService } from '../../../network.service';
import { DEBUG_LOG } from '../../../phone/log';
import { preferredLanguage } from '../../../phone/preferred-language';
import { StorageService } from '../../../storage.service';
import { LocaleConfigService } from '../helpers/injection-token.helper';
import { Direction, LanguageInterface } from '../interfaces/language.interface';

const STORED_LANGUAGE = 'LANG';
const DEFAULT_LANGUAGE: string = LANG.ARABIC;
const TRANSLATED: string[] = Object.values(LANG);
/** In milliseconds. The splash stands as long: few customers see a screen without words. */
const AGAIN_AFTER = 2000;

/** The one language of the application: texts, layout direction and request headers change together. */
@Service()
export class LocaleService {
  private readonly translate = inject(TranslateService);
  private readonly storage = inject(StorageService);
  private readonly log = inject(DEBUG_LOG);
  /** For `NetworkService`, which needs the language itself. */
  private readonly injector = inject(Injector);
  private readonly current = signal(DEFAULT_LANGUAGE);

  readonly languages = inject(LocaleConfigService);
  readonly direction$ = new BehaviorSubject<Direction | null>(null);
  readonly changeLanguageEvent = new BehaviorSubject(DEFAULT_LANGUAGE);

  /** For templates: the same values as `currentLang` and `direction$`. */
  readonly language = this.current.asReadonly();
  readonly isArabic = computed(() => this.current() === DEFAULT_LANGUAGE);
  readonly direction = computed<Direction>(() => (this.isArabic() ? 'rtl' : 'ltr'));
  /** What a switch between the two leads to. */
  readonly otherLanguage = computed(() => (this.isArabic() ? LANG.ENGLISH : LANG.ARABIC));

  constructor() {
    this.translate.addLangs(this.languages.map(({ id }) => id));
    this.setDefaultGlobalizationLang();
  }

  get currentLang(): string {
    return this.current();
  }

  getCurrentLanguage(): string {
    return this.current();
  }

  getLanguageById(id: string): LanguageInterface | undefined {
    return this.languages.find((language) => language.id === id);
  }

  /**
   * The customer's own choice, which is remembered on the phone. All of it changes once the texts are
   * there, or nothing does: then the answer is false, and the customer has been told.
   */
  changeLanguage(id: string): Promise<boolean> {
    return new Promise((done) => {
      this.translate.use(id).subscribe({
        next: () => {
          // Another choice may have been made since.
          const isLatest = this.translate.getCurrentLang() === id;
          if (isLatest) {
            this.storage.set(STORED_LANGUAGE, id);
            this.apply(id);
            this.changeLanguageEvent.next(id);
          }
          done(isLatest);
        },
        error: () => {
          this.injector.get(NetworkService).tellMissingPart();
          done(false);
        },
      });
    });
  }

  /** The stored choice, else the phone's language, else Arabic. */
  setDefaultGlobalizationLang(): void {
    const stored = this.storage.get<string>(STORED_LANGUAGE);
    this.log('storage language -> ', stored);
    if (stored) {
      this.setLanguage(stored);
      return;
    }
    preferredLanguage().then(
      (value) => {
        this.log('device language -> ', value);
        this.setLanguage(value.slice(0, 2));
      },
      (error: unknown) => {
        this.log(error);
        this.setLanguage(DEFAULT_LANGUAGE);
      },
    );
  }

  /** For the start: nothing stands yet that could be half changed. */
  setLanguage(id: string): void {
    const language = TRANSLATED.includes(id) ? id : DEFAULT_LANGUAGE;
    this.log('setLanguage code -> ', language);
    this.apply(language);
    // A bad line may miss the texts. The customer's own choice goes first, also one that is still under way.
    const free = interval(AGAIN_AFTER).pipe(filter(() => !this.translate.isLoading()));
    defer(() => this.translate.use(this.current()))
      .pipe(retry({ delay: () => free }))
      .subscribe();
  }

  private apply(language: string): void {
    const direction = this.getLanguageById(language)?.direction ?? null;
    this.current.set(language);
    document.documentElement.lang = language;
    document.documentElement.dir = direction ?? '';
    this.direction$.next(direction);
  }
}
