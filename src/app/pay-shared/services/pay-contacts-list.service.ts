import { computed, inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { groundMoved } from '@quorvin-mobile/ui';
import { CustomerSession, exceeds, RouteService } from '@quorvin-mobile/utility';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { ContactsService, FriendRecord } from './contacts.service';
import { CustomerMessages } from './customer-messages.service';

/** Somebody who is chosen by a typed number alone. */
export type ContactPlaceholder = { mobileNumber: string; amount: string; notes: string };
/** A chosen person, and what the feature adds. */
export type Beneficiary = FriendRecord & {
  name?: string;
  /** The empty text while what is typed is no amount. */
  amount?: number | string;
  notes?: string;
};

export const MOST_PERSONS = 5;
export const CONTACTS_PICKER = address(PAGES.SHARED, PAGES.CONTACTS_LIST);

/** The picker's words, as text keys, and where it leads with the chosen persons. */
export type PickerPage = {
  pageTitle: string;
  subTitle: string;
  nextBtnText: string;
  nextBtnRoute: string;
};

/** Who is chosen for what. */
export const PERSONS_FOR = {
  transfer: {
    pageTitle: 'Wlt-to-Wlt.transfer.list.header',
    subTitle: 'Wlt-to-Wlt.transfer.list.transfer-to',
    nextBtnText: 'Wlt-to-Wlt.transfer.list.transfer-btn',
    nextBtnRoute: address(PAGES.W_TO_W_TRANSFER, PAGES.W_TO_W_TRANSFER_DETAILS),
  },
  request: {
    pageTitle: 'Wlt-to-Wlt.request.list.header',
    subTitle: 'Wlt-to-Wlt.request.list.request-from',
    nextBtnText: 'Wlt-to-Wlt.request.list.transfer-btn',
    nextBtnRoute: address(PAGES.W_TO_W_REQUEST, PAGES.W_TO_W_REQUEST_DETAILS),
  },
  gift: {
    pageTitle: 'Gifts.GFT_SEND_GIFT',
    subTitle: 'Gifts.Select_benf.title',
    nextBtnText: 'Gifts.Select_benf.Send-btn',
    nextBtnRoute: address(PAGES.GIFT, PAGES.GIFT_CATEGORY),
  },
  splitBill: {
    pageTitle: 'split-bill.title',
    subTitle: 'split-bill.split_bill',
    nextBtnText: 'Wlt-to-Wlt.request.list.transfer-btn',
    nextBtnRoute: address(PAGES.SPLIT_BILL),
  },
} satisfies Record<string, PickerPage>;

/** Between the contacts picker and the features that pay or ask people. */
@Service()
export class PayContactsListService {
  private readonly session = inject(CustomerSession);
  private readonly contacts = inject(ContactsService);
  private readonly messages = inject(CustomerMessages);
  private readonly router = inject(Router);
  private readonly route = inject(RouteService);

  /** The persons chosen last, in the order chosen. */
  readonly beneficiaries = this.session.state<Beneficiary[]>(() => []);
  /** There are persons, and each has an amount: what a confirmation needs. */
  readonly haveAmounts = computed(
    () =>
      this.beneficiaries().length > 0 &&
      this.beneficiaries().every(({ amount = '' }) => exceeds(amount, 0)),
  );
  /** What the persons are chosen for, as the last feature to open the picker has set it. */
  readonly page = this.session.state<PickerPage | undefined>(() => undefined);

  /** The way into the picker from outside: imports the contacts first, if that is still to be done. */
  async choosePersons(page: PickerPage): Promise<void> {
    if ((await this.contacts.importContacts()) !== 'ready') return;
    this.begin(page);
    void this.router.navigateByUrl(CONTACTS_PICKER);
  }

  /** From a receipt to the next choice, with the contacts as they are. */
  goToContactsList(page: PickerPage): void {
    this.begin(page);
    this.route.returnTo(CONTACTS_PICKER);
  }

  remove({ mobileNumber, name, nickName }: Beneficiary): void {
    groundMoved();
    this.beneficiaries.update((persons) =>
      persons.filter((person) => person.mobileNumber !== mobileNumber),
    );
    const removed = { name: name || nickName || mobileNumber };
    this.messages.tell('success', 'General_Text.removed', removed);
  }

  private begin(page: PickerPage): void {
    this.page.set(page);
    this.beneficiaries.set([]);
  }
}
