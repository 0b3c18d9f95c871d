import { inject, Service } from '@angular/core';
import { NavigationStart, Router } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import { BehaviorSubject, filter } from 'rxjs';

/**
 * What a screen tells the page header that it does not place itself. A feature whose screens use it
 * provides an instance of its own, so that its titles never cover those of other features.
 */
@Service()
export class HeaderManagerService {
  private readonly translate = inject(TranslateService);
  private readonly sharedData$ = new BehaviorSubject('');

  readonly title$ = new BehaviorSubject<string | null>(null);
  readonly isResultsHeader$ = new BehaviorSubject(false);
  readonly shareData = this.sharedData$.asObservable();

  constructor() {
    // The next screen must never share this one's names and amounts.
    inject(Router)
      .events.pipe(filter((event) => event instanceof NavigationStart))
      .subscribe(() => this.sharedData$.next(''));
  }

  /** Takes a text key. A screen in the results style calls `clear` when it closes. */
  setTitle(title: string, isResultsHeader: boolean): void {
    this.isResultsHeader$.next(isResultsHeader);
    this.translate.get(title).subscribe((text: string) => this.title$.next(text));
  }

  clear(): void {
    this.isResultsHeader$.next(false);
    this.title$.next(null);
  }

  /** The plain text behind the share action of a result screen. */
  setSharedData(text: string): void {
    this.sharedData$.next(text);
  }
}
