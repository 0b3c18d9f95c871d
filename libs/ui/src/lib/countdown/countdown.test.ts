/*
 * Checks on a fake clock that a countdown follows the time of day, stops its timer at zero and can
 * start again.
 */
import { TestBed } from '@angular/core/testing';
import { Countdown } from './countdown';

afterEach(() => vi.useRealTimers());

it('counts the time in which the phone slept', () => {
  vi.useFakeTimers();
  const countdown = TestBed.runInInjectionContext(() => new Countdown());
  countdown.start(120);
  expect(countdown.text()).toBe('02:00');
  vi.advanceTimersByTime(18_000);
  expect(countdown.text()).toBe('01:42');
  // Ten minutes pass without a tick; the next one finds the end behind it.
  vi.setSystemTime(Date.now() + 600_000);
  vi.advanceTimersByTime(250);
  expect(countdown.text()).toBe('00:00');
  expect(vi.getTimerCount()).toBe(0);
  countdown.start(5);
  expect(countdown.left()).toBe(5);
});
