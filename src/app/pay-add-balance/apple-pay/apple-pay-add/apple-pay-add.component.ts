import { Component, DestroyRef, inject } from '@angular/core';
import {
  ApplePayAddBalanceService,
  ApplePayTopUp,
} from '../../service/apple-pay-add-balance.service';

/** How much comes by Apple Pay, and from which card. */
@Component({
  selector: 'orva-apple-pay-add',
  standalone: false,
  template: `<orva-card-top-up-form
    title="Apple-Pay.title"
    (submitted)="submitAddCardForm($event)"
  />`,
})
export class ApplePayAddComponent {
  private readonly service = inject(ApplePayAddBalanceService);
  private readonly destroyed = inject(DestroyRef);

  constructor() {
    this.service.topUp.set(undefined);
  }

  protected submitAddCardForm(order: ApplePayTopUp): void {
    this.service.getQuote(order, this.destroyed);
  }
}
