import { afterRenderEffect, computed, linkedSignal, Signal } from '@angular/core';

const PART = 10;
/** More rows than a screen shows, or the list would ask for a further page; no more than a slow phone draws at once. */
const FIRST = 2;

/**
 * A long list in parts, each a `.rows-part`: hundreds of single rows would slow the browser down. The
 * first parts of a page are in view at once, the others follow one by one.
 */
export function rowParts<T>(rows: Signal<T[]>): Signal<T[][]> {
  const parts = computed(() =>
    rows().flatMap((_, index, all) => (index % PART ? [] : [all.slice(index, index + PART)])),
  );
  const drawn = linkedSignal<T[][], number>({
    source: parts,
    computation: ({ length }, last) =>
      Math.min(length, FIRST + (last?.source.length ? last.value : 0)),
  });
  afterRenderEffect(() => {
    if (drawn() < parts().length) setTimeout(() => drawn.update((count) => count + 1));
  });
  return computed(() => parts().slice(0, drawn()));
}
