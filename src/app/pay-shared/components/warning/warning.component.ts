import { Component, input } from '@angular/core';
import { IconComponent } from '@quorvin-mobile/ui';

/** What the customer should know before going on. */
@Component({
  selector: 'pay-warning',
  imports: [IconComponent],
  template: `<p class="strip">
    <qo-icon name="info" /><span>{{ warningText() }}</span>
  </p>`,
  styles: ':host { display: block; }',
})
export class WarningComponent {
  readonly warningText = input('');
}
