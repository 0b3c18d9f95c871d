import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { LocaleService, SpinnerService } from '@quorvin-mobile/utility';
import { provideFrame, startIn } from '../../../libs/utility/src/lib/testing/frame';
import { BusyComponent } from './busy.component';

let page: HTMLElement;
let spinner: SpinnerService;

beforeEach(() => {
  startIn('en');
  TestBed.configureTestingModule({
    providers: [provideFrame(), provideRouter([{ path: '**', children: [] }])],
  });
  TestBed.inject(LocaleService);
  page = TestBed.createComponent(BusyComponent).nativeElement as HTMLElement;
  spinner = TestBed.inject(SpinnerService);
  vi.useFakeTimers();
});

afterEach(() => vi.useRealTimers());

function after(milliseconds: number): { isShown: boolean; catches: boolean; says: string } {
  TestBed.tick();
  vi.advanceTimersByTime(milliseconds);
  TestBed.tick();
  const overlay = page.querySelector('.busy');
  return {
    isShown: !!overlay,
    catches: !!overlay && getComputedStyle(overlay).pointerEvents !== 'none',
    says: page.querySelector('[role=status]')!.textContent.trim(),
  };
}

it('stays between two requests, and says after a second that the customer waits', () => {
  expect(after(0)).toMatchObject({ isShown: false, says: '' });
  spinner.start();
  expect(after(900)).toMatchObject({ isShown: true, says: '' });
  spinner.stop();
  expect(after(40).isShown).toBe(true);
  spinner.start();
  expect(after(60)).toMatchObject({ isShown: true, says: 'Loading' });
  spinner.stop();
  expect(after(50)).toMatchObject({ isShown: false, says: '' });
});

it('lets the next key through as soon as the answer is there', () => {
  spinner.start();
  expect(after(0).catches).toBe(true);
  spinner.stop();
  expect(after(0)).toMatchObject({ isShown: true, catches: false });
});

it('goes with the page that the answer leads to', async () => {
  spinner.start();
  expect(after(0).isShown).toBe(true);
  const moved = TestBed.inject(Router).navigateByUrl('/next');
  spinner.stop();
  expect(after(60)).toMatchObject({ isShown: true, catches: true });
  await moved;
  expect(after(0).isShown).toBe(false);
});

it('catches a held key and a screen reader on the page until the next one stands', async () => {
  const pressed: string[] = [];
  const place = { page: document.body, dialog: document.createElement('dialog') };
  const buttons = Object.entries(place).map(([name, parent]) => {
    const button = document.createElement('button');
    button.addEventListener('click', () => pressed.push(name));
    parent.append(button);
    return button;
  });
  document.body.append(place.dialog);
  const press = (): string[] => {
    pressed.length = 0;
    TestBed.tick();
    for (const button of buttons) button.click();
    return [...pressed];
  };
  expect(press()).toEqual(['page', 'dialog']);
  spinner.start();
  expect(press()).toEqual(['dialog']);
  const moved = TestBed.inject(Router).navigateByUrl('/next');
  spinner.stop();
  expect(press()).toEqual(['dialog']);
  await moved;
  expect(press()).toEqual(['page', 'dialog']);
  for (const part of [place.dialog, ...buttons]) part.remove();
});
