import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent } from '@quorvin-mobile/ui';
import { Outcome, OUTCOMES } from '../rows/detail-row';

export const CARD_TYPES = { SUCCESS: 'success' } as const;

/** The paper of a receipt, with a torn edge: a sign, what it says, and what the screen puts inside. */
@Component({
  selector: 'pay-summary-card',
  imports: [IconComponent, TranslatePipe],
  templateUrl: './pay-summary-card.component.html',
  styleUrl: './pay-summary-card.component.scss',
  host: { '[attr.title]': 'null' },
})
export class PaySummaryCardComponent {
  /** Nothing for a paper without a sign. */
  readonly type = input<Outcome | ''>(CARD_TYPES.SUCCESS);
  /** What has been done. */
  readonly title = input('');
  /** The amount with its currency. */
  readonly subTitle = input('');
  protected readonly outcomes = OUTCOMES;
}
