import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent } from '@quorvin-mobile/ui';

/** What the customer should know before going on. */
@Component({
  selector: 'pay-warning',
  imports: [IconComponent, TranslatePipe],
  template: `<p class="strip">
    <qo-icon name="info" /><span>{{ warningText() | translate }}</span>
  </p>`,
  styles: ':host { display: block; }',
})
export class WarningComponent {
  /** One or two sentences. */
  readonly warningText = input('');
}
