import { afterNextRender, inject, Injector, Service } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import { filter, merge } from 'rxjs';
import { watchLostFocus } from './lost-focus';

/** What lies over the heading. */
const OPEN_LAYER = '[aria-modal]:not([inert], [inert] *)';

/** Says which screen has opened: its heading takes the focus that the last screen has left, and names the page. */
@Service()
export class PageNames {
  constructor() {
    const injector = inject(Injector);
    const router = inject(Router);
    const opened = router.events.pipe(filter((event) => event instanceof NavigationEnd));
    // Later than all that takes the focus by itself: a field, a sheet.
    merge(opened, inject(TranslateService).onTranslationRefresh).subscribe(() =>
      afterNextRender(() => setTimeout(say), { injector }),
    );
    watchLostFocus(() => {
      if (!router.currentNavigation()) say();
    });
  }
}

function say(): void {
  const heading = document.querySelector('h1');
  if (!heading) return;
  document.title = heading.textContent.trim();
  const focused = document.activeElement;
  if (focused !== document.body && !focused?.closest('.navigation')) return;
  heading.tabIndex = -1;
  const place = heading.closest('[inert]')
    ? document.querySelector<HTMLElement>(OPEN_LAYER)
    : heading;
  place?.focus({ preventScroll: true });
}
