import { Component, input, linkedSignal, output } from '@angular/core';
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
  readonly show = input(false);
  readonly title = input('');
  readonly noCloseBtn = input(false);
  /** A message or actions: no handle, no "Close". */
  readonly isNotList = input(false);
  readonly showTitle = input(true);
  /** One bar as the handle, no "Close". */
  readonly newHandel = input(false);
  readonly closed = output();

  protected readonly open = linkedSignal(this.show);

  bottomClose(): void {
    if (!this.open()) return;
    this.open.set(false);
    this.closed.emit();
  }
}
