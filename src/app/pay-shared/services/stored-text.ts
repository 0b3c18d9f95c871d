/** A local entry; devices in use may hold the text "undefined" where nothing was known. */
export function storedText(key: string): string {
  const text = localStorage.getItem(key);
  return text && text !== 'undefined' ? text : '';
}
