import { Component, computed, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { LocaleService } from '@quorvin-mobile/utility';
import { environment } from '../../../environments/environment';

/** What a customer agrees to by going on. The document opens outside the application. */
@Component({
  selector: 'pay-terms',
  imports: [TranslatePipe],
  template: `
    {{ 'Signup.t&c' | translate }}
    <a class="link" target="_blank" rel="noopener" [href]="terms()">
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
  private readonly locale = inject(LocaleService);

  protected readonly terms = computed(() =>
    this.locale.isArabic()
      ? environment.QUORVINPAY_REG_TERMS_AR_URL
      : environment.QUORVINPAY_REG_TERMS_EN_URL,
  );
}
