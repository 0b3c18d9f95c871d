import { booleanAttribute, Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent } from '../icon/icon.component';

let count = 0;

/** The wallet's own, on a dark ground, or in blue on white. */
export type PickerTheme = 'pay-theme' | 'dashboard' | 'list-white-theme' | '';

/** The closed face of a picker: label, chosen value, arrow, and what is wrong under it. */
@Component({
  selector: 'qo-picker-box',
  imports: [IconComponent, TranslatePipe],
  templateUrl: './picker-box.component.html',
  styleUrl: './picker-box.component.scss',
})
export class PickerBoxComponent {
  /** What is chosen here. */
  readonly label = input.required<string>();
  /** The word behind the label of a field that may stay empty. */
  readonly optional = input('');
  /** The choice as the customer reads it. */
  readonly value = input<string>();
  /** The address of the picture before it. */
  readonly icon = input<string>();
  /** There is a choice: the label makes room for it. */
  readonly hasValue = input(false, { transform: booleanAttribute });
  /** The look, as the picker was given it. */
  readonly theme = input<PickerTheme>('');
  /** What is wrong with the choice. */
  readonly error = input('');
  readonly opened = output();

  protected readonly id = `picker-${++count}`;
}
