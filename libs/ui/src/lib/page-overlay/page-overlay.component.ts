import { Location } from '@angular/common';
import {
  booleanAttribute,
  Component,
  contentChild,
  inject,
  input,
  linkedSignal,
  output,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationEnd, NavigationError, Router, RouterOutlet } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { IconButtonComponent } from '../icon/icon-button.component';
import { BACK, kitTexts } from '../kit-texts';
import { ModalDirective } from '../sheet/modal.directive';
import { PullDirective } from '../sheet/pull.directive';

export type OverlayClosing = { closedFromTransparentArea: true };

/**
 * Shows the child route of the screen beneath it. The screen navigates to the child route, then sets `show`;
 * on `closed` it sets `show` to false and does nothing else: the step back is made here.
 */
@Component({
  selector: 'pay-page-overlay',
  imports: [IconButtonComponent, ModalDirective, PullDirective, TranslatePipe],
  templateUrl: './page-overlay.component.html',
  styleUrls: ['../sheet/sheet.scss', './page-overlay.component.scss'],
  host: { '[attr.title]': 'null' },
})
export class PayPageOverlayComponent {
  protected readonly location = inject(Location);
  private readonly outlet = contentChild(RouterOutlet);
  private readonly layer = viewChild.required(ModalDirective);

  /** Opens and closes the sheet. */
  readonly show = input(false, { transform: booleanAttribute });
  /** Its head, and its name for screen readers. */
  readonly title = input('');
  /** False for a screen with a head of its own. */
  readonly withHeader = input(true, { transform: booleanAttribute });
  /** The soft shade along the upper edge. */
  readonly overlayShadow = input(true, { transform: booleanAttribute });
  /** The page's colour behind a screen with cards, in place of white. */
  readonly withBackground = input(false, { transform: booleanAttribute });
  /** Round corners at the top. */
  readonly roundUpperEdges = input(false, { transform: booleanAttribute });
  /** Tells whether the customer tapped beside the sheet. */
  readonly closed = output<OverlayClosing | void>();

  protected readonly back = kitTexts(BACK);
  protected readonly open = linkedSignal(this.show);

  constructor() {
    inject(Router)
      .events.pipe(takeUntilDestroyed())
      .subscribe((event) => {
        if (event instanceof NavigationEnd || event instanceof NavigationError) this.followOutlet();
      });
  }

  protected close(closing?: OverlayClosing): void {
    if (!this.open()) return;
    this.hide(closing);
    this.location.back();
  }

  private followOutlet(): void {
    if (!this.open()) return;
    // Escape and the phone's Back key leave the child route, or go to the step before it.
    if (this.outlet()?.isActivated === false) this.hide();
    else this.layer().regainFocus();
  }

  private hide(closing?: OverlayClosing): void {
    this.open.set(false);
    this.closed.emit(closing);
  }
}
