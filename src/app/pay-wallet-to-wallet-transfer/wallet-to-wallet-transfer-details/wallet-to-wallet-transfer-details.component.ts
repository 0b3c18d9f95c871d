import { Component, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { sum } from '@quorvin-mobile/utility';
import { BalanceService } from '../../pay-shared/services/balance.service';
import {
  PayContactsListService,
  PERSONS_FOR,
} from '../../pay-shared/services/pay-contacts-list.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';

/** How much each of the chosen persons gets. */
@Component({
  selector: 'orva-wallet-to-wallet-transfer-details',
  standalone: false,
  template: `
    <pay-persons-form
      nextLabel="Wlt-to-Wlt.transfer.details.transfer-btn"
      plainNotes
      forgets
      [page]="page"
      (next)="goToNext()"
    >
      <orva-balance (add)="addBalance.set(true)" />
    </pay-persons-form>
    <orva-add-balance-sheet duringPayment [show]="addBalance()" (closed)="addBalance.set(false)" />
  `,
})
export class WalletToWalletTransferDetailsComponent {
  private readonly router = inject(Router);
  private readonly balance = inject(BalanceService);
  private readonly persons = inject(PayContactsListService).beneficiaries;

  protected readonly page = PERSONS_FOR.transfer;
  protected readonly addBalance = signal(false);

  constructor() {
    this.balance.refresh();
  }

  protected goToNext(): void {
    const total = sum(this.persons().map(({ amount }) => amount));
    const confirmation = address(PAGES.W_TO_W_TRANSFER, PAGES.W_TO_W_TRANSFER_CONFIRM);
    this.balance.whenCovered(total).subscribe(() => this.router.navigateByUrl(confirmation));
  }
}
