import { InjectionToken, signal, WritableSignal } from '@angular/core';

/** True while a text field has the focus. The application gives its own signal and makes room for the keyboard. */
export const FIELD_FOCUS = new InjectionToken<WritableSignal<boolean>>('field focus', {
  factory: () => signal(false),
});
