/*
 * Lets the customer pick a channel, a country and, for Western Union, a currency, and then opens
 * the form for a new beneficiary. Each choice is a signal from which the next list is loaded: the
 * tab gives the countries, the country gives the currencies, and both give the service types.
 * `sendBy` waits for these lists, checks the choices and leaves them in the beneficiary service
 * before it navigates.
 */
import {
  booleanAttribute,
  Component,
  computed,
  inject,
  input,
  linkedSignal,
  ResourceRef,
  signal,
} from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { CodeDescItem, TextValueItem } from '@quorvin-mobile/ui';
import { Reply } from '@quorvin-mobile/utility';
import { map, Observable } from 'rxjs';
import { PAGES } from '../../../constants/pages';
import { AddBeneficiaryService } from '../../../master/add-beneficary/add-beneficiary.service';
import { DashboardPageService } from '../../../master/dashboard/dashboard-page.service';

/**
 * The first tab stands for Vorel, the second for Western Union.
 */
type Tab = 'one' | 'two';
type List = ResourceRef<TextValueItem[]>;

const NOTHING: TextValueItem = { value: '', text: '' };
/** Whoever chooses the same again asks for its lists again: the last time may have failed. */
const ALWAYS_NEW = { equal: () => false };

/**
 * Reading the value of a resource that has failed throws, so it is asked first; a failed list
 * shows as empty.
 */
const entriesOf = (list: List): TextValueItem[] => (list.hasValue() ? list.value() : []);

/** Where the money shall go, and through which channel: the way to a new beneficiary. */
@Component({
  selector: 'vorel-send-money-section',
  standalone: false,
  templateUrl: './send-money-section.component.html',
  styleUrl: './send-money-section.component.scss',
})
export class SendMoneySectionComponent {
  private readonly service = inject(AddBeneficiaryService);
  private readonly dashboard = inject(DashboardPageService);
  private readonly router = inject(Router);

  /** A card with its title; else it shows the ground on which it stands. */
  readonly hasBackGround = input(true, { transform: booleanAttribute });

  protected readonly activeTab = signal<Tab>('one', ALWAYS_NEW);
  protected readonly formValidity = signal(true);
  protected readonly isWU = computed(() => this.activeTab() === 'two');

  // Each choice hangs on the one before: a new one ends the requests of the old and empties their lists.
  private readonly countries = this.load(this.activeTab, (tab) =>
    tab === 'one' ? this.service.getCountries() : this.service.getWUCountries(),
  );
  protected readonly countriesList = computed(() => entriesOf(this.countries));
  protected readonly selectedCountry = linkedSignal<Tab, TextValueItem>({
    source: this.activeTab,
    // Every choice of a tab, even of the same one, clears the country, as its list is loaded anew.
    computation: () => NOTHING,
    ...ALWAYS_NEW,
  });

  /**
   * Undefined means no request. That is the case on the Vorel tab, and for Western Union until a
   * country is chosen.
   */
  private readonly currencies = this.load(
    () => (this.isWU() && this.selectedCountry().value) || undefined,
    (country) => this.service.getCurrencies(country),
  );
  protected readonly currencyList = computed(() => entriesOf(this.currencies));
  /**
   * The first currency is chosen in advance, and again whenever the list changes; an empty list
   * gives the empty entry.
   */
  protected readonly selectedCurrency = linkedSignal(
    () => this.currencyList()[0] ?? NOTHING,
    ALWAYS_NEW,
  );

  private readonly types = this.load(
    () => {
      const [country, currency] = [this.selectedCountry().value, this.selectedCurrency().value];
      // Vorel needs just the country, Western Union the currency too. So a currency is present
      // only for Western Union, and the request below can tell the channels apart by it.
      return country && (currency || !this.isWU()) ? { country, currency } : undefined;
    },
    ({ country, currency }) =>
      currency
        ? this.service.getWURemitanceType(country, currency)
        : this.service.getRemitanceType(country),
  );

  protected selectTab(tab: Tab): void {
    // A mark left by a failed attempt on the other tab would be wrong here.
    this.formValidity.set(true);
    this.activeTab.set(tab);
  }

  protected sendBy(): void {
    const lists = [this.countries, this.currencies, this.types];
    // While a list is loading the press has no effect, not even a mark for a missing choice, since
    // the check comes second.
    if (lists.some((list) => list.isLoading()) || this.isAddAndSendMoneyDisabled()) return;
    // The next screen would have nothing to choose from.
    if (this.types.error()) {
      // Only starts the loading again; the customer has to press once more when it is done.
      this.types.reload();
      return;
    }
    // Stored before the navigation, so that the next screen finds the choices when it opens.
    this.service.addAndSend.set(true);
    this.service.preConfigsData.set({
      transferBy: this.service.transferBy[this.isWU() ? 1 : 0],
      countriesList: this.countriesList(),
      currencyList: this.currencyList(),
      selectedCountry: this.selectedCountry(),
      selectedCurrency: this.selectedCurrency(),
      serviceTypes: entriesOf(this.types),
    });
    const address = ['/', PAGES.MASTER, PAGES.ADD_BENEFICIARY, PAGES.ADD_BENEFICIARY_BASIC];
    void this.router.navigate(address);
  }

  /** Shows what is missing. */
  private isAddAndSendMoneyDisabled(): boolean {
    const hasCurrency = !this.isWU() || !!this.selectedCurrency().value;
    // Sets the mark as well as giving the answer, so the call is more than a question.
    this.formValidity.set(!!this.selectedCountry().value && hasCurrency);
    return !this.formValidity();
  }

  private load<P extends string | object>(
    choice: () => P | undefined,
    ask: (choice: P) => Observable<Reply<CodeDescItem[]>>,
  ): List {
    return rxResource({
      params: () => {
        const chosen = choice();
        // The new object around the choice differs from the last one even if the choice is the
        // same text, so "EG" chosen twice loads twice. Undefined stays undefined and loads
        // nothing.
        return chosen && { chosen };
      },
      // A reply without a list becomes an empty one in `prepareList`, which also adds a flag to
      // each entry with a code.
      stream: ({ params: { chosen } }) =>
        ask(chosen).pipe(map(({ response }) => this.dashboard.prepareList(response))),
      defaultValue: [],
    });
  }
}
