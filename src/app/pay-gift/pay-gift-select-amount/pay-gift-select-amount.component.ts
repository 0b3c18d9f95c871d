import { Component, computed, inject } from '@angular/core';
import { Router } from '@angular/router';
import { groundMoved } from '@quorvin-mobile/ui';
import { exceeds, sum } from '@quorvin-mobile/utility';
import { QUICK_AMOUNTS } from '../../pay-shared/components/chips/chips.component';
import { BalanceService } from '../../pay-shared/services/balance.service';
import {
  Beneficiary,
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
  private readonly picker = inject(PayContactsListService);
  private readonly balance = inject(BalanceService);
  private readonly router = inject(Router);

  protected readonly amounts = QUICK_AMOUNTS;
  protected readonly amount = inject(GiftSelectedBeneficiariesService).amount;
  protected readonly currentBenefs = this.picker.beneficiaries;
  protected readonly isFull = computed(() => this.currentBenefs().length >= MOST_PERSONS);
  protected readonly isValid = computed(() => exceeds(this.amount(), 0));
  protected readonly total = computed(() => sum(this.currentBenefs().map(() => this.amount())));

  constructor() {
    this.amount.set('');
    this.balance.refresh();
  }

  protected deletePerson({ mobileNumber }: Beneficiary): void {
    groundMoved();
    this.currentBenefs.update((persons) =>
      persons.filter((person) => person.mobileNumber !== mobileNumber),
    );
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
