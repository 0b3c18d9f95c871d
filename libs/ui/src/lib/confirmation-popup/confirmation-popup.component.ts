import { Component, input, output } from '@angular/core';
import { IconButtonComponent } from '../icon/icon-button.component';
import { IconComponent } from '../icon/icon.component';
import { CLOSE, kitTexts } from '../kit-texts';
import { QoButtonComponent } from '../qo-button/qo-button.component';
import { ModalDirective } from '../sheet/modal.directive';

/** Asks for one confirmation, or shows that something succeeded. The screen alone hides it. */
@Component({
  selector: 'qo-confirmation-popup',
  imports: [IconButtonComponent, IconComponent, ModalDirective, QoButtonComponent],
  templateUrl: './confirmation-popup.component.html',
  styleUrls: ['../sheet/centre.scss', './confirmation-popup.component.scss'],
})
export class ConfirmationPopupComponent {
  readonly show = input(false);
  readonly confirmationMsg = input('');
  readonly confirmationBtnContent = input('');
  readonly successIcon = input(false);
  readonly isAccept = output<boolean>();

  protected readonly closeText = kitTexts(CLOSE);
  protected readonly doneText = kitTexts({ en: 'Done', ar: 'تم' });
}
