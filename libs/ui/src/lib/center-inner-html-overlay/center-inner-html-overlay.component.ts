import { Component, inject, input, output, ViewEncapsulation } from '@angular/core';
import { LocaleService } from '@quorvin-mobile/utility';
import { QoButtonComponent } from '../qo-button/qo-button.component';
import { RichTextComponent } from '../rich-text/rich-text.component';
import { ModalDirective } from '../sheet/modal.directive';

let count = 0;

/** Terms or a warning, with the customer's answer to it. The screen hides it on `isAccept`. */
@Component({
  selector: 'qo-center-inner-html-overlay',
  imports: [ModalDirective, QoButtonComponent, RichTextComponent],
  templateUrl: './center-inner-html-overlay.component.html',
  styleUrl: './center-inner-html-overlay.component.scss',
  // The styles must reach the HTML that the screen hands in.
  encapsulation: ViewEncapsulation.None,
})
export class CenterInnerHtmlOverlayComponent {
  readonly show = input(false);
  readonly htmlString = input('');
  readonly showCancel = input(false);
  readonly isAccept = output<boolean>();

  protected readonly id = `terms-${++count}`;
  protected readonly texts =
    inject(LocaleService).direction$.value === 'rtl'
      ? { confirm: 'تاكيد', cancel: 'الغاء' }
      : { confirm: 'confirm', cancel: 'cancel' };

  accept(answer: boolean): void {
    this.isAccept.emit(answer);
  }

  close(): void {
    this.accept(false);
  }
}
