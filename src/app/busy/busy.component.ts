import { Component, computed, ElementRef, inject, linkedSignal } from '@angular/core';
import { takeUntilDestroyed, toObservable, toSignal } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { SpinnerService } from '@quorvin-mobile/utility';
import { filter, fromEvent, map, merge, of, race, switchMap, timer } from 'rxjs';
import { PaySharedDataService } from '../pay-shared/services/pay-shared-data.service';

/** In milliseconds: a request often follows the last one. */
const NEXT_REQUEST = 50;
const LONG = 1000;

/** Lies over the screen while the customer has to wait, until the page stands that the answer leads to. */
@Component({
  selector: 'pay-busy',
  imports: [TranslatePipe],
  template: `
    <p class="spoken" role="status">
      @if (isLong()) {
        {{ 'General_Text.loading' | translate }}
      }
    </p>
    @if (isShown()) {
      <div class="busy" [class.answered]="isAnswered()">
        <img [src]="themeImages().spinner" width="55" alt="" />
      </div>
    }
  `,
  styles: `
    .busy {
      position: fixed;
      inset: 0;
      z-index: calc(var(--level-toast) + 1);
      display: grid;
      place-items: center;
      background: rgb(0 0 0 / 60%);
    }

    /* Whoever types on at once loses no key */
    .answered {
      pointer-events: none;
    }
  `,
})
export class BusyComponent {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly router = inject(Router);
  private readonly pageStands = this.router.events.pipe(
    filter((event) => event instanceof NavigationEnd),
  );
  private readonly requests = inject(SpinnerService).visible$;
  private readonly isAnswerDue = toSignal(this.requests);
  private readonly waits = toSignal(
    this.requests.pipe(
      switchMap((waits) =>
        waits ? of(true) : race(timer(NEXT_REQUEST), this.pageStands).pipe(map(() => false)),
      ),
    ),
  );

  protected readonly themeImages = inject(PaySharedDataService).activeThemeImgs;
  protected readonly isShown = linkedSignal<boolean, boolean>({
    source: () => !!this.waits(),
    computation: (waits, last) => waits || (!!last?.value && !!this.router.currentNavigation()),
  });
  /** It only stands in case another request follows. */
  protected readonly isAnswered = computed(
    () => !this.isAnswerDue() && !this.router.currentNavigation(),
  );
  protected readonly isLong = toSignal(
    toObservable(this.isShown).pipe(
      switchMap((shown) => (shown ? timer(LONG).pipe(map(() => true)) : of(false))),
    ),
  );

  constructor() {
    const clicks = fromEvent<UIEvent>(document, 'click', { capture: true });
    // A phone's Back key sends an Escape that is not trusted: it still leaves a screen that loads for long.
    const keys = fromEvent<KeyboardEvent>(document, 'keydown', { capture: true }).pipe(
      filter(({ key, isTrusted }) => key === 'Escape' && isTrusted),
    );
    merge(clicks, keys)
      .pipe(takeUntilDestroyed())
      .subscribe((event) => this.catch(event));
  }

  /** A held key and a screen reader click through the overlay (`detail` is 0 then), and Escape would close what is being sent. */
  private catch(event: UIEvent): void {
    // What is drawn counts: the signals may be ahead of it, and the old button still there. Dialogs lie above both.
    const isCovered = !!this.element.querySelector('.busy:not(.answered)');
    if (event.detail || !isCovered || (event.target as Element).closest('dialog')) return;
    event.preventDefault();
    event.stopImmediatePropagation();
  }
}
