import { Component, input, model } from '@angular/core';
import { FieldFocusDirective } from '../components/qo-input/field-focus';
import { IconButtonComponent } from '../icon/icon-button.component';
import { IconComponent } from '../icon/icon.component';
import { CLEAR, kitTexts } from '../kit-texts';

/** Narrows the list under it with every letter. */
@Component({
  selector: 'qo-search',
  imports: [FieldFocusDirective, IconButtonComponent, IconComponent],
  template: `
    <qo-icon name="search" />
    <input
      #box
      qoFieldFocus
      type="search"
      autocapitalize="off"
      autocomplete="off"
      [placeholder]="label()"
      [attr.aria-label]="label()"
      [value]="value()"
      (input)="value.set(box.value)"
      (keydown.enter)="finish($event)"
    />
    @if (value()) {
      <button
        qoIcon="clear"
        tabindex="-1"
        [aria-label]="clearText()"
        (mousedown)="$event.preventDefault()"
        (click)="value.set('')"
      ></button>
    }
  `,
  styleUrl: './search.component.scss',
})
export class SearchComponent {
  /** Translated. */
  readonly label = input.required<string>();
  readonly value = model('');
  protected readonly clearText = kitTexts(CLEAR);

  /** Enter closes the phone's keyboard; it must not send the form around the list. */
  protected finish(event: Event): void {
    event.preventDefault();
    (event.target as HTMLElement).blur();
  }
}
