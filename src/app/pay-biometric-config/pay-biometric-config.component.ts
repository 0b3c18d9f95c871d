import { Component } from '@angular/core';

/** Names the biometric sensors; the switch for them is among the profile's settings. */
@Component({
  selector: 'orva-pay-biometric-config',
  standalone: false,
  template: `
    <div class="screen">
      <pay-header HeaderType="TITLE" title="BIO_CONFIG.title" />
      <div class="screen-body screen-inset">
        <h2>{{ 'BIO_CONFIG.title' | translate }}</h2>
      </div>
      <div class="foot">
        <qo-button theme="pay-secondary" fullWidth label="BIO_CONFIG.title" />
      </div>
    </div>
  `,
  styles: `
    h2 {
      font: var(--type-title);
    }
  `,
})
export class PayBiometricConfigComponent {}
