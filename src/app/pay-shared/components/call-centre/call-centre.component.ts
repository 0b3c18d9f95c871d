import { Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent } from '@quorvin-mobile/ui';
import { environment } from '../../../../environments/environment';

const { CALL_CENTRE: numberInside, CALL_CENTRE_ABROAD: numberOutside } = environment;

/** The bank's two numbers. A tap opens the dialler. */
@Component({
  selector: 'pay-call-centre',
  imports: [IconComponent, TranslatePipe],
  template: `
    @for (call of calls; track call.label) {
      <a class="row" [href]="'tel:' + call.dialled">
        <span class="row-text">
          <small>{{ call.label | translate }}</small>
          <b
            ><bdi class="number" dir="ltr">{{ call.shown }}</bdi></b
          >
        </span>
        <qo-icon name="phone" />
      </a>
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--space-3);
    }

    .number {
      white-space: normal;
    }

    /* In a card too, where rows have no room of their own */
    :host a {
      padding: var(--space-3) var(--space-4);
      border: 1px solid var(--line-field);
    }
  `,
})
export class CallCentreComponent {
  protected readonly calls = [
    { label: 'contact-us.iside-ksa', shown: numberInside, dialled: numberInside },
    {
      label: 'contact-us.outside-ksa',
      shown: `(+966) ${numberOutside}`,
      dialled: `+966${numberOutside}`,
    },
  ];
}
