import { signal } from '@angular/core';
import { Observable, Subscription } from 'rxjs';

/** A list that hangs on a choice: asked for once the choice is made, and shown by `qo-list-face` like any other. */
export class AskedList {
  readonly isLoading = signal(false);
  readonly error = signal<Error | undefined>(undefined);
  private request = Subscription.EMPTY;

  /** `ask` sends the request, keeps what it brings, and fails without it. */
  constructor(private readonly ask: () => Observable<unknown>) {
    this.reload();
  }

  reload(): void {
    this.stop();
    this.isLoading.set(true);
    this.error.set(undefined);
    this.request = this.ask().subscribe({
      // The request layer has told the customer
      error: (failure: Error) => {
        this.error.set(failure);
        this.isLoading.set(false);
      },
      complete: () => this.isLoading.set(false),
    });
  }

  /** The answer would be too late. */
  stop(): void {
    this.request.unsubscribe();
  }
}
