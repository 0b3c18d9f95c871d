import { Component, input } from '@angular/core';
import { IconComponent } from '@quorvin-mobile/ui';
import { Beneficiary } from '../../services/pay-contacts-list.service';
import { PersonComponent } from './person.component';

/** A row that takes a person in or leaves the person out. The screen listens to its click. */
@Component({
  selector: 'pay-person-choice',
  imports: [IconComponent, PersonComponent],
  template: `
    <button class="row" type="button" role="checkbox" [attr.aria-checked]="isChosen()">
      <pay-person [person]="person()" />
      <span class="tick">
        @if (isChosen()) {
          <qo-icon name="check" />
        }
      </span>
    </button>
  `,
  styles: ':host { display: contents; }',
})
export class PersonChoiceComponent {
  /** Who can be chosen here. */
  readonly person = input.required<Beneficiary>();
  /** Shows the tick. */
  readonly isChosen = input.required<boolean>();
}
