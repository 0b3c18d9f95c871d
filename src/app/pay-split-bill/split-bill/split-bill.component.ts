import { Component, computed, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { exceeds, RouteService, share } from '@quorvin-mobile/utility';
import { DetailBlock } from '../../pay-shared/components/rows/detail-row';
import {
  Beneficiary,
  CONTACTS_PICKER,
  PayContactsListService,
} from '../../pay-shared/services/pay-contacts-list.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { SplitBillService } from '../services/split-bill.service';

type Share = { person: Beneficiary; checked: boolean; amount: number | string };

/** Who pays how much of a bill. The customer's own share stands nowhere. */
@Component({
  selector: 'split-bill',
  standalone: false,
  templateUrl: './split-bill.component.html',
  styleUrl: './split-bill.component.scss',
})
export class SplitBillComponent {
  private readonly service = inject(SplitBillService);
  private readonly persons = inject(PayContactsListService).beneficiaries;
  private readonly router = inject(Router);
  private readonly route = inject(RouteService);
  /** The route opens only with one. */
  private readonly trxDetails = this.service.trxDetails()!;

  protected readonly bill: DetailBlock[] = [{ rows: [this.billRow()] }];
  /** Whoever steps back from the confirmation finds the shares as they were typed. */
  private readonly typed = this.typedShares();
  protected readonly contacts = signal(
    this.typed ??
      this.devideAmount(this.persons().map((person) => ({ person, checked: true, amount: 0 }))),
  );
  protected readonly switchChecked = signal(!this.typed);
  protected readonly note = signal(this.service.submitContacts().length ? this.service.note() : '');
  private readonly ticked = computed(() => this.contacts().filter(({ checked }) => checked));
  protected readonly isReady = computed(
    () => this.ticked().length > 0 && this.ticked().every(({ amount }) => exceeds(amount, 0)),
  );

  protected fromChange(isEven: boolean): void {
    this.switchChecked.set(isEven);
    if (isEven) this.contacts.update((contacts) => this.devideAmount(contacts));
  }

  protected tick(contact: Share): void {
    this.change(contact, ({ checked }) => ({ checked: !checked, amount: checked ? 0 : '' }));
    if (this.switchChecked()) this.fromChange(true);
  }

  protected enter(contact: Share, amount: Share['amount']): void {
    this.change(contact, () => ({ amount }));
  }

  protected addPaerson(): void {
    this.route.returnTo(CONTACTS_PICKER);
  }

  /** Whoever is not ticked leaves the bill. */
  protected submit(): void {
    this.persons.set(this.ticked().map(({ person }) => person));
    this.service.submitContacts.set(
      this.ticked().map(({ person, amount }) => ({ ...person, amount })),
    );
    this.service.note.set(this.note());
    void this.router.navigateByUrl(address(PAGES.SPLIT_BILL, PAGES.SPLIT_BILL_CONFIRM));
  }

  /** Nothing after an even split, or when somebody has been added since. */
  private typedShares(): Share[] | undefined {
    const submitted = this.service.submitContacts();
    const shares = this.persons().flatMap((person) =>
      submitted
        .filter(({ mobileNumber }) => mobileNumber === person.mobileNumber)
        .map(({ amount = '' }) => ({ person, checked: true, amount })),
    );
    const isTyped = shares.some(({ amount }) => typeof amount === 'string');
    return isTyped && shares.length === this.persons().length ? shares : undefined;
  }

  /** By the number: the screen may still show a record that an earlier key has replaced. */
  private change({ person }: Share, changes: (current: Share) => Partial<Share>): void {
    this.contacts.update((contacts) =>
      contacts.map((one) =>
        one.person.mobileNumber === person.mobileNumber ? { ...one, ...changes(one) } : one,
      ),
    );
  }

  /** Evenly among those who are ticked, and the customer. */
  private devideAmount(contacts: Share[]): Share[] {
    const persons = contacts.filter(({ checked }) => checked).length + 1;
    const amount = share(this.trxDetails.amount, persons).toNumber();
    return contacts.map((contact) => ({ ...contact, amount: contact.checked ? amount : 0 }));
  }

  private billRow(): DetailBlock['rows'][number] {
    const { amount, transactionRequestTypeDesc: value } = this.trxDetails;
    return {
      label: 'split-bill.bill-total-amt',
      value: amount,
      look: 'amount',
      isMain: true,
      parts: value ? [{ label: 'split-bill.bill-desc', value }] : undefined,
    };
  }
}
