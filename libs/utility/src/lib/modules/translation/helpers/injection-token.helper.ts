import { InjectionToken } from '@angular/core';
import { LanguageInterface } from '../interfaces/language.interface';

/** The languages that the application knows; the root module provides them. */
export const LocaleConfigService = new InjectionToken<LanguageInterface[]>('LANGUAGES');
