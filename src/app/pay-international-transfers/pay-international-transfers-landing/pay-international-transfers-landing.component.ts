/*
 * Offers the two networks and keeps the chosen one in the shared service, from which the following
 * screens take their titles, texts and routes. Arriving here also resets the remembered tab, so
 * the beneficiaries come first again.
 */
import { Component, inject } from '@angular/core';
import { Router } from '@angular/router';
import { PayHelperService } from '../../pay-shared/services/helper.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { HUB } from '../hub';
import { Network } from '../services/foreign-beneficiary';
import { PayInternationalTransfersService } from '../services/pay-international-transfers.service';

/** Where a transfer abroad begins: the customer chooses the network that carries it. */
@Component({
  selector: 'pay-international-transfers-landing',
  standalone: false,
  templateUrl: './pay-international-transfers-landing.component.html',
  styles: `
    .row {
      flex-wrap: nowrap;
      min-block-size: 88px;
      font: var(--type-title);
      font-size: min(1.125rem, 7vw); /* no word breaks, however large the text */
    }

    /* In place of the network's own mark, which the bank supplies */
    .plate {
      flex: none;
      display: grid;
      place-items: center;
      inline-size: max(56px, 2.25em);
      block-size: 2.5rem;
      font: var(--type-strong);
      color: var(--text-on-deep);
      background: var(--surface-header);
    }
  `,
})
export class PayInternationalTransfersLandingComponent {
  private readonly service = inject(PayInternationalTransfersService);
  private readonly router = inject(Router);

  protected readonly home = `${PAGES.HOME}/${PAGES.HOME}`;
  /**
   * The type is what gets stored as pageType, so it must match the values the other screens
   * compare with. The name is the same text key that heads the list of beneficiaries.
   */
  protected readonly networks: { type: Network; name: string; short: string }[] = [
    {
      type: 'western-union',
      name: 'International_transfers.Beneficiaries_transactions.Title',
      short: 'WU',
    },
    {
      type: 'orvex-direct',
      name: 'International_transfers.Beneficiaries_transactions.Title-orvex',
      short: 'QP',
    },
  ];

  constructor() {
    // Calling inject here works because a constructor runs in an injection context; in a click
    // handler it would throw.
    inject(PayHelperService).askAfterSuccess();
    this.service.activeTab.set(1);
  }

  protected goToBeneficiaries(network: Network): void {
    // Set before navigating, since the route to the beneficiaries opens only with a network and
    // its screen reads the value just once.
    this.service.pageType.set(network);
    // A beneficiary belongs to one network.
    this.service.selectedBeneficiary.set(undefined);
    void this.router.navigateByUrl(address(HUB));
  }
}
