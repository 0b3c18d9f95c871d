import { Component, input, model } from '@angular/core';
import { IconComponent } from '../icon/icon.component';

/** Narrows the list under it with every letter. */
@Component({
  selector: 'qo-search',
  imports: [IconComponent],
  template: `
    <qo-icon name="search" />
    <input
      #box
      type="search"
      autocapitalize="off"
      autocomplete="off"
      [placeholder]="label()"
      [attr.aria-label]="label()"
      [value]="value()"
      (input)="value.set(box.value)"
      (keydown.enter)="finish($event)"
    />
  `,
  styleUrl: './search.component.scss',
})
export class SearchComponent {
  /** Translated. */
  readonly label = input.required<string>();
  readonly value = model('');

  /** Enter closes the phone's keyboard; it must not send the form around the list. */
  protected finish(event: Event): void {
    event.preventDefault();
    (event.target as HTMLElement).blur();
  }
}
