import { booleanAttribute, Component, input } from '@angular/core';
import { GiftTemplate } from '../../../pay-gift/services/gift-cards.service';

/** The open envelope of a gift, as sender and receiver see it. What stands between its tags is on the letter. */
@Component({
  selector: 'pay-envelope',
  templateUrl: './envelope.component.html',
  styleUrl: './envelope.component.scss',
  host: {
    '[style.--front]': 'template().frontEnvelopeColor',
    '[style.--back]': 'template().backEnvelopeColor',
    '[style.--pattern]': 'pattern()',
    '[class.opens]': '!isOpen()',
  },
})
export class EnvelopeComponent {
  readonly template = input.required<GiftTemplate>();
  /** Stands open from the start, in place of opening before the customer's eyes. */
  readonly isOpen = input(false, { transform: booleanAttribute });

  protected pattern(): string {
    return `url('/assets/images/Gift-Enhancement/patterns/${this.template().category}.svg')`;
  }
}
