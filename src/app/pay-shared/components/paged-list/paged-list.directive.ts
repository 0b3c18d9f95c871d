import { afterRenderEffect, Directive, ElementRef, inject, input } from '@angular/core';
import { PagedList } from './paged-list';

/** On the element that scrolls: asks for the next page one screen before the end. */
@Directive({
  selector: '[payPagedList]',
  host: { '(scroll)': 'askInTime()', '(window:resize)': 'fill()' },
})
export class PagedListDirective {
  private readonly body = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private lastPosition = 0;

  /** The list that the element shows. */
  readonly payPagedList = input.required<PagedList<unknown>>();

  constructor() {
    afterRenderEffect(() => this.fill());
  }

  /** Only on the way down: rows that go away also move the list. */
  protected askInTime(): void {
    const { scrollTop, clientHeight } = this.body;
    const goesDown = scrollTop > this.lastPosition;
    this.lastPosition = scrollTop;
    if (goesDown && this.heightBelow() <= clientHeight) this.payPagedList().next();
  }

  /** Where nothing is left below, nobody can scroll for more. A page that has failed waits for the customer. */
  protected fill(): void {
    const list = this.payPagedList();
    if (list.isLoading() || list.error() || !this.body.clientHeight) return;
    if (this.heightBelow() < 1) list.next();
  }

  private heightBelow(): number {
    const { scrollHeight, clientHeight, scrollTop } = this.body;
    return scrollHeight - clientHeight - scrollTop;
  }
}
