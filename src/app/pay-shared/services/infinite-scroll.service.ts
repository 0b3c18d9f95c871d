import { inject, Service } from '@angular/core';
import { CustomerSession, patch } from '@quorvin-mobile/utility';
import { BehaviorSubject, fromEvent, merge, Observable, ignoreElements, tap } from 'rxjs';

/** How near the end counts as the end, in pixels. */
const NEAR = 70;
const START = { records: 50, page: 0, offset: 1, matchedRecords: 0 };

/** For a screen that pages by hand: where its list stands, and when the customer has reached the end. */
@Service()
export class InfiniteScrollService {
  private readonly session = inject(CustomerSession);

  /** The end has just been reported: the next report says that it is over. */
  loading = false;
  readonly scrolledToEnd = new BehaviorSubject(false);
  /** `offset` is the place of the next record, counted from 1. */
  readonly paginationInfo = this.session.state(() => START);
  readonly renderedData = this.session.state<unknown[]>(() => []);

  resetPageInfo(): void {
    this.renderedData.set([]);
    this.paginationInfo.set(START);
  }

  increasePage(): void {
    const { page } = this.paginationInfo();
    patch(this.paginationInfo, { page: page + 1, offset: this.renderedData().length + 1 });
  }

  /** Listens to the element for as long as somebody listens here. */
  getDataWithScroll(element: HTMLElement): Observable<boolean> {
    const reports = fromEvent(element, 'scroll').pipe(
      tap(() => this.report(element)),
      ignoreElements(),
    );
    return merge(this.scrolledToEnd, reports);
  }

  private report({ clientHeight, scrollHeight, scrollTop }: HTMLElement): void {
    this.loading = !this.loading && scrollHeight - clientHeight <= scrollTop + NEAR;
    this.scrolledToEnd.next(this.loading);
  }
}
