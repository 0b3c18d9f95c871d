import { computed, DestroyRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { CallManner, endWhenRefused, whenAnswered } from '@quorvin-mobile/utility';
import { exhaustMap, filter, interval, Observable, Subscription, take } from 'rxjs';

/** In milliseconds. A payment may take a minute to appear, and some take longer. */
const LOOK_EVERY = 5000;
const LOOKS = 24;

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
  private starts = 0;
  private offset = 1;
  private total = 1;

  /**
   * `ask` takes the position of the page's first row, counted from 1. It ends without a page when the bank
   * refuses. By `keyOf` a row is known that is there already.
   */
  constructor(
    private readonly size: number,
    private readonly ask: (offset: number, manner?: CallManner) => Observable<Page<T>>,
    keyOf: (row: T) => unknown,
  ) {
    inject(DestroyRef).onDestroy(() => this.query?.unsubscribe());
    const { awaitsPayment } = (history.state ?? {}) as { awaitsPayment?: boolean };
    if (awaitsPayment) this.lookForPayment(keyOf);
  }

  /** From the first page on: what is wanted may have changed. */
  restart(): void {
    this.query?.unsubscribe();
    this.starts++;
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

  /** Whoever was led here because nobody knew the end of a payment would pay again if it never came into view. */
  private lookForPayment(keyOf: (row: T) => unknown): void {
    interval(LOOK_EVERY)
      .pipe(
        take(LOOKS),
        filter(() => !this.hasFailed()),
        exhaustMap(() => {
          const { starts } = this;
          // "Try again later" would be taken for the end of the payment.
          return this.ask(1, { spinEnabled: false, isSilent: true }).pipe(
            filter(() => this.starts === starts),
            endWhenRefused,
          );
        }),
        takeUntilDestroyed(),
      )
      .subscribe(({ rows }) => {
        const known = new Set(this.rows().map(keyOf));
        this.precede(rows.filter((row) => !known.has(keyOf(row))));
      });
  }

  /** The bank puts what is new before the first row. */
  private precede(added: T[]): void {
    this.offset += added.length;
    this.total += added.length;
    this.rows.update((shown) => [...added, ...shown]);
  }

  private take({ rows, total }: Page<T>): void {
    this.hasFailed.set(false);
    this.total = total;
    this.offset += this.size;
    this.rows.update((shown) => [...shown, ...rows]);
  }
}
