/*
 * Gives the shared digit pad a look of its own: template and behaviour come from the pad, and a
 * second style sheet follows the shared one.
 */
import { Component, signal, Signal } from '@angular/core';
import { CornerKey, DigitPad } from '../digit-pad/digit-pad';
import { PressDirective } from '../digit-pad/press.directive';
import { IconComponent } from '../icon/icon.component';

/** Oblong white keys, digits only. */
@Component({
  selector: 'pay-keyboard',
  imports: [IconComponent, PressDirective],
  templateUrl: '../digit-pad/digit-pad.html',
  styleUrls: ['../digit-pad/digit-pad.scss', './pay-keyboard.component.scss'],
})
export class PayKeyboardComponent extends DigitPad {
  /**
   * A constant: the corner stays blank.
   */
  protected override readonly corner: Signal<CornerKey> = signal('blank');
}
