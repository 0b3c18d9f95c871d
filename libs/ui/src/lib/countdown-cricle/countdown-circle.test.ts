/*
 * Runs the countdown ring on a fake clock and records the events it raises, in order. `show` must
 * come first in a test: it installs the clock, creates `ring` and empties `told`. `pass` then
 * moves the time on.
 */
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { CountdownCircleComponent, OTP_COUNTER } from '.';

describe('the countdown ring', () => {
  let ring: ComponentFixture<CountdownCircleComponent>;
  let told: string[];

  function show(inputs: Record<string, unknown>): void {
    vi.useFakeTimers();
    TestBed.configureTestingModule({
      providers: [provideTranslateService(), { provide: OTP_COUNTER, useValue: 120 }],
    });
    ring = TestBed.createComponent(CountdownCircleComponent);
    // Inputs go in before the first tick, because `ngOnInit` reads `duration` just once.
    for (const [name, value] of Object.entries(inputs)) ring.componentRef.setInput(name, value);
    told = [];
    for (const event of ['durationEnded', 'notify', 'resendOtp'] as const)
      ring.componentInstance[event].subscribe(() => told.push(event));
    TestBed.tick();
  }

  // The clock jumps ahead without running a timer, as in a sleeping phone; only the last second is
  // really ticked through. `pass(49)` is a jump of 48 seconds and one second of ticks.
  function pass(seconds: number): void {
    vi.setSystemTime(Date.now() + (seconds - 1) * 1000);
    vi.advanceTimersByTime(1000);
    TestBed.tick();
  }

  const text = (selector: string) =>
    (ring.nativeElement as HTMLElement).querySelector(selector)?.textContent;

  afterEach(() => vi.useRealTimers());

  it.each([
    [undefined, '02:00'],
    [0, '02:00'],
    [5, '05:00'],
  ])('of %s minutes starts at %s', (duration, start) => {
    show({ duration });
    expect(text('time')).toBe(start);
  });

  it('tells its marks and its end in every round', () => {
    show({ duration: 1, notifyAt: [10] });
    // 11 seconds are left, one short of the mark.
    pass(49);
    expect(told).toEqual([]);
    pass(1);
    expect(told).toEqual(['notify']);
    pass(10);
    expect(told).toEqual(['notify', 'durationEnded']);
    (ring.nativeElement as HTMLElement).querySelector<HTMLElement>('.resend')?.click();
    TestBed.tick();
    expect(text('time')).toBe('01:00');
    pass(50);
    pass(10);
    expect(told.slice(2)).toEqual(['resendOtp', 'notify', 'durationEnded']);
  });

  it('tells a mark that the phone slept over', () => {
    show({ duration: 1, notifyAt: [10] });
    // The ring sees 60 and then 5 seconds left, never 10 itself; the mark counts because it lies
    // between the two.
    pass(55);
    expect(told).toEqual(['notify']);
  });

  it('offers no new code while a beneficiary is activated', () => {
    show({ duration: 1, beneficiaryActivation: true });
    pass(70);
    expect(told).toEqual(['durationEnded']);
    expect(text('time')).toBe('00:00');
    expect(text('.resend')).toBeUndefined();
  });
});
