import { inject, Service } from '@angular/core';
import { defer, EMPTY, Observable, tap } from 'rxjs';
import { newKey } from './one-request';
import type { CallOptions } from './pay-xhr.service';
import { XhrHost } from './xhr-host';

/** What the customer reads of a payment whose end nobody knows, and where it shows. */
export type Lost = Pick<CallOptions, 'whenLost' | 'shownAt'>;

/** Nobody here knows whether the bank has paid, or done what else it was asked. The customer is told. */
export class UnconfirmedPayment extends Error {
  /**
   * After the end of a session its data are gone, and the login opens: nobody leads on then. `read` answers
   * the customer's OK.
   */
  constructor(
    readonly isInside = true,
    readonly read: Observable<unknown> = EMPTY,
  ) {
    super();
  }
}

/** In the name of each entry the number of the wallet follows, and a key of the payment's own. */
export const PAYMENT_MARK = 'paymentUnderWay';

/**
 * Stands in the local storage from the sending of a payment until the customer has read how it ended, or
 * that nobody knows: the page may be reloaded meanwhile, and a phone ends applications as it likes. The
 * page that has yet to tell it holds a lock of the same name, which the browser gives on when the page ends.
 */
@Service()
export class PaymentMark {
  private readonly host = inject(XhrHost);
  /** This page tells their end by itself. A browser without locks doesn't say so. */
  private readonly ofThisPage = new Set<string>();

  /** The same stream, with a mark from its start until the customer has read how it has ended. */
  during<T>(payment: Lost, reply: Observable<T>): Observable<T> {
    return defer(() => {
      const remove = this.set(payment);
      return reply.pipe(
        tap({
          next: remove,
          error: (failure) =>
            failure instanceof UnconfirmedPayment ? failure.read.subscribe(remove) : remove(),
        }),
      );
    });
  }

  /** Answers what takes the mark away. */
  private set({ whenLost, shownAt }: Lost): () => void {
    const mark = this.own() + newKey();
    let release = (): void => undefined;
    const removed = new Promise<void>((resolve) => (release = resolve));
    // First the lock: another tab must not find the mark without it.
    void navigator.locks?.request(mark, () => removed);
    this.ofThisPage.add(mark);
    try {
      localStorage.setItem(mark, JSON.stringify({ whenLost, shownAt }));
    } catch {
      // The storage is full. The payment goes on without its mark.
    }
    return () => {
      localStorage.removeItem(mark);
      release();
    };
  }

  /** Has each payment of this wallet told whose page has ended too early, by one page at a time. */
  takeOver(tell: (lost: Lost) => Observable<unknown>): void {
    const left = Object.keys(localStorage).filter(
      (key) => key.startsWith(this.own()) && !this.ofThisPage.has(key),
    );
    for (const mark of left) {
      const take = async (): Promise<void> => {
        // In Firefox a tab learns what another one has removed a little later than that it gets the lock.
        await new Promise((later) => setTimeout(later, 300));
        // Nobody would read it in a tab behind; the one in front waits for the lock, too.
        if (document.hidden) return;
        const lost = localStorage.getItem(mark);
        // Somebody else may have logged in since.
        if (!lost || !mark.startsWith(this.own())) return;
        await new Promise((read) => tell(JSON.parse(lost) as Lost).subscribe(read));
        localStorage.removeItem(mark);
      };
      void (navigator.locks?.request(mark, take) ?? take());
    }
  }

  private own(): string {
    return `${PAYMENT_MARK}.${this.host.walletNumber}.`;
  }
}
