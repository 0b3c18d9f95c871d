import { InjectionToken } from '@angular/core';

/** The host of Vorel's web pages, ending with a slash; the application around provides it. */
export const VOREL_WEB_HOST = new InjectionToken<string>('VOREL_WEB_HOST');

export const REGISTER_PAGE = 'VorelWeb/public/home.jsf';
