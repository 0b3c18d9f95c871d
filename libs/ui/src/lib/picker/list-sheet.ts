import {
  afterRenderEffect,
  booleanAttribute,
  computed,
  Directive,
  ElementRef,
  input,
  linkedSignal,
  output,
  Signal,
  signal,
  viewChild,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconButtonComponent } from '../icon/icon-button.component';
import { CLOSE, kitTexts } from '../kit-texts';
import { ListFaceComponent, Loading } from '../list-face/list-face.component';
import { SearchComponent } from '../search/search.component';
import { atRest } from '../sheet/at-rest';
import { ModalDirective } from '../sheet/modal.directive';

/** More rows than any phone shows. Long lists grow by as many while they are scrolled. */
const ROWS_AT_ONCE = 40;

export const LIST_SHEET_PARTS = [
  IconButtonComponent,
  ListFaceComponent,
  ModalDirective,
  SearchComponent,
  TranslatePipe,
];

/** What a picker shows of an item. */
export type Reader<T> = (item: T) => { text?: string; code?: string; icon?: string };

type ListFilter<T> = {
  transform(list: readonly T[] | null | undefined, key: string): readonly T[] | null | undefined;
};

const LOADED: Loading = { isLoading: signal(false), error: signal(undefined), reload: () => false };

let count = 0;

/** A list over the whole screen, with a search box. Its subclasses say what their items are made of. */
@Directive()
export abstract class ListSheet<T> {
  /** What there is to choose from. */
  readonly list = input<readonly T[] | null | undefined>([]);
  /** Where it comes from: shown while there is nothing to choose from. */
  readonly source = input<Loading>();
  /** Opens and closes the layer. */
  readonly openModal = input(false, { transform: booleanAttribute });
  /** Offers a search box. */
  readonly hasSearch = input(false, { transform: booleanAttribute });
  /** Keeps a column for the items' pictures. */
  readonly hasIcon = input(true, { transform: booleanAttribute });
  /** Shows each item's code behind its text. */
  readonly displayCodeValue = input(false, { transform: booleanAttribute });
  readonly result = output<T>();
  readonly modalCanceled = output<true>();

  /** Both stay empty unless a subclass lets the screen set them. */
  readonly title: Signal<string | null | undefined> = signal('');
  readonly theme: Signal<string> = signal('');

  protected readonly id = `list-sheet-${++count}`;
  protected readonly texts = kitTexts({
    en: {
      title: 'Please select',
      search: 'Search',
      close: CLOSE.en,
      failed: 'The list could not be loaded',
      empty: 'There is nothing to choose here',
      notFound: 'No results',
    },
    ar: {
      title: 'الرجاء الاختيار',
      search: 'بحث',
      close: CLOSE.ar,
      failed: 'تعذر تحميل القائمة',
      empty: 'لا توجد خيارات هنا',
      notFound: 'لا توجد نتائج',
    },
  });
  protected readonly filterKey = signal('');
  protected readonly found = computed(
    () => this.filter.transform(this.list(), this.filterKey()) ?? [],
  );
  /** Only a list without entries can have failed: a search that finds none offers no "try again". */
  protected readonly state = computed(() => (!this.list()?.length && this.source()) || LOADED);
  private readonly limit = linkedSignal({
    source: () => [this.found(), this.isDrawn()],
    computation: () => ROWS_AT_ONCE,
  });
  protected readonly rows = computed(() => this.found().slice(0, this.limit()));
  /** Closed, it stays until it has moved out: `animate.leave` would cost every first load 3 kB. */
  protected readonly isDrawn = linkedSignal<boolean, boolean>({
    source: this.openModal,
    computation: (open, last) => open || !!last?.value,
  });
  private readonly layer = viewChild<ElementRef<HTMLElement>>('layer');
  private readonly scroller = viewChild<ElementRef<HTMLElement>>('scroller');

  protected abstract readonly filter: ListFilter<T>;
  protected abstract readonly read: Reader<T>;

  constructor() {
    afterRenderEffect(() => {
      const layer = this.layer()?.nativeElement;
      if (!layer || this.openModal()) return;
      if (!layer.getAnimations().length) this.isDrawn.set(false);
      else void atRest(layer).then(() => this.isDrawn.set(this.openModal()));
    });
  }

  sendResult(item: T): void {
    this.result.emit(item);
    this.modalCanceled.emit(true);
  }

  cancelModal(): void {
    this.modalCanceled.emit(true);
  }

  protected narrow(key: string): void {
    this.filterKey.set(key);
    this.scroller()?.nativeElement.scrollTo?.(0, 0);
  }

  protected grow({ scrollTop, clientHeight, scrollHeight }: HTMLElement): void {
    const nearTheEnd = scrollTop + 3 * clientHeight > scrollHeight;
    if (nearTheEnd && this.limit() < this.found().length)
      this.limit.update((limit) => limit + ROWS_AT_ONCE);
  }
}
