import { computed, DestroyRef, inject, signal } from '@angular/core';

const TICK = 250;

/**
 * Counts down by the clock, not by ticks: the phone may sleep meanwhile.
 * For fields of a component; the counting ends with it.
 */
export class Countdown {
  private readonly end = signal(0);
  private readonly now = signal(0);
  private timer?: ReturnType<typeof setInterval>;

  /** In seconds. */
  readonly left = computed(() => Math.max(0, Math.ceil((this.end() - this.now()) / 1000)));
  /** Such as "01:42". */
  readonly text = computed(() =>
    [Math.floor(this.left() / 60), this.left() % 60]
      .map((part) => String(part).padStart(2, '0'))
      .join(':'),
  );

  constructor() {
    inject(DestroyRef).onDestroy(() => clearInterval(this.timer));
  }

  start(seconds: number): void {
    clearInterval(this.timer);
    this.now.set(Date.now());
    this.end.set(this.now() + seconds * 1000);
    this.timer = setInterval(() => {
      this.now.set(Date.now());
      if (!this.left()) clearInterval(this.timer);
    }, TICK);
  }
}
