import { Component, inject } from '@angular/core';
import { PayCardService, statusText } from '../services/pay-card.service';

/** Every card that the wallet has had, whatever has become of it. */
@Component({
  selector: 'pay-cardhistory',
  standalone: false,
  template: `
    <div class="screen">
      <pay-header HeaderType="ARROW" title="Cards.allcards" />
      <ul class="screen-body screen-inset">
        @for (card of cards(); track card.cardIndex) {
          <li>
            @if (statusText(card.cardStatus); as status) {
              <b>{{ status | translate }}</b>
            }
            <pay-card-face withFacts [card]="card" />
          </li>
        }
      </ul>
    </div>
  `,
})
export class PayCardHistoryComponent {
  protected readonly cards = inject(PayCardService).cards;
  protected readonly statusText = statusText;
}
