import { Component, input, model, signal } from '@angular/core';
import { CodeDescItem } from '@quorvin-mobile/ui';

/** What the money comes from: one of a few. Where there is nothing to choose, the field is off. */
@Component({
  selector: 'orva-top-up-choice',
  standalone: false,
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
    <qo-bottom-overlay [title]="title()" [show]="isOpen()" (closed)="isOpen.set(false)">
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
export class TopUpChoiceComponent {
  readonly name = input.required<string>();
  readonly label = input.required<string>();
  /** The list's own. */
  readonly title = input.required<string>();
  readonly list = input.required<CodeDescItem[]>();
  readonly chosen = model<CodeDescItem>();
  protected readonly isOpen = signal(false);
}
