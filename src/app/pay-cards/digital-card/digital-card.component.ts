import { Component, input } from '@angular/core';
import { CardRecord } from '../services/pay-card.service';

/** What the customer's card is known by, in one line. What stands at its end is placed inside. */
@Component({
  selector: 'pay-digital-card',
  standalone: false,
  template: `
    <span class="row-text">
      <b>{{ 'Cards.CardStatus.DigitalCard' | translate }}</b>
      <small>
        <bdi class="number" dir="ltr">{{ card().maskedCardNumber }}</bdi>
      </small>
    </span>
    <ng-content />
  `,
  host: { class: 'row' },
})
export class DigitalCardComponent {
  readonly card = input.required<CardRecord>();
}
