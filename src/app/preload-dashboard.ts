import { Service } from '@angular/core';
import { PreloadingStrategy, Route } from '@angular/router';
import { EMPTY, Observable } from 'rxjs';
import { PAGES } from './pay-utility/constants/pay-routing-enums';

/** Fetches the dashboard while the customer types the passcode: it follows every login. */
@Service()
export class PreloadDashboard implements PreloadingStrategy {
  preload({ path }: Route, load: () => Observable<unknown>): Observable<unknown> {
    return path === PAGES.HOME ? load() : EMPTY;
  }
}
