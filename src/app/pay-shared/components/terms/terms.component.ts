import { Component, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { LocaleService } from '@quorvin-mobile/utility';
import { environment } from '../../../../environments/environment';

/** What a customer agrees to by going on. The document opens outside the application. */
@Component({
  selector: 'pay-terms',
  imports: [TranslatePipe],
  template: `
    {{ words() | translate }}
    <a class="link" target="_blank" rel="noopener" [href]="isArabic() ? arabic() : english()">
      {{ 'Signup.download-tc' | translate }}
    </a>
  `,
  styles: `
    :host {
      display: block;
      font: var(--type-label);
    }

    /* The wide target does not push the lines apart */
    .link {
      margin-block: -10px;
    }
  `,
})
export class TermsComponent {
  /** A text key. The link follows these words. */
  readonly words = input('Signup.t&c');
  /** The document's address in Arabic; without it, it is the one of the registration. */
  readonly arabic = input(environment.QUORVINPAY_REG_TERMS_AR_URL);
  /** Its address in English. */
  readonly english = input(environment.QUORVINPAY_REG_TERMS_EN_URL);

  protected readonly isArabic = inject(LocaleService).isArabic;
}
