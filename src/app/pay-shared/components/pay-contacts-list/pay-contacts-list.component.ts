import { Component, computed, inject, linkedSignal, signal } from '@angular/core';
import { Router } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import { groundMoved, PayAlertService, UiModule } from '@quorvin-mobile/ui';
import { PATTERN } from '@quorvin-mobile/utility';
import { PAGES } from '../../../pay-utility/constants/pay-routing-enums';
import { ContactsService } from '../../services/contacts.service';
import { PayHelperService } from '../../services/helper.service';
import { normaliseMobile } from '../../services/normalise-mobile';
import {
  Beneficiary,
  ContactPlaceholder,
  MOST_PERSONS,
  PayContactsListService,
} from '../../services/pay-contacts-list.service';
import { AvatarComponent } from '../avatar/avatar.component';
import { HeaderComponent } from '../header/header.component';
import { PersonChoiceComponent } from '../person/person-choice.component';

const ROWS_AT_ONCE = 50;

/** Where every feature that pays or asks people lets the customer choose them. */
@Component({
  selector: 'pay-contacts-list',
  imports: [AvatarComponent, HeaderComponent, PersonChoiceComponent, UiModule],
  templateUrl: './pay-contacts-list.component.html',
  styleUrl: './pay-contacts-list.component.scss',
})
export class PayContactsListComponent {
  private readonly service = inject(PayContactsListService);
  private readonly contacts = inject(ContactsService).finalContactsWithDetails;
  private readonly toasts = inject(PayAlertService);
  private readonly translate = inject(TranslateService);
  private readonly router = inject(Router);

  protected readonly page = this.service.page;
  protected readonly home = `${PAGES.HOME}/${PAGES.HOME}`;
  /** The feature learns of it only through "Next". */
  protected readonly selectedContacts = signal<readonly Beneficiary[]>(
    this.service.beneficiaries(),
  );
  protected readonly searchText = signal('');
  /** A search text that can be a number, in the form in which the contacts have theirs. */
  private readonly searchNumber = computed(() =>
    /\p{L}/u.test(this.searchText()) ? '' : normaliseMobile(this.searchText()),
  );
  private readonly found = computed(() => this.search());
  private readonly limit = linkedSignal({ source: this.found, computation: () => ROWS_AT_ONCE });
  /** Somebody who is not among the contacts can be chosen by number. */
  private readonly typedPerson = computed<ContactPlaceholder[]>(() => {
    const mobileNumber = this.searchNumber();
    return PATTERN.MOBILE.test(mobileNumber) ? [{ mobileNumber, amount: '', notes: '' }] : [];
  });
  protected readonly nobodyFound = computed(() => !!this.searchText() && !this.found().length);
  protected readonly itemsToShow = computed<readonly Beneficiary[]>(() =>
    this.nobodyFound() ? this.typedPerson() : this.found().slice(0, this.limit()),
  );
  protected readonly matches = computed(() =>
    this.nobodyFound() ? this.typedPerson().length : this.found().length,
  );

  constructor() {
    inject(PayHelperService).askAfterSuccess();
  }

  protected isSelectedContact({ mobileNumber }: Beneficiary): boolean {
    return this.selectedContacts().some((chosen) => chosen.mobileNumber === mobileNumber);
  }

  protected changeContactSelection(person: Beneficiary): void {
    groundMoved();
    if (this.isSelectedContact(person))
      this.selectedContacts.update((chosen) =>
        chosen.filter(({ mobileNumber }) => mobileNumber !== person.mobileNumber),
      );
    else if (this.selectedContacts().length < MOST_PERSONS)
      this.selectedContacts.update((chosen) => [...chosen, { ...person }]);
    else this.refuseSixth();
  }

  protected onScroll({ scrollTop, clientHeight, scrollHeight }: HTMLElement): void {
    const nearTheEnd = scrollTop + 2 * clientHeight >= scrollHeight;
    if (nearTheEnd && this.limit() < this.found().length)
      this.limit.update((limit) => limit + ROWS_AT_ONCE);
  }

  protected operateOnSelectedContacts(nextBtnRoute: string): void {
    this.service.beneficiaries.set([...this.selectedContacts()]);
    void this.router.navigateByUrl(nextBtnRoute);
  }

  private search(): readonly Beneficiary[] {
    const text = this.searchText().toLowerCase();
    const number = this.searchNumber();
    if (!text) return this.contacts();
    return this.contacts().filter(
      ({ nickName, mobileNumber }) =>
        nickName?.toLowerCase().includes(text) || (number && mobileNumber.includes(number)),
    );
  }

  private refuseSixth(): void {
    this.toasts.clear();
    this.toasts.error(this.translate.instant('Wlt-to-Wlt.transfer.list.max-select') as string);
  }
}
