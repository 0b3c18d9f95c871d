import { Component, computed, inject, linkedSignal, signal } from '@angular/core';
import { Router } from '@angular/router';
import { LocaleService } from '@quorvin-mobile/utility';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { GiftCardsService } from '../services/gift-cards.service';
import { GiftSelectedBeneficiariesService } from '../services/gift-selected-beneficiaries.service';
import { OCCASIONS } from '../services/occasions';

/** What the gift is for, and the envelope it comes in. */
@Component({
  selector: 'orva-pay-gift-category-select',
  standalone: false,
  templateUrl: './pay-gift-category-select.component.html',
  styleUrl: './pay-gift-category-select.component.scss',
})
export class PayGiftCategorySelectComponent {
  private readonly service = inject(GiftSelectedBeneficiariesService);
  private readonly templates = inject(GiftCardsService).giftData2022;
  private readonly router = inject(Router);

  protected readonly order = inject(LocaleService).direction;
  protected readonly categories = OCCASIONS;
  protected readonly categoryNameToView = signal(OCCASIONS[0].name);
  protected readonly tamplatesToView = computed(() =>
    this.templates.filter(({ category }) => category === this.categoryNameToView()),
  );
  /** Every occasion begins with its first envelope. */
  protected readonly currentSlide = linkedSignal({
    source: this.tamplatesToView,
    computation: () => 0,
  });

  constructor() {
    this.service.allText.set('');
    this.service.amount.set('');
  }

  protected transferToGiftTextWrite(): void {
    this.service.tampleatData.set(this.tamplatesToView()[this.currentSlide()]);
    void this.router.navigateByUrl(address(PAGES.GIFT, PAGES.GIFT_DETAILS));
  }
}
