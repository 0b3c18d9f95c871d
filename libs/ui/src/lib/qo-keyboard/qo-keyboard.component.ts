import { booleanAttribute, Component, input } from '@angular/core';
import { DigitPad } from '../digit-pad/digit-pad';
import { PressDirective } from '../digit-pad/press.directive';
import { IconComponent } from '../icon/icon.component';

/** Round keys for a passcode, a code or an amount. */
@Component({
  selector: 'qo-keyboard',
  imports: [IconComponent, PressDirective],
  templateUrl: '../digit-pad/digit-pad.html',
  styleUrls: ['../digit-pad/digit-pad.scss', './qo-keyboard.component.scss'],
  host: { '[class.key-white]': 'whiteKeys()' },
})
export class QoKeyboardComponent extends DigitPad {
  /** Dark digits, for a light page. */
  readonly whiteKeys = input(false, { transform: booleanAttribute });
}
