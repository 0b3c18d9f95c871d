import { Component, input } from '@angular/core';
import { IconComponent } from '@quorvin-mobile/ui';

export const CARD_TYPES = { SUCCESS: 'success' } as const;

/** The receipt at the top of a result screen. The screen puts its rows inside. */
@Component({
  selector: 'pay-summary-card',
  imports: [IconComponent],
  templateUrl: './pay-summary-card.component.html',
  styles: ':host { display: block; }',
  host: { '[attr.title]': 'null' },
})
export class PaySummaryCardComponent {
  readonly type = input<string>(CARD_TYPES.SUCCESS);
  readonly title = input('');
  readonly subTitle = input('');
  protected readonly success = CARD_TYPES.SUCCESS;
}
