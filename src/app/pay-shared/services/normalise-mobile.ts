import { toEnglishDigitsOnly } from '@quorvin-mobile/utility';

/** However people write a number: a Saudi mobile number becomes 05 and eight digits. */
export const normaliseMobile = (text: string): string =>
  toEnglishDigitsOnly(text)
    .replace(/[^0-9+]/g, '')
    .replace(/(?!^)\+/g, '')
    .replace(/^(?:(?:00|\+)966|966(?=0?5\d{8}$))0?/, '0');
