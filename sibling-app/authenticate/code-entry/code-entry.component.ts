import { Component, input, output, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { QoButtonComponent, QoKeyboardComponent } from '@quorvin-mobile/ui';
import { PasscodeBoxesComponent } from '../../../src/app/pay-shared/components/passcode-boxes/passcode-boxes.component';

const DIGITS = 4;

/** Takes the code that came by SMS. What the screen places inside stands under the boxes. */
@Component({
  selector: 'qo-code-entry',
  imports: [PasscodeBoxesComponent, QoButtonComponent, QoKeyboardComponent, TranslatePipe],
  templateUrl: './code-entry.component.html',
  styleUrl: './code-entry.component.scss',
})
export class CodeEntryComponent {
  /** Where the code went. */
  readonly maskedMobileNumber = input<string>();
  /** The whole code: with its last digit, and with each tap on "Confirm". */
  readonly verify = output<string>();

  protected readonly DIGITS = DIGITS;
  protected readonly CODE = signal<string[]>([]);

  protected updateCode(digits: string[]): void {
    const isComplete = digits.length === DIGITS && this.CODE().length < DIGITS;
    this.CODE.set(digits);
    if (isComplete) this.confirm();
  }

  protected confirm(): void {
    if (this.CODE().length === DIGITS) this.verify.emit(this.CODE().join(''));
  }
}
