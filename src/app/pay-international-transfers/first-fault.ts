import { afterNextRender, ElementRef, inject, Injector } from '@angular/core';

/** Brings the first wrong or missing entry into view, for a form whose button is never off. */
export function faultFinder(): () => void {
  const screen = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  const injector = inject(Injector);
  const show = (): void => {
    const entry = screen.querySelector('[aria-invalid=true]');
    // With the line under it that says what is wrong
    entry?.closest('.field')?.scrollIntoView?.({ block: 'nearest' });
  };
  return () => void afterNextRender(show, { injector });
}
