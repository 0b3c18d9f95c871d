import { inject, Service } from '@angular/core';
import { PreloadingStrategy, Route, Router } from '@angular/router';
import { catchError, EMPTY, Observable } from 'rxjs';
import { PAGES } from './pay-utility/constants/pay-routing-enums';

const AFTER_SPLASH: string[] = [PAGES.AUTHENTICATE, PAGES.ONBOARDING];

/** Fetches a screen's code while the customer still looks at the one before, and nothing beside it. */
@Service()
export class NextScreens implements PreloadingStrategy {
  private readonly router = inject(Router);

  preload({ path = '' }: Route, load: () => Observable<unknown>): Observable<unknown> {
    const next = this.router.url === '/' ? AFTER_SPLASH : [PAGES.HOME];
    return next.includes(path) ? load().pipe(catchError(() => EMPTY)) : EMPTY;
  }
}
