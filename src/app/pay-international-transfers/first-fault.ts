import { afterNextRender, Injector } from '@angular/core';

/** For a form whose button is always there: what the customer has left out may lie out of view. */
export function showFirstFault(screen: HTMLElement, injector: Injector): void {
  const show = (): void => {
    const entry = screen.querySelector('[aria-invalid=true]');
    // With the line under it that says what is wrong
    entry?.closest('qo-input, pay-input-list')?.scrollIntoView?.({ block: 'nearest' });
  };
  afterNextRender(show, { injector });
}
