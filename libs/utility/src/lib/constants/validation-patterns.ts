export const PATTERN = {
  /** Ten digits beginning 05. */
  MOBILE: /^05[0-9]{8}$/,
  /** A national identity or a residence permit. */
  POI: /^[12][0-9]{9}$/,
  /** Of an account at a Saudi bank. */
  IBAN: /^SA[A-Za-z0-9_]{22}$/,
  VAT: /^3\d*3$/,
  /** Names of streets, employers and the like, as the bank takes them. */
  ENGLISH: /^[A-Za-z0-9 ]+$/,
  /** Names, in both languages. */
  LETTERS: /^[a-zA-Z\u0621-\u064A ]+$/,
  LETTERS_DIGITS: /^[a-zA-Z0-9\u0621-\u064A ]+$/,
  /** Letters, digits and blanks alone: a note that travels with money. */
  PLAIN: /^[A-Za-z\u0621-\u064A0-9_ ]*$/,
};
