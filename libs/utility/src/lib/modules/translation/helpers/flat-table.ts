export type TextTable = { [key: string]: string | TextTable };

/** Each text by its whole key. "Menu" is a word then, and not the group of texts under that name. */
export function flatTable(table: TextTable, group = ''): Record<string, string> {
  const entries = Object.entries(table).map(([name, text]) =>
    typeof text === 'string' ? { [group + name]: text } : flatTable(text, `${group}${name}.`),
  );
  return Object.assign({}, ...entries) as Record<string, string>;
}
