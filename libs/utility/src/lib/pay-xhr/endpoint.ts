/** A service path in which every inserted value is percent-encoded. */
export function endpoint(
  path: TemplateStringsArray,
  ...values: (string | number | boolean | undefined)[]
): string {
  return String.raw({ raw: path }, ...values.map((value) => encodeURIComponent(value ?? '')));
}
