import { booleanAttribute, Component, input, linkedSignal, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/** The on/off switch. It tells every change that the customer makes, once, and none that the screen makes. */
@Component({
  selector: 'qo-switch',
  imports: [TranslatePipe],
  templateUrl: './qo-switch.component.html',
  styleUrl: './qo-switch.component.scss',
  host: { '[attr.aria-label]': 'null' },
})
export class QoSwitchComponent {
  /** On or off, as the screen knows it. */
  readonly isChecked = input(false, { transform: booleanAttribute });
  /** What is switched. */
  readonly label = input<string | null>();
  /** The name for screen readers of a switch whose text stands elsewhere on the screen. */
  readonly ariaLabel = input<string | null>(null, { alias: 'aria-label' });
  /** The name of the entry within its form. */
  readonly name = input('');
  readonly inputModelChange = output<boolean>();

  protected readonly isOn = linkedSignal(this.isChecked);

  protected switchChange(isOn: boolean): void {
    this.isOn.set(isOn);
    this.inputModelChange.emit(isOn);
  }
}
