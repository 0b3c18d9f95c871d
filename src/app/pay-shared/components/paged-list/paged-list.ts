import { whenAnswered } from '@quorvin-mobile/utility';
import { computed, DestroyRef, inject, signal } from '@angular/core';
import { Observable, Subscription } from 'rxjs';

/** What the bank says beside a page's rows. It counts the records of all pages, sometimes in a text. */
export type Counted = { paginationInfo?: { matchedRecords?: number | string } };

/** 0 when the bank has not said it. */
export const matchedRecordsOf = ({ paginationInfo }: Counted): number =>
  parseInt(String(paginationInfo?.matchedRecords)) || 0;

/** `total` counts the rows of all pages. */
export type Page<T> = { rows: T[]; total: number };

/**
 * A list that the bank hands out page by page: one at a time, and after a failure the same one again.
 * `payPagedList` asks for the next one in time, `qo-list-face` stands at its end.
 */
export class PagedList<T> {
  readonly rows = signal<T[]>([]);
  readonly isLoading = signal(false);
  private readonly hasFailed = signal(false);
  readonly error = computed(() => (this.hasFailed() ? new Error() : undefined));
  readonly hasFace = computed(() => this.isLoading() || this.hasFailed() || !this.rows().length);

  private query?: Subscription;
  private offset = 1;
  private total = 1;

  /** `ask` takes the position of the page's first row, counted from 1. It ends without a page when the bank refuses. */
  constructor(
    private readonly size: number,
    private readonly ask: (offset: number) => Observable<Page<T>>,
  ) {
    inject(DestroyRef).onDestroy(() => this.query?.unsubscribe());
  }

  /** From the first page on: what is wanted may have changed. */
  restart(): void {
    this.query?.unsubscribe();
    this.rows.set([]);
    this.offset = this.total = 1;
    this.next();
  }

  next(): void {
    if (this.isLoading() || this.offset > this.total) return;
    this.isLoading.set(true);
    this.hasFailed.set(true);
    this.query = this.ask(this.offset).subscribe(whenAnswered((page) => this.take(page)));
    this.query.add(() => this.isLoading.set(false));
  }

  reload(): void {
    this.next();
  }

  /** Rows that the bank has put before the first one since. */
  precede(rows: T[]): void {
    this.offset += rows.length;
    this.total += rows.length;
    this.rows.update((shown) => [...rows, ...shown]);
  }

  private take({ rows, total }: Page<T>): void {
    this.hasFailed.set(false);
    this.total = total;
    this.offset += this.size;
    this.rows.update((shown) => [...shown, ...rows]);
  }
}
