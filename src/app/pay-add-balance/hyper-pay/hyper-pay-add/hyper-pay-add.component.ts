import { Component, DestroyRef, inject } from '@angular/core';
import { CardTopUpService } from '../../service/card-top-up.service';
import { CardTopUp } from '../../service/hyper-pay-add-balance.service';

/** How much comes from a card that has not been saved. */
@Component({
  selector: 'orva-hyper-pay-add',
  standalone: false,
  template: `<orva-card-top-up-form
    title="Hyper-Pay.title"
    (submitted)="submitAddCardForm($event)"
  />`,
})
export class HyperPayAddComponent {
  private readonly service = inject(CardTopUpService);
  private readonly destroyed = inject(DestroyRef);

  constructor() {
    this.service.begin();
  }

  protected submitAddCardForm(order: CardTopUp): void {
    this.service.getQuote(order, this.destroyed);
  }
}
