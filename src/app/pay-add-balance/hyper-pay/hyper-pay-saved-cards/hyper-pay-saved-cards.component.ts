import { Component, computed, DestroyRef, inject, signal } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { address, PAGES } from '../../../pay-utility/constants/pay-routing-enums';
import { CardTopUpService } from '../../service/card-top-up.service';
import { SavedCardsService } from '../../service/saved-cards.service';

/** How much comes from which saved card. */
@Component({
  selector: 'orva-hyper-pay-saved-cards',
  standalone: false,
  templateUrl: './hyper-pay-saved-cards.component.html',
  styleUrl: './hyper-pay-saved-cards.component.scss',
})
export class HyperPaySavedComponent {
  private readonly service = inject(CardTopUpService);
  private readonly destroyed = inject(DestroyRef);
  protected readonly cards = inject(SavedCardsService);

  protected readonly newCard = address(PAGES.ADDBALANCE, PAGES.HYPERPAY_ADD);
  protected readonly chosenId = signal('');
  /** A card that has been deleted is no longer chosen. */
  protected readonly SelectedCard = computed(() =>
    this.cards.list()?.find(({ registrationId }) => registrationId === this.chosenId()),
  );
  /** The dashboard has loaded the list, unless this run began here with a reload. */
  private readonly isMissing = !this.cards.list();
  protected readonly loading = rxResource({
    params: () => this.isMissing || undefined,
    stream: () => this.cards.getSavedCards(),
  });

  constructor() {
    this.service.begin();
  }

  protected submitAddCardForm(amount: number): void {
    const card = this.SelectedCard();
    if (!card) return;
    const { cardBrand, registrationId } = card;
    this.service.getQuote({ amount, cardBrand, registrationId }, this.destroyed);
  }
}
