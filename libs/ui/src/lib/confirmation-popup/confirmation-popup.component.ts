import { booleanAttribute, Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconButtonComponent } from '../icon/icon-button.component';
import { IconComponent } from '../icon/icon.component';
import { CLOSE, kitTexts } from '../kit-texts';
import { QoButtonComponent } from '../qo-button/qo-button.component';
import { ModalDirective } from '../sheet/modal.directive';

/** Asks for one confirmation, or shows that something succeeded. The screen alone hides it. */
@Component({
  selector: 'qo-confirmation-popup',
  imports: [IconButtonComponent, IconComponent, ModalDirective, QoButtonComponent, TranslatePipe],
  templateUrl: './confirmation-popup.component.html',
  styleUrls: ['../sheet/centre.scss', './confirmation-popup.component.scss'],
})
export class ConfirmationPopupComponent {
  /** Opens and closes the panel. */
  readonly show = input(false, { transform: booleanAttribute });
  /** What the customer confirms. */
  readonly confirmationMsg = input('');
  /** The words on the button. */
  readonly confirmationBtnContent = input('');
  /** The sign of success in place of message and button. */
  readonly successIcon = input(false, { transform: booleanAttribute });
  readonly isAccept = output<boolean>();

  protected readonly closeText = kitTexts(CLOSE);
  protected readonly doneText = kitTexts({ en: 'Done', ar: 'تم' });
}
