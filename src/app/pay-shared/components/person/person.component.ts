import { Component, computed, input } from '@angular/core';
import { Beneficiary } from '../../services/pay-contacts-list.service';
import { AvatarComponent } from '../avatar/avatar.component';

/** Somebody who can be paid or asked, in a row: photo, name and number. */
@Component({
  selector: 'pay-person',
  imports: [AvatarComponent],
  template: `
    <pay-avatar [name]="name()" />
    <span class="row-text">
      <b
        ><bdi>{{ name() || person().mobileNumber }}</bdi></b
      >
      @if (name()) {
        <small
          ><bdi class="number">{{ person().mobileNumber }}</bdi></small
        >
      }
    </span>
  `,
  styles: `
    :host {
      display: contents;
    }

    /* A number stays on one line, however large the text */
    b {
      font-size: min(1rem, 7.5vw);
    }
  `,
})
export class PersonComponent {
  /** Who it is: by name, or by number without one. */
  readonly person = input.required<Beneficiary>();
  protected readonly name = computed(() => this.person().name || this.person().nickName);
}
