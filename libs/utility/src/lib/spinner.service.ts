import { Service } from '@angular/core';
import { BehaviorSubject } from 'rxjs';

/** Counts the busy indicators that are started; the overlay shows while the count is above 0. */
@Service()
export class SpinnerService {
  readonly visible$ = new BehaviorSubject(false);
  spinnersCount = 0;

  start(): void {
    this.spinnersCount++;
    this.visible$.next(true);
  }

  stop(): void {
    this.spinnersCount = Math.max(0, this.spinnersCount - 1);
    if (this.spinnersCount === 0) this.visible$.next(false);
  }

  forceHide(): void {
    this.spinnersCount = 1;
    this.stop();
  }
}
