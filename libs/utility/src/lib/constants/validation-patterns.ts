export const PATTERN = {
  /** Ten digits beginning 05. */
  MOBILE: /^05[0-9]{8}$/,
  /** A national identity or a residence permit. */
  POI: /^[12][0-9]{9}$/,
  VAT: /^3\d*3$/,
  /** Names of streets, employers and the like, as the bank takes them. */
  ENGLISH: /^[A-Za-z0-9 ]+$/,
  /** Letters, digits and blanks alone: a note that travels with money. */
  PLAIN: /^[A-Za-z\u0621-\u064A0-9_ ]*$/,
};
