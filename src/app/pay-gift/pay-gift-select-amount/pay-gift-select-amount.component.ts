import { Component, computed, inject } from '@angular/core';
import { Router } from '@angular/router';
import { exceeds, product } from '@quorvin-mobile/utility';
import { QUICK_AMOUNTS } from '../../pay-shared/components/chips/chips.component';
import { BalanceService } from '../../pay-shared/services/balance.service';
import {
  CONTACTS_PICKER,
  MOST_PERSONS,
  PayContactsListService,
  PERSONS_FOR,
} from '../../pay-shared/services/pay-contacts-list.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { GiftSelectedBeneficiariesService } from '../services/gift-selected-beneficiaries.service';

/** How much each person gets, and who they are. */
@Component({
  selector: 'orva-pay-gift-select-amount',
  standalone: false,
  templateUrl: './pay-gift-select-amount.component.html',
  styleUrl: './pay-gift-select-amount.component.scss',
})
export class PayGiftSelectAmountComponent {
  protected readonly picker = inject(PayContactsListService);
  private readonly balance = inject(BalanceService);
  private readonly router = inject(Router);

  protected readonly amounts = QUICK_AMOUNTS;
  protected readonly amount = inject(GiftSelectedBeneficiariesService).amount;
  /** The chip to mark: a tapped amount is a text, a typed one a number that marks none. */
  protected readonly quickAmount = computed(() => {
    const amount = this.amount();
    return typeof amount === 'string' ? amount : undefined;
  });
  protected readonly currentBenefs = this.picker.beneficiaries;
  protected readonly isFull = computed(() => this.currentBenefs().length >= MOST_PERSONS);
  protected readonly isValid = computed(() => exceeds(this.amount(), 0));
  protected readonly total = computed(() => product(this.amount(), this.currentBenefs().length));

  constructor() {
    this.balance.refresh();
  }

  protected addBeneficiaries(): void {
    const nextBtnRoute = address(PAGES.GIFT, PAGES.GIFT_SELECT_AMOUNT);
    this.picker.page.set({ ...PERSONS_FOR.gift, nextBtnRoute });
    void this.router.navigateByUrl(CONTACTS_PICKER);
  }

  protected goToConfirmPage(): void {
    this.balance
      .whenCovered(this.total())
      .subscribe(() => this.router.navigateByUrl(address(PAGES.GIFT, PAGES.GIFT_CONFIRM)));
  }
}
