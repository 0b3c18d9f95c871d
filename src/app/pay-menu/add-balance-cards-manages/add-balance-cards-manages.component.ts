import { Component, inject } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { SavedCardsService } from '../../pay-add-balance/service/saved-cards.service';
import { PAGES } from '../../pay-utility/constants/pay-routing-enums';

/** The saved top-up cards, to be deleted. */
@Component({
  selector: 'pay-add-balance-cards-manage',
  standalone: false,
  templateUrl: './add-balance-cards-manages.component.html',
  styleUrl: './add-balance-cards-manages.component.scss',
})
export class AddBalanceCardsManagesComponent {
  protected readonly cards = inject(SavedCardsService);
  protected readonly backUrl = PAGES.MENU;
  /** The dashboard has loaded the list, unless the bank could not answer then. */
  private readonly isMissing = !this.cards.list();
  protected readonly loading = rxResource({
    params: () => this.isMissing || undefined,
    stream: () => this.cards.getSavedCards(),
  });
}
