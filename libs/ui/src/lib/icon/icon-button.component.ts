import { Component, input } from '@angular/core';
import { translate } from '@ngx-translate/core';
import { IconComponent } from './icon.component';
import { IconName } from './icons';

/** A button that shows nothing but an icon. Its words are for screen readers. */
@Component({
  selector: 'button[qoIcon]',
  imports: [IconComponent],
  template: `<qo-icon [name]="qoIcon()" />`,
  host: { class: 'icon-button', type: 'button', '[attr.aria-label]': 'name()' },
})
export class IconButtonComponent {
  readonly qoIcon = input.required<IconName>();
  /** What the button does. */
  readonly ariaLabel = input.required<string>({ alias: 'aria-label' });
  protected readonly name = translate(this.ariaLabel);
}
