import {
  booleanAttribute,
  computed,
  Directive,
  input,
  linkedSignal,
  output,
  signal,
} from '@angular/core';
import type { Reader } from './list-sheet';

/** A field that shows one item of a list and opens the list on a tap. */
@Directive()
export abstract class PickerField<T> {
  readonly list = input<readonly T[] | null | undefined>([]);
  readonly inputModel = input<T | null>();
  readonly placeholder = input('');
  readonly name = input('');
  readonly themeClass = input('');
  readonly required = input(false, { transform: booleanAttribute });
  readonly formValidity = input(false, { transform: booleanAttribute });
  readonly hasSearch = input(true, { transform: booleanAttribute });
  readonly hasIcon = input(true, { transform: booleanAttribute });
  readonly displayCodeValue = input(false, { transform: booleanAttribute });
  /** Comes for every tap on an item, also for the chosen one; screens reload what depends on it. */
  readonly inputModelChange = output<T>();

  protected readonly isOpen = signal(false);
  protected readonly chosen = linkedSignal(() => this.inputModel());
  protected readonly shown = computed(() => {
    const item = this.chosen();
    return item ? this.read(item) : {};
  });
  protected readonly lacksChoice = computed(
    () => this.required() && !this.formValidity() && !this.shown().code,
  );

  protected abstract readonly read: Reader<T>;

  openModal(isOpen: boolean): void {
    this.isOpen.set(isOpen);
  }

  protected getResult(item: T): void {
    this.chosen.set(item);
    this.inputModelChange.emit(item);
  }

  protected modalCanceled(isCanceled: boolean): void {
    if (isCanceled) this.openModal(false);
  }
}
