/** In milliseconds. */
export const ANSWER_TAKES_AT_MOST = 60_000;

/** For the header `Idempotency-Key`. Not `randomUUID`: a web view may lack it. */
export const newKey = (): string =>
  Array.from(crypto.getRandomValues(new Uint32Array(4)), (part) => part.toString(36)).join('-');
