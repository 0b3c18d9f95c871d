import { Component, inject } from '@angular/core';
import { IconName } from '@quorvin-mobile/ui';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { ATMService } from '../services/atm.service';

/** What the bank's machines are good for: cash without a card, and the nearest of them. */
@Component({
  selector: 'orva-services',
  standalone: false,
  templateUrl: './atm-services.component.html',
})
export class ATMServicesComponent {
  protected readonly menu = PAGES.MENU;
  protected readonly services: { title: string; text: string; icon: IconName; leadsTo: string }[] =
    [
      {
        title: 'ATMServiecs.Withdrawal',
        text: 'ATMServiecs.QR_description',
        icon: 'atm',
        leadsTo: address(PAGES.ATM_SERVICES, PAGES.CASH_WITHDRAWAL),
      },
      {
        title: 'ATMServiecs.Find_ATMmachine',
        text: 'ATMServiecs.Show_Branches',
        icon: 'location',
        leadsTo: address(PAGES.ATM_SERVICES, PAGES.NEAREST_ATM),
      },
    ];

  constructor() {
    // A new visit begins without the filter of the last one.
    inject(ATMService).currentFilters.set({});
  }
}
