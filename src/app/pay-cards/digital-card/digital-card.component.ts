import { Component, input } from '@angular/core';
import { CardRecord } from '../services/pay-card.service';

/** What the customer's card is known by, in one line. What stands at its end is placed inside. */
@Component({
  selector: 'pay-digital-card',
  standalone: false,
  template: `
    <span class="text">
      <b>{{ 'Cards.CardStatus.DigitalCard' | translate }}</b>
      <small>
        <bdi class="number" dir="ltr">{{ card().maskedCardNumber }}</bdi>
      </small>
    </span>
    <ng-content />
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: var(--space-3);
      text-align: start;
    }

    .text {
      flex: 1;
    }

    small {
      display: block;
    }

    /* Two lines in large text */
    .number {
      white-space: normal;
    }
  `,
})
export class DigitalCardComponent {
  readonly card = input.required<CardRecord>();
}
