import { Component, input, model } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

export type Option = {
  value: string;
  /** A text key. */
  label: string;
};

/** One of a few values, side by side. */
@Component({
  selector: 'pay-choice',
  imports: [TranslatePipe],
  template: `
    <fieldset>
      <legend>{{ legend() | translate }}</legend>
      @for (option of options(); track option.value) {
        <label>
          <input
            type="radio"
            [name]="legend()"
            [checked]="option.value === chosen()"
            (change)="chosen.set(option.value)"
          />
          {{ option.label | translate }}
        </label>
      }
    </fieldset>
  `,
  styleUrl: './choice.component.scss',
})
export class ChoiceComponent {
  /** Says what is chosen. */
  readonly legend = input.required<string>();
  readonly options = input.required<Option[]>();
  /** The value of the chosen option. */
  readonly chosen = model('');
}
