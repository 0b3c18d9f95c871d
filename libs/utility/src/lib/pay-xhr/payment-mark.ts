import { Service } from '@angular/core';
import { newKey } from './one-request';

const MARK = 'paymentUnderWay';

/**
 * Stands in the local storage from the sending of a payment until the customer has read how it ended, or
 * that nobody knows: the page may be reloaded meanwhile, and a phone ends applications as it likes.
 */
@Service()
export class PaymentMark {
  private release?: () => void;

  set(): void {
    localStorage.setItem(MARK, newKey());
    const removed = new Promise<void>((resolve) => (this.release = resolve));
    // Tells other tabs that this one still waits. The browser gives the lock back when the page ends.
    void navigator.locks?.request(MARK, () => removed);
  }

  remove(): void {
    localStorage.removeItem(MARK);
    this.release?.();
  }

  /** Whether the page that sent a payment has ended too early. Answers when no other tab waits any more. */
  async isLeftBehind(): Promise<boolean> {
    const mark = localStorage.getItem(MARK);
    if (mark) await navigator.locks?.request(MARK, () => undefined);
    return !!mark && localStorage.getItem(MARK) === mark;
  }
}
