import { Component, inject } from '@angular/core';
import { Router } from '@angular/router';
import { PERSONS_FOR } from '../../pay-shared/services/pay-contacts-list.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';

/** How much each of the chosen persons is asked for. */
@Component({
  selector: 'orva-wallet-to-wallet-request-details',
  standalone: false,
  template: `
    <pay-persons-form
      nextLabel="Wlt-to-Wlt.request.list.transfer-btn"
      [page]="page"
      (next)="goToNext()"
    />
  `,
})
export class WalletToWalletRequestDetailsComponent {
  private readonly router = inject(Router);

  protected readonly page = PERSONS_FOR.request;

  protected goToNext(): void {
    void this.router.navigateByUrl(address(PAGES.W_TO_W_REQUEST, PAGES.W_TO_W_REQUEST_CONFIRM));
  }
}
