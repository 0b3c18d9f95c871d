/*
 * Fills the viewport with a column of header, body, foot and bottom navigation. The button in the
 * body flips a flag that belongs to StoreService, so the page holds no state of its own.
 */
import { Component, inject } from '@angular/core';
import { PaySharedModule } from '../../../src/app/pay-shared/pay-shared.module';
import { StoreService } from '../../../src/app/pay-marketplace-store/services/store.service';

/** A screen between the page header and the bottom navigation, as the root view shows it. */
@Component({
  imports: [PaySharedModule],
  template: `
    <div class="screen">
      <pay-header HeaderType="LOGO" homeHeader />
      <div class="screen-body screen-inset">
        <button class="button" type="button" (click)="market.set(!market())">market</button>
        @for (card of [1, 2, 3, 4, 5, 6]; track card) {
          <section class="card">
            <h2>{{ card }}</h2>
            250.00
          </section>
        }
      </div>
      <div class="foot">
        <button class="button button-primary" type="button">إرسال</button>
      </div>
    </div>
    <pay-footer />
  `,
  styles: ':host { position: fixed; inset: 0; display: flex; flex-direction: column; }',
})
export class FramePage {
  /**
   * This is the signal of the service itself, not a copy of its value. The template's market.set
   * therefore changes it for everything that reads the same service instance.
   */
  protected readonly market = inject(StoreService).isActiveMArketPlace;
}
