import { Component, computed, DestroyRef, inject } from '@angular/core';
import { DetailRow } from '../../pay-shared/components/rows/detail-row';
import { PayCardListService } from '../services/pay-card-list.service';

/** Everything that an online shop asks for, as long as the customer looks at it. */
@Component({
  selector: 'pay-card-info',
  standalone: false,
  template: `
    <qo-bottom-overlay
      noCloseBtn
      title="Cards.CardList.showDetails"
      [showTitle]="false"
      [show]="!!info()"
      (closed)="info.set(undefined)"
    >
      @if (info()) {
        <pay-rows onReceipt [blocks]="[{ rows: rows() }]" />
        <qo-button label="General_Text.close-btn" theme="pay-disabled" fullWidth />
      }
    </qo-bottom-overlay>
  `,
  styles: 'qo-button { margin-block-start: var(--space-4); }',
})
export class PayCardInfoComponent {
  protected readonly info = inject(PayCardListService).selectedCardInfo;
  protected readonly rows = computed((): DetailRow[] => {
    const { cardNumber, cardHolderName, expiryDate, cvv } = this.info() ?? {};
    return [
      {
        label: 'Cards.CardList.card_number',
        value: inGroups(cardNumber),
        look: 'code',
        isMain: true,
      },
      { label: 'Cards.CardList.card_holder_name', value: cardHolderName, look: 'code' },
      { label: 'Cards.CardList.expir_date', value: monthAndYear(expiryDate), look: 'number' },
      { label: 'Cards.CardList.cvv_number', value: cvv, look: 'number' },
    ];
  });

  constructor() {
    inject(DestroyRef).onDestroy(() => this.info.set(undefined));
  }
}

const inGroups = (cardNumber = ''): string => cardNumber.replace(/.{4}(?=.)/g, '$& ');

/** Read as a text: as a date it would fall into the month before in some time zones. */
const monthAndYear = (date = ''): string => date.replace(/^\d\d(\d\d)-(\d\d).*/, '$2/$1');
