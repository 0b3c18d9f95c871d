import { booleanAttribute, Component, input, model } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { RIYAL } from '../rows/detail-row';

/** The words on a chip stand as they are. A note, such as the currency, is a text key. */
export type Chip = { value: string; label: string; note?: string };

/** To stand beside a field that takes any other amount. */
export const QUICK_AMOUNTS: Chip[] = ['100', '200', '500', '1000'].map((value) => ({
  value,
  label: value,
  note: RIYAL,
}));

/** A choice of one among a few. */
@Component({
  selector: 'pay-chips',
  imports: [TranslatePipe],
  template: `
    @if (!inOneRow()) {
      <h2>{{ title() | translate }}</h2>
    }
    <div class="chips" role="radiogroup" [attr.aria-label]="title() | translate">
      @for (chip of chips(); track chip.value) {
        <label>
          <input
            type="radio"
            [name]="title()"
            [checked]="chip.value === chosen()"
            (change)="chosen.set(chip.value)"
          />
          {{ chip.label }}
          @if (chip.note) {
            <small>{{ chip.note | translate }}</small>
          }
        </label>
      }
    </div>
  `,
  styleUrl: './chips.component.scss',
  host: { '[attr.title]': 'null', '[class.in-one-row]': 'inOneRow()' },
})
export class ChipsComponent {
  /** What is chosen here. */
  readonly title = input.required<string>();
  /** As many as the bank has: the row scrolls sideways, and its title is only read out. */
  readonly inOneRow = input(false, { transform: booleanAttribute });
  readonly chips = input.required<Chip[]>();
  /** The value of the chosen chip. */
  readonly chosen = model<string>();
}
