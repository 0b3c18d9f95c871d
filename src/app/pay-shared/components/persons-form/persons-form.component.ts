import { Location } from '@angular/common';
import {
  booleanAttribute,
  Component,
  computed,
  DestroyRef,
  inject,
  input,
  output,
} from '@angular/core';
import { Router } from '@angular/router';
import { UiModule } from '@quorvin-mobile/ui';
import { PATTERN } from '@quorvin-mobile/utility';
import {
  Beneficiary,
  CONTACTS_PICKER,
  MOST_PERSONS,
  PayContactsListService,
  PickerPage,
} from '../../services/pay-contacts-list.service';
import { AmountFieldComponent } from '../amount-field/amount-field.component';
import { HeaderComponent } from '../header/header.component';
import { PersonComponent } from '../person/person.component';

/**
 * A card for each chosen person, with the amount and a note. What is typed stands in `beneficiaries` at
 * once. What the screen puts inside stands above the persons.
 */
@Component({
  selector: 'pay-persons-form',
  imports: [AmountFieldComponent, HeaderComponent, PersonComponent, UiModule],
  templateUrl: './persons-form.component.html',
  styleUrl: './persons-form.component.scss',
})
export class PersonsFormComponent {
  protected readonly service = inject(PayContactsListService);
  private readonly location = inject(Location);
  private isAdding = false;

  /** What the persons were chosen for. */
  readonly page = input.required<PickerPage>();
  /** The words on the button that leads on. */
  readonly nextLabel = input.required<string>();
  /** Letters, digits and blanks alone in the notes. */
  readonly plainNotes = input(false, { transform: booleanAttribute });
  /** Who steps back from here chooses the persons anew. */
  readonly forgets = input(false, { transform: booleanAttribute });
  /** Every person has an amount. */
  readonly next = output();

  protected readonly persons = this.service.beneficiaries;
  protected readonly isFull = computed(() => this.persons().length >= MOST_PERSONS);
  protected readonly isReady = computed(
    () =>
      this.service.haveAmounts() &&
      (!this.plainNotes() || this.persons().every(({ notes }) => PATTERN.PLAIN.test(notes ?? ''))),
  );

  constructor() {
    const router = inject(Router);
    inject(DestroyRef).onDestroy(() => {
      const next = router.currentNavigation()?.finalUrl?.toString();
      if (this.forgets() && !this.isAdding && next === CONTACTS_PICKER) this.persons.set([]);
    });
  }

  protected change({ mobileNumber }: Beneficiary, typed: Partial<Beneficiary>): void {
    this.persons.update((persons) =>
      persons.map((person) =>
        person.mobileNumber === mobileNumber ? { ...person, ...typed } : person,
      ),
    );
  }

  /** The picker lies one step back. */
  protected addAnother(): void {
    if (this.isAdding) return;
    this.isAdding = true;
    this.location.back();
  }
}
