import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent } from '@quorvin-mobile/ui';

export const CARD_TYPES = { SUCCESS: 'success' } as const;

/** The receipt at the top of a result screen. The screen puts its rows inside. */
@Component({
  selector: 'pay-summary-card',
  imports: [IconComponent, TranslatePipe],
  templateUrl: './pay-summary-card.component.html',
  styles: ':host { display: block; }',
  host: { '[attr.title]': 'null' },
})
export class PaySummaryCardComponent {
  /** Anything but "success" leaves out its sign. */
  readonly type = input<string>(CARD_TYPES.SUCCESS);
  /** What has been done. */
  readonly title = input('');
  /** The amount with its currency. */
  readonly subTitle = input('');
  protected readonly success = CARD_TYPES.SUCCESS;
}
