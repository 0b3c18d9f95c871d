/*
 * Shows the two pickers in many states inside one form: required, disabled, preselected, without a
 * list and with a very long one. Words and countries are computed from the language, while banks
 * and people stay fixed. Clicks, choices and the submit event are collected in order in a log that
 * the output prints.
 */
import { Component, computed, inject, signal } from '@angular/core';
import {
  CodeDescItem,
  InputListComponent,
  PayInputListComponent,
  TextValueItem,
} from '@quorvin-mobile/ui';
import { LocaleService } from '@quorvin-mobile/utility';

/**
 * The # of the colour is written as %23, because a bare # would start the fragment of the address
 * and cut the picture off there.
 */
const FLAG =
  'data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 20 14"><path fill="%233b7a25" d="M0 0h20v14H0z"/></svg>';

/**
 * Each row is code, Arabic name, English name. The template preselects index 5, the longest name,
 * so a row added before it would change what those pickers show.
 */
const COUNTRIES = [
  ['JO', 'الأردن', 'Jordan'],
  ['AE', 'الإمارات', 'United Arab Emirates'],
  ['ID', 'إندونيسيا', 'Indonesia'],
  ['PK', 'باكستان', 'Pakistan'],
  ['EG', 'مصر', 'Egypt'],
  [
    'GB',
    'المملكة المتحدة لبريطانيا العظمى وأيرلندا الشمالية',
    'United Kingdom of Great Britain and Northern Ireland',
  ],
];

/** Both pickers in their states. */
@Component({
  imports: [InputListComponent, PayInputListComponent],
  template: `
    <form class="screen-inset" (submit)="log('submit', $event)">
      <pay-input-list
        themeClass="pay-theme"
        name="country"
        required
        formValidity
        [hasIcon]="false"
        [placeholder]="words().country"
        [list]="countries()"
        [(inputModel)]="country"
        (inputModelChange)="log('chosen ' + $event.code)"
        (click)="log('tap')"
      />
      <pay-input-list
        themeClass="pay-theme"
        [placeholder]="words().country"
        [list]="countries()"
        displayCodeValue
        [inputModel]="countries()[5]"
      />
      <pay-input-list
        themeClass="pay-theme"
        required
        [hasIcon]="false"
        [placeholder]="words().country"
        [list]="countries()"
        [inputModel]="countries()[5]"
      />
      <pay-input-list themeClass="pay-theme" required [placeholder]="words().city" />
      <pay-input-list
        themeClass="pay-theme"
        disabled
        [placeholder]="words().own"
        (click)="log('own list')"
      />
      <pay-input-list
        themeClass="pay-theme"
        required
        formValidity
        [hasIcon]="false"
        title="datepicker.select"
        [placeholder]="words().bank"
        [list]="banks"
        [(inputModel)]="bank"
      />
      <qo-input-list
        themeClass="pay-theme"
        name="person"
        [placeholder]="words().person"
        [hasIcon]="false"
        [hasSearch]="false"
        displayCodeValue
        [list]="people"
      />
      <qo-input-list
        themeClass="pay-theme"
        [placeholder]="words().own"
        cancelSearchModal
        [outterValue]="outer()"
        (click)="outer.set('SA03')"
      />
      <qo-input-list
        themeClass="list-white-theme"
        required
        [placeholder]="words().person"
        [list]="people"
      />
      <div class="dark">
        <qo-input-list
          themeClass="dashboard"
          [placeholder]="words().person"
          [list]="people"
          [inputModel]="people[0]"
        />
      </div>
      <output>{{ events().join(', ') }}</output>
    </form>
  `,
  styles: `
    .dark {
      padding: var(--space-4);
      background: var(--surface-header);
    }
  `,
})
export class PickersPage {
  private readonly locale = inject(LocaleService);
  protected readonly words = computed(() =>
    this.locale.isArabic()
      ? { country: 'الدولة', city: 'المدينة', bank: 'البنك', person: 'الاسم', own: 'الغرض' }
      : { country: 'Country', city: 'City', bank: 'Bank', person: 'Name', own: 'Purpose' },
  );
  /**
   * Odd positions get a flag, here AE, PK and GB. At even ones the remainder is 0, and spreading 0
   * adds no property, so the icon key is absent rather than undefined. A language change makes new
   * item objects.
   */
  protected readonly countries = computed<CodeDescItem[]>(() =>
    COUNTRIES.map(([code, ar, en], index) => ({
      code,
      desc: this.locale.isArabic() ? ar : en,
      ...(index % 2 && { icon: FLAG }),
    })),
  );
  /**
   * Code and text carry the same number, from B0 with 'Bank 0' to B2999 with 'Bank 2999'.
   */
  protected readonly banks: CodeDescItem[] = Array.from({ length: 3000 }, (_, index) => ({
    code: `B${index}`,
    desc: `Bank ${index}`,
  }));
  /**
   * The text-value shape, in contrast to the code-desc shape of the lists above. The picker on the
   * dark ground starts with the first person.
   */
  protected readonly people: TextValueItem[] = [
    { text: 'ريم الساير', value: '0550001234' },
    { text: 'Majid Alnukhaili', value: '0550005678' },
  ];
  /**
   * Holds the chosen item itself and not its code. After a language change its desc remains in the
   * old language until an item is written here again.
   */
  protected readonly country = signal<CodeDescItem | null>(null);
  protected readonly bank = signal<CodeDescItem | null>(null);
  /**
   * The value of a picker that is filled from outside: a click writes 'SA03', which goes back in
   * through outterValue.
   */
  protected readonly outer = signal('');
  protected readonly events = signal<string[]>([]);

  /**
   * Only the form passes its event. Without preventDefault the browser would submit the form and
   * reload the page, and the log would be lost.
   */
  protected log(text: string, event?: Event): void {
    event?.preventDefault();
    // Builds a new array, since a signal compares by identity and would not report a push into the
    // old one. A tap and then a choice read 'tap, chosen EG'.
    this.events.update((events) => [...events, text]);
  }
}
