import { booleanAttribute, Component, computed, input, output, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconButtonComponent } from '../icon/icon-button.component';
import { CLOSE, kitTexts } from '../kit-texts';
import { QoButtonComponent } from '../qo-button/qo-button.component';
import { QoKeyboardComponent } from '../qo-keyboard/qo-keyboard.component';
import { ModalDirective } from '../sheet/modal.directive';

const RIYAL = 'SAR';

/** A layer for typing an amount in one of two currencies. The screen opens, closes and checks. */
@Component({
  selector: 'qo-overlay-keyboard',
  imports: [
    IconButtonComponent,
    ModalDirective,
    QoButtonComponent,
    QoKeyboardComponent,
    TranslatePipe,
  ],
  templateUrl: './overlay-keyboard.component.html',
  styleUrl: './overlay-keyboard.component.scss',
})
export class OverlayKeyboardComponent {
  /** Opens and closes the layer. */
  readonly show = input(false, { transform: booleanAttribute });
  /** Offers a decimal point for riyals. */
  readonly hasFloat = input(false, { transform: booleanAttribute });
  /** A second currency beside the riyal. */
  readonly WUCurrency = input('');
  readonly valueEntered = output<string>();
  readonly currency = output<string>();
  readonly closeOverlay = output<false>();

  protected readonly enteredValue = signal('');
  protected readonly selectedCurrency = signal(RIYAL);
  protected readonly currencies = computed(() => [RIYAL, this.WUCurrency()].filter(Boolean));
  protected readonly closeText = kitTexts(CLOSE);

  protected updateCode(keys: string[]): void {
    this.enteredValue.set(keys.join(''));
  }

  protected setCurrency(code: string): void {
    this.selectedCurrency.set(code);
    this.currency.emit(code);
  }

  protected done(): void {
    this.valueEntered.emit(this.enteredValue());
  }

  protected close(): void {
    this.closeOverlay.emit(false);
  }
}
