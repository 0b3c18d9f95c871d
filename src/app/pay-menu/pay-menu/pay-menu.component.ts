import { Component, inject } from '@angular/core';
import { Router } from '@angular/router';
import type { IconName } from '@quorvin-mobile/ui';
import { PayLoginService } from '../../pay-authenticate/services/pay-login.service';
import { RequestsService } from '../../pay-requests/services/requests.service';
import { ContactsService } from '../../pay-shared/services/contacts.service';
import { CustomerMessages, Question } from '../../pay-shared/services/customer-messages.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';

/** The way to everything that has no place on the dashboard, and out of the wallet. */
@Component({
  selector: 'orva-pay-menu',
  standalone: false,
  templateUrl: './pay-menu.component.html',
  styleUrl: './pay-menu.component.scss',
})
export class PayMenuComponent {
  private readonly router = inject(Router);
  private readonly requests = inject(RequestsService);
  private readonly contacts = inject(ContactsService);
  private readonly login = inject(PayLoginService);
  private readonly messages = inject(CustomerMessages);

  /** The number of the last count, until the new one is there. */
  protected readonly pendingRequestsCounts = this.requests.totalPendingNumber;
  protected readonly profile = address(PAGES.USER_PROFILE);
  /** The entries under the pending requests. */
  protected readonly entries: { label: string; icon: IconName; leadsTo: string }[] = [
    {
      label: 'Menu.mangeCards',
      icon: 'card',
      leadsTo: address(PAGES.MENU, PAGES.ADD_BALANCE_CARD_MANAGE),
    },
    { label: 'Menu.atmServicess', icon: 'atm', leadsTo: address(PAGES.ATM_SERVICES) },
    { label: 'Menu.Help', icon: 'phone', leadsTo: address(PAGES.MENU, PAGES.CONTACT_US) },
  ];

  constructor() {
    this.requests.getPendingRequests();
  }

  /** The list names people as the phone does, and shows their numbers without the contacts. */
  protected async pendingRequests(): Promise<void> {
    if ((await this.contacts.importContacts()) !== 'stay')
      await this.router.navigateByUrl(address(PAGES.REQUESTS));
  }

  protected logOut(): void {
    const question: Question = {
      message: 'Menu.logout-popup.message',
      title: 'Menu.logout-popup.title',
      yes: 'Menu.logout-popup.ok',
      no: 'Menu.logout-popup.cancel',
      colour: 'var(--action-danger)',
    };
    this.messages.ask(question).subscribe((answer) => {
      if (answer === 'accepted') this.login.logOut();
    });
  }
}
