import { Component, input } from '@angular/core';
import { IconComponent } from './icon.component';

/** A button that shows nothing but an icon. Its words are for screen readers. */
@Component({
  selector: 'button[qoIcon]',
  imports: [IconComponent],
  template: `<qo-icon [name]="qoIcon()" />`,
  host: { class: 'icon-button', type: 'button', '[attr.aria-label]': 'ariaLabel()' },
})
export class IconButtonComponent {
  readonly qoIcon = input.required<string>();
  readonly ariaLabel = input.required<string>({ alias: 'aria-label' });
}
