import { booleanAttribute, Component, input, linkedSignal, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ModalDirective } from '../sheet/modal.directive';
import { PullDirective } from '../sheet/pull.directive';

/**
 * A sheet with a short list, a few actions or a message. A tap anywhere in its content closes it.
 * The screen that places it sets its own flag to false on `closed`.
 */
@Component({
  selector: 'qo-bottom-overlay',
  imports: [ModalDirective, PullDirective, TranslatePipe],
  templateUrl: './bottom-overlay.component.html',
  styleUrls: ['../sheet/sheet.scss', './bottom-overlay.component.scss'],
  host: { '[attr.title]': 'null' },
})
export class BottomOverlayComponent {
  /** Opens and closes the sheet. */
  readonly show = input(false, { transform: booleanAttribute });
  /** Its head, and its name for screen readers. */
  readonly title = input('');
  /** A list without the button "Close" under it. */
  readonly noCloseBtn = input(false, { transform: booleanAttribute });
  /** A message or actions: no handle, no "Close". */
  readonly isNotList = input(false, { transform: booleanAttribute });
  /** False leaves the title to screen readers. */
  readonly showTitle = input(true, { transform: booleanAttribute });
  /** One bar as the handle, no "Close". */
  readonly newHandel = input(false, { transform: booleanAttribute });
  readonly closed = output();

  protected readonly open = linkedSignal(this.show);

  bottomClose(): void {
    if (!this.open()) return;
    this.open.set(false);
    this.closed.emit();
  }
}
