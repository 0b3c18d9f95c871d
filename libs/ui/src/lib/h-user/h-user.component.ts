import { booleanAttribute, Component, input } from '@angular/core';
import { PersonImageComponent } from '../person-image/person-image.component';
import { UserCardRecord } from '../user-details/user-card-record';

/** A person on a card of their own. What the screen places inside stands at the card's end. */
@Component({
  selector: 'qo-h-user',
  imports: [PersonImageComponent],
  templateUrl: './h-user.component.html',
  styleUrl: './h-user.component.scss',
})
export class HUserComponent {
  readonly user = input.required<UserCardRecord>();
  readonly hasSeparator = input(false, { transform: booleanAttribute });
  readonly status = input('');
  /** "pending", or a class of the screen's own. */
  readonly statusClass = input('');
  readonly reverse = input(false, { transform: booleanAttribute });
}
