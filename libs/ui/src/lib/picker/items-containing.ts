/** The items whose text contains the key, whatever the letter case; all of them for an empty key. */
export function itemsContaining<T>(
  list: readonly T[] | null | undefined,
  key: string | null | undefined,
  textOf: (item: T) => string | undefined,
): readonly T[] | null | undefined {
  if (!list || !key) return list;
  const wanted = key.toLowerCase();
  return list.filter((item) => textOf(item)?.toLowerCase().includes(wanted));
}
