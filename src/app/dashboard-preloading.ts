import { Service } from '@angular/core';
import { PreloadingStrategy, Route } from '@angular/router';
import { catchError, EMPTY, Observable } from 'rxjs';
import { PAGES } from './pay-utility/constants/pay-routing-enums';

/** Fetches the dashboard's code while the customer still types the passcode. */
@Service()
export class DashboardPreloading implements PreloadingStrategy {
  preload({ path }: Route, load: () => Observable<unknown>): Observable<unknown> {
    return path === PAGES.HOME ? load().pipe(catchError(() => EMPTY)) : EMPTY;
  }
}
