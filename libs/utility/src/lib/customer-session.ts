import { Service, signal, WritableSignal } from '@angular/core';
import { Subject } from 'rxjs';

const OPEN_MARK = 'logged-in';

/**
 * Everything that belongs to the logged-in customer hangs on this one session.
 * A value declared through `state` goes back to its start value by itself when the session ends.
 */
@Service()
export class CustomerSession {
  private readonly resets: (() => void)[] = [];

  /** For what lies over the screens: the way to the login does not take it away. */
  readonly ended = new Subject<void>();
  /** Answers to the requests under way no longer count: their streams end. */
  readonly answersDropped = new Subject<void>();

  /** Whether a login has succeeded in this run. A reload in a browser keeps it, a new start does not. */
  get isOpen(): boolean {
    return sessionStorage.getItem(OPEN_MARK) === 'true';
  }

  /**
   * Declares a value about the customer. For services only: a declaration lives as long as the application.
   * `initial` receives the last value, for the rare member that outlives a session.
   */
  state<T>(initial: (last?: T) => T): WritableSignal<T> {
    const value = signal(initial());
    this.resets.push(() => value.set(initial(value())));
    return value;
  }

  /** Called by a successful login or registration, before it writes anything about the customer. */
  open(): void {
    this.forget();
    sessionStorage.setItem(OPEN_MARK, 'true');
  }

  /** Logout, a session that the bank refused, an unlinked phone. */
  end(): void {
    sessionStorage.removeItem(OPEN_MARK);
    this.forget();
    this.ended.next();
  }

  /** The customer's values stay. */
  dropAnswers(): void {
    this.answersDropped.next();
  }

  private forget(): void {
    this.dropAnswers();
    for (const reset of this.resets) reset();
  }
}
