import { afterRenderEffect, computed, linkedSignal, Signal } from '@angular/core';

const PART = 25;
const FIRST = 2;

/**
 * A long list in parts, each a `.rows-part`: hundreds of single rows would slow the browser down. The
 * first parts are in view at once, the others follow one by one. A further page comes whole: a list that
 * has not grown by it would ask for the next.
 */
export function rowParts<T>(rows: Signal<T[]>): Signal<T[][]> {
  const parts = computed(() =>
    rows().flatMap((_, index, all) => (index % PART ? [] : [all.slice(index, index + PART)])),
  );
  const drawn = linkedSignal<T[][], number>({
    source: parts,
    computation: ({ length }, last) => (last?.source.length ? length : FIRST),
  });
  afterRenderEffect(() => {
    if (drawn() < parts().length) setTimeout(() => drawn.update((count) => count + 1));
  });
  return computed(() => parts().slice(0, drawn()));
}
