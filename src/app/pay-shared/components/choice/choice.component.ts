import { Component, input, model, signal } from '@angular/core';
import { BottomOverlayComponent, CodeDescItem, PayInputListComponent } from '@quorvin-mobile/ui';

/** A field for one of a few, which stand in a sheet. Where there is nothing to choose, the field is off. */
@Component({
  selector: 'pay-choice',
  imports: [BottomOverlayComponent, PayInputListComponent],
  template: `
    <fieldset [disabled]="list().length < 2">
      <pay-input-list
        themeClass="pay-theme"
        required
        formValidity
        disabled
        [name]="name()"
        [placeholder]="label()"
        [hasIcon]="false"
        [inputModel]="chosen()"
        (click)="isOpen.set(list().length > 1)"
      />
    </fieldset>
    <qo-bottom-overlay [title]="title() || label()" [show]="isOpen()" (closed)="isOpen.set(false)">
      <ul class="rows">
        @for (item of list(); track $index) {
          <li>
            <button class="row" type="button" (click)="chosen.set(item)">{{ item.desc }}</button>
          </li>
        }
      </ul>
    </qo-bottom-overlay>
  `,
  styles: ':host { display: block; } fieldset { display: contents; }',
  host: { '[attr.title]': 'null' },
})
export class ChoiceComponent<T extends CodeDescItem> {
  readonly name = input.required<string>();
  readonly label = input.required<string>();
  /** The sheet's own. */
  readonly title = input('');
  readonly list = input.required<T[]>();
  readonly chosen = model<T>();
  protected readonly isOpen = signal(false);
}
