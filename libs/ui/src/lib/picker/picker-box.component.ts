import { Component, input, output } from '@angular/core';
import { IconComponent } from '../icon/icon.component';

let count = 0;

/** The closed face of a picker: label, chosen value, arrow, and what is wrong under it. */
@Component({
  selector: 'qo-picker-box',
  imports: [IconComponent],
  templateUrl: './picker-box.component.html',
  styleUrl: './picker-box.component.scss',
})
export class PickerBoxComponent {
  readonly label = input.required<string>();
  /** The word behind the label of a field that may stay empty. */
  readonly optional = input('');
  readonly value = input<string>();
  readonly icon = input<string>();
  readonly hasValue = input(false);
  readonly theme = input('');
  readonly error = input('');
  readonly opened = output();

  protected readonly id = `picker-${++count}`;
}
