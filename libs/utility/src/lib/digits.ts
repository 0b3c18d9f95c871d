/** Arabic-Indic and Persian digits become Latin ones; everything else stays. */
export const toEnglishDigitsOnly = (text: string): string =>
  text.replace(/[٠-٩۰-۹]/g, (digit) => String(digit.charCodeAt(0) & 15));
