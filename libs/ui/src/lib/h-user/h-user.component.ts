import { booleanAttribute, Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PersonImageComponent } from '../person-image/person-image.component';
import { UserCardRecord } from '../user-details/user-card-record';

/** A person on a card of their own. What the screen places inside stands at the card's end. */
@Component({
  selector: 'qo-h-user',
  imports: [PersonImageComponent, TranslatePipe],
  templateUrl: './h-user.component.html',
  styleUrl: './h-user.component.scss',
})
export class HUserComponent {
  /** Who stands on the card. */
  readonly user = input.required<UserCardRecord>();
  /** One of several in a list: a line under it in place of a card's edges. */
  readonly hasSeparator = input(false, { transform: booleanAttribute });
  /** A word behind the name. */
  readonly status = input('');
  /** "pending", or a class of the screen's own. */
  readonly statusClass = input('');
  /** A large picture at the end of the line, without the flag. */
  readonly reverse = input(false, { transform: booleanAttribute });
}
