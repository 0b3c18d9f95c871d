import { WritableSignal } from '@angular/core';

/** Changes some members of a record held in a signal. */
export function patch<T extends object>(record: WritableSignal<T>, members: Partial<T>): void {
  record.update((last) => ({ ...last, ...members }));
}
