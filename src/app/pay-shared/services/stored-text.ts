/** A local entry; devices in use may hold the text "undefined" or "null" where nothing was known. */
export function storedText(key: string): string {
  const text = localStorage.getItem(key);
  return text && !['undefined', 'null'].includes(text) ? text : '';
}
