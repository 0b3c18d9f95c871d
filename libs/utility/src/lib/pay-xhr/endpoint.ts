/** Browsers take such a step out of an address, percent-encoded or not: the request would go elsewhere. */
const DOTS = /(^|\/)\.\.?(\/|$)/;

/** A service path in which every inserted value is percent-encoded. */
export function endpoint(
  path: TemplateStringsArray,
  ...values: (string | number | boolean | undefined)[]
): string {
  const encoded = values.map((value) => encodeURIComponent(value ?? ''));
  const whole = String.raw({ raw: path }, ...encoded);
  if (DOTS.test(whole.split('?')[0])) throw new Error('A value of dots alone is no part of a path');
  return whole;
}
