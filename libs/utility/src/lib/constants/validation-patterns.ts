export const PATTERN = {
  /** Ten digits beginning 05. */
  MOBILE: /^05[0-9]{8}$/,
};
