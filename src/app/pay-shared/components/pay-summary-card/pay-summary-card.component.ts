import { Component, input } from '@angular/core';
import { IconComponent } from '@quorvin-mobile/ui';
import { Outcome, OUTCOMES } from '../rows/detail-row';

export const CARD_TYPES = { SUCCESS: 'success' } as const;

/** The paper of a receipt, with a torn edge: a sign, what it says, and what the screen puts inside. */
@Component({
  selector: 'pay-summary-card',
  imports: [IconComponent],
  templateUrl: './pay-summary-card.component.html',
  styleUrl: './pay-summary-card.component.scss',
  host: { '[attr.title]': 'null' },
})
export class PaySummaryCardComponent {
  /** Nothing for a paper without a sign. */
  readonly type = input<Outcome | ''>(CARD_TYPES.SUCCESS);
  readonly title = input('');
  readonly subTitle = input('');
  protected readonly outcomes = OUTCOMES;
}
