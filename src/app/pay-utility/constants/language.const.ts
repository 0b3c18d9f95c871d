import { LanguageInterface } from '@quorvin-mobile/utility';

/** Text tables exist for the first two. */
export const LANGUAGES: LanguageInterface[] = [
  { id: 'ar', direction: 'rtl' },
  { id: 'en', direction: 'ltr' },
  { id: 'hi', direction: 'ltr' },
  { id: 'ur', direction: 'rtl' },
];
