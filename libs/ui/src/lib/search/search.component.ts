import { Component, input, model } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { FieldFocusDirective } from '../components/qo-input/field-focus';
import { IconButtonComponent } from '../icon/icon-button.component';
import { IconComponent } from '../icon/icon.component';
import { CLEAR, kitTexts } from '../kit-texts';

/** Narrows the list under it with every letter. */
@Component({
  selector: 'qo-search',
  imports: [FieldFocusDirective, IconButtonComponent, IconComponent, TranslatePipe],
  template: `
    <qo-icon name="search" />
    <input
      #box
      qoFieldFocus
      type="search"
      autocapitalize="off"
      autocomplete="off"
      [placeholder]="label() | translate"
      [attr.aria-label]="label() | translate"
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
  /** What is searched. */
  readonly label = input.required<string>();
  /** What has been typed. */
  readonly value = model('');
  protected readonly clearText = kitTexts(CLEAR);

  /** Enter closes the phone's keyboard; it must not send the form around the list, nor leave the layer around it. */
  protected finish(event: Event): void {
    event.preventDefault();
    const box = event.target as HTMLElement;
    const layer = box.closest<HTMLElement>('[aria-modal]');
    if (layer) layer.focus({ preventScroll: true });
    else box.blur();
  }
}
