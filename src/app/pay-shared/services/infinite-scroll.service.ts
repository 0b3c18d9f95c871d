import { Service } from '@angular/core';
import { BehaviorSubject, fromEvent, ignoreElements, merge, Observable, tap } from 'rxjs';

type PaginationInfo = { records: number; page: number; offset: number; matchedRecords: number };

/** In pixels. */
const NEAR_THE_END = 70;

/** Counts the pages of a list whose screen asks for them itself; a `PagedList` does both. */
@Service()
export class InfiniteScrollService {
  /** Set by the scroll that has reached the end, cleared by the next one. */
  loading = false;
  readonly scrolledToEnd = new BehaviorSubject(false);
  paginationInfo?: PaginationInfo;
  renderedData?: unknown[];

  resetPageInfo(): void {
    this.renderedData = [];
    this.paginationInfo = { records: 50, page: 0, offset: 1, matchedRecords: 0 };
  }

  increasePage(): void {
    if (!this.paginationInfo) this.resetPageInfo();
    const info = this.paginationInfo!;
    this.paginationInfo = {
      ...info,
      page: info.page + 1,
      offset: (this.renderedData?.length ?? 0) + 1,
    };
  }

  /** Tells at each scroll whether the end has just been reached, for as long as somebody listens. */
  getDataWithScroll(page: HTMLElement): Observable<boolean> {
    const scrolls = fromEvent(page, 'scroll').pipe(
      tap(() => this.look(page)),
      ignoreElements(),
    );
    return merge(this.scrolledToEnd, scrolls);
  }

  private look({ scrollHeight, clientHeight, scrollTop }: HTMLElement): void {
    const isAtEnd = scrollHeight - clientHeight <= scrollTop + NEAR_THE_END;
    this.loading = isAtEnd && !this.loading;
    this.scrolledToEnd.next(this.loading);
  }
}
