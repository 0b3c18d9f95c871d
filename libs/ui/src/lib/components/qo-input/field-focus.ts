import {
  DestroyRef,
  Directive,
  inject,
  InjectionToken,
  signal,
  WritableSignal,
} from '@angular/core';
import { afterPress } from './after-press';

/** True while a text field has the focus. The application gives its own signal and makes room for the keyboard. */
export const FIELD_FOCUS = new InjectionToken<WritableSignal<boolean>>('field focus', {
  factory: () => signal(false),
});

/** On every entry that brings up the phone's keyboard. */
@Directive({
  selector: '[qoFieldFocus]',
  host: { '(focus)': 'enter()', '(blur)': 'leave()' },
})
export class FieldFocusDirective {
  private readonly fieldFocus = inject(FIELD_FOCUS);
  private hasFocus = false;

  constructor() {
    // An entry that goes while it has the focus does not always lose it first.
    inject(DestroyRef).onDestroy(() => this.hasFocus && this.fieldFocus.set(false));
  }

  protected enter(): void {
    this.hasFocus = true;
    this.fieldFocus.set(true);
  }

  protected leave(): void {
    this.hasFocus = false;
    afterPress(() => this.fieldFocus.set(!!document.activeElement?.matches('[qoFieldFocus]')));
  }
}
