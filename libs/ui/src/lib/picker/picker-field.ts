import {
  booleanAttribute,
  computed,
  Directive,
  input,
  linkedSignal,
  output,
  Signal,
  signal,
} from '@angular/core';
import { translate } from '@ngx-translate/core';
import { kitTexts, REQUIRED } from '../kit-texts';
import type { Loading } from '../list-face/list-face.component';
import type { Reader } from './list-sheet';
import type { PickerTheme } from './picker-box.component';

/** A field that shows one item of a list and opens the list on a tap. */
@Directive()
export abstract class PickerField<T> {
  /** What there is to choose from. */
  readonly list = input<readonly T[] | null | undefined>([]);
  /** Where it comes from, for what shows while it loads and when it can't be had. */
  readonly source = input<Loading>();
  /** The chosen item. */
  readonly inputModel = input<T | null>();
  /** What is chosen here; it stays above the choice. */
  readonly placeholder = input('');
  /** The name of the entry within its form. */
  readonly name = input('');
  /** The look of the closed field. */
  readonly themeClass = input<PickerTheme>('');
  /** The form can't do without it. */
  readonly required = input(false, { transform: booleanAttribute });
  /** The screen's verdict on its whole form: false shows what is missing. */
  readonly formValidity = input(false, { transform: booleanAttribute });
  /** Offers a search box over the list. */
  readonly hasSearch = input(true, { transform: booleanAttribute });
  /** Shows the items' pictures. */
  readonly hasIcon = input(true, { transform: booleanAttribute });
  /** Shows the items' codes as well. */
  readonly displayCodeValue = input(false, { transform: booleanAttribute });
  /** Comes for every tap on an item, also for the chosen one; screens reload what depends on it. */
  readonly inputModelChange = output<T>();

  protected readonly isOpen = signal(false);
  protected readonly chosen = linkedSignal(() => this.inputModel());
  protected readonly shown = computed(() => {
    const item = this.chosen();
    return item ? this.read(item) : {};
  });
  private readonly requiredText = kitTexts(REQUIRED);
  private readonly label: Signal<string> = translate(this.placeholder);
  protected readonly error = computed(() => {
    const lacksChoice = this.required() && !this.formValidity() && !this.shown().code;
    return lacksChoice ? this.requiredText()(this.label()) : '';
  });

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
