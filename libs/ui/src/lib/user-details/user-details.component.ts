import { booleanAttribute, Component, input } from '@angular/core';
import { PersonImageComponent } from '../person-image/person-image.component';
import { UserCardRecord } from './user-card-record';

/** A person in a row of persons, on a dark ground. */
@Component({
  selector: 'qo-user-details',
  imports: [PersonImageComponent],
  template: `
    <div class="picture">
      <qo-person-image
        [img]="user().img"
        [noImgContent]="user().noImgContent"
        [miniImg]="user().miniImg"
      />
    </div>
    <p class="name">{{ user().name }}</p>
    <p class="subname">{{ user().subname }}</p>
  `,
  styleUrl: './user-details.component.scss',
  host: { '[class.image-only]': 'imageOnly()' },
})
export class UserDetailsComponent {
  /** Who it is. */
  readonly user = input.required<UserCardRecord>();
  /** A larger picture in the middle. */
  readonly imageOnly = input(false, { transform: booleanAttribute });
}
