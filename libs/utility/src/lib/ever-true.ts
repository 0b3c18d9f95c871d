import { linkedSignal, Signal } from '@angular/core';

/** For a sheet that is built when it first opens, and has to stay for its way out. */
export const everTrue = (isOpen: Signal<boolean>): Signal<boolean> =>
  linkedSignal<boolean, boolean>({
    source: isOpen,
    computation: (open, last) => open || !!last?.value,
  });
