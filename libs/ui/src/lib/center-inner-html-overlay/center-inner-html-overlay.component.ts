import {
  booleanAttribute,
  Component,
  computed,
  input,
  output,
  ViewEncapsulation,
} from '@angular/core';
import { kitTexts } from '../kit-texts';
import { QoButtonComponent } from '../qo-button/qo-button.component';
import { RichTextComponent } from '../rich-text/rich-text.component';
import { ModalDirective } from '../sheet/modal.directive';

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
  /** Opens and closes the panel. */
  readonly show = input(false, { transform: booleanAttribute });
  /** The text with its markup. What could run is taken out. */
  readonly htmlString = input('');
  /** Offers "Cancel" beside "Confirm". */
  readonly showCancel = input(false, { transform: booleanAttribute });
  /** The customer's answer. */
  readonly isAccept = output<boolean>();

  /** The heading, else the first paragraph: the whole text would be read out before the customer can move in it. */
  protected readonly name = computed(() => {
    const { body } = new DOMParser().parseFromString(this.htmlString(), 'text/html');
    return (body.querySelector('h1, h2, h3, h4, p') ?? body).textContent!.trim();
  });
  protected readonly texts = kitTexts({
    en: { confirm: 'Confirm', cancel: 'Cancel' },
    ar: { confirm: 'تأكيد', cancel: 'إلغاء' },
  });

  accept(answer: boolean): void {
    this.isAccept.emit(answer);
  }

  close(): void {
    this.accept(false);
  }
}
