import { inject } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { LocaleService } from '@quorvin-mobile/utility';
import { BehaviorSubject } from 'rxjs';
import { provideFrame } from '../../../../utility/src/lib/testing/frame';
import { Alert, AlertComponent, PayAlertService } from '.';

describe('the toasts', () => {
  let toasts: PayAlertService;
  let host: HTMLElement;

  beforeEach(() => {
    vi.useFakeTimers();
    TestBed.configureTestingModule({
      providers: [
        provideFrame(),
        provideRouter([
          { path: 'guarded', canActivate: [() => inject(Router).parseUrl('/2')], children: [] },
          { path: '**', children: [] },
        ]),
        { provide: LocaleService, useValue: { direction$: new BehaviorSubject('rtl') } },
      ],
    });
    toasts = TestBed.inject(PayAlertService);
    toasts.success('nobody listens yet');
    host = TestBed.createComponent(AlertComponent).nativeElement as HTMLElement;
    TestBed.tick();
  });

  afterEach(() => vi.useRealTimers());

  function shown(): string[] {
    TestBed.tick();
    return [...host.querySelectorAll('.alert-message')].map(({ textContent }) => textContent);
  }

  it.each<[string, Partial<Alert>, number]>([
    ['no navigation', {}, 0],
    ['one navigation', { keepAfterRouteChange: true }, 1],
  ])('outlive %s', async (_, options, navigations) => {
    toasts.error('x', options);
    for (let count = 0; count <= navigations; count++) {
      expect(shown()).toEqual(['x']);
      await TestBed.inject(Router).navigateByUrl(`/${count}`);
    }
    expect(shown()).toEqual([]);
  });

  it('outlive a navigation that another one takes over, or a guard leads on', async () => {
    const router = TestBed.inject(Router);
    toasts.error('x', { keepAfterRouteChange: true });
    void router.navigateByUrl('/1');
    await router.navigateByUrl('/guarded');
    expect(router.url).toBe('/2');
    expect(shown()).toEqual(['x']);
    await router.navigateByUrl('/3');
    expect(shown()).toEqual([]);
  });

  it('close by themselves or by hand, each for itself', () => {
    toasts.success('first', { autoClose: true });
    toasts.warn('second');
    toasts.success('third', { autoClose: true });
    TestBed.tick();
    host.querySelector<HTMLElement>('button')?.click();
    vi.advanceTimersByTime(250);
    expect(shown()).toEqual(['second', 'third']);
    vi.advanceTimersByTime(2999);
    expect(shown()).toEqual(['second', 'third']);
    vi.advanceTimersByTime(1);
    expect(shown()).toEqual(['second']);
  });

  it('say the same thing once, until it has gone', () => {
    for (const message of ['failed', 'failed', 'locked', 'failed'])
      toasts.error(message, { autoClose: true });
    expect(shown()).toEqual(['failed', 'locked']);
    vi.advanceTimersByTime(3000);
    toasts.error('failed');
    vi.advanceTimersByTime(250);
    expect(shown()).toEqual(['failed']);
  });

  it('go with the next screen or success when they stood at the last press', async () => {
    const kept = { keepAfterRouteChange: true };
    const router = TestBed.inject(Router);
    toasts.error('refused', kept);
    document.body.click();
    toasts.success('deleted', kept);
    expect(shown()).toEqual(['deleted']);
    await router.navigateByUrl('/next');
    expect(shown()).toEqual(['deleted']);
    toasts.error('refused', kept);
    document.body.click();
    await router.navigateByUrl('/last');
    expect(shown()).toEqual([]);
  });

  it('stay as long as they need', () => {
    const long = 'Nine words of an error take more than three seconds';
    toasts.error(long, { autoClose: true });
    toasts.success(long, { autoClose: true });
    toasts.error('failed', { autoClose: true });
    vi.advanceTimersByTime(2000);
    toasts.error('failed', { autoClose: true });
    vi.advanceTimersByTime(2900);
    expect(shown()).toEqual([long, 'failed']);
    vi.advanceTimersByTime(60_000);
    expect(shown()).toEqual([long]);
  });

  it.each([
    ['a long refusal goes by itself when the customer leaves its screen', 250, false],
    ['a long refusal stays where it has led', 0, true],
  ])('%s', async (_, stoodFor, stays) => {
    const long = 'Nine words of an error take more than three seconds';
    toasts.error(long, { autoClose: true, keepAfterRouteChange: true });
    TestBed.tick();
    vi.advanceTimersByTime(stoodFor);
    await TestBed.inject(Router).navigateByUrl('/next');
    expect(shown()).toEqual([long]);
    vi.advanceTimersByTime(10_000);
    expect(shown()).toEqual(stays ? [long] : []);
  });

  it('are read out once the focus rests, each by its own region, and the same words anew', () => {
    const isHeard = (): boolean[] =>
      [...host.querySelectorAll('[role]')].map(
        (region) => !!region.querySelector(':not([aria-hidden])'),
      );
    const wait = (milliseconds: number): boolean[] => {
      TestBed.tick();
      vi.advanceTimersByTime(milliseconds);
      TestBed.tick();
      return isHeard();
    };
    toasts.success('rejected');
    expect(wait(200)).toEqual([false]);
    document.dispatchEvent(new Event('focusin'));
    expect(wait(200)).toEqual([false]);
    expect(wait(50)).toEqual([true]);
    toasts.error('refused');
    expect(wait(200)).toEqual([true, false]);
    expect(wait(50)).toEqual([true, true]);
    toasts.success('rejected');
    expect(wait(0)).toEqual([false, true]);
    const dialog = document.body.appendChild(document.createElement('dialog'));
    dialog.open = true;
    expect(wait(2000)).toEqual([false, true]);
    dialog.remove();
    expect(wait(250)).toEqual([true, true]);
    toasts.info('saved', { autoClose: true });
    for (let moves = 0; moves < 15; moves++) {
      expect(wait(200)).toEqual([true, true, moves === 14]);
      document.dispatchEvent(new Event('focusin'));
    }
  });

  it('stay when another channel is cleared', () => {
    toasts.info('x');
    toasts.clear('another');
    expect(shown()).toEqual(['x']);
    toasts.success('');
    expect(shown()).toEqual([]);
  });
});
