import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { SavedTopUpCard } from '../../../pay-add-balance/service/hyper-pay-add-balance.service';

/** What a saved top-up card is known by. */
@Component({
  selector: 'pay-saved-card',
  imports: [TranslatePipe],
  template: `
    @let brand = 'Hyper-Pay.' + card().cardBrand | translate;
    <b>{{ 'Hyper-Pay.card-name' | translate: { brand } }}</b>
    <span class="brand-plate" aria-hidden="true">{{ brand }}</span>
    <bdi class="number" dir="ltr">XXXX XXXX XXXX {{ card().lastDigits }}</bdi>
    <small
      ><bdi>{{ card().embossingName }}</bdi></small
    >
  `,
  styleUrl: './saved-card.component.scss',
})
export class SavedCardComponent {
  /** As the card gateway keeps it. */
  readonly card = input.required<SavedTopUpCard>();
}
