/*
 * Places the digit keypads side by side with different limits and options. The layer for an amount
 * and the first keypad write to one shared signal that the output shows; the other keypads are
 * there for their looks and input alone.
 */
import { Component, signal } from '@angular/core';
import {
  OverlayKeyboardComponent,
  PayKeyboardComponent,
  QoKeyboardComponent,
} from '@quorvin-mobile/ui';

/** The digit keypads: on a deep ground with the biometric key, on a light page, with a point, the oblong one, and the layer for an amount. */
@Component({
  imports: [OverlayKeyboardComponent, PayKeyboardComponent, QoKeyboardComponent],
  template: `
    <output>{{ keys() }}</output>
    <button class="button" type="button" (click)="isOpen.set(true)">amount</button>
    <qo-overlay-keyboard
      hasFloat
      WUCurrency="USD"
      [show]="isOpen()"
      (valueEntered)="keys.set($event); isOpen.set(false)"
      (currency)="keys.set($event)"
      (closeOverlay)="isOpen.set($event)"
    />
    <section class="deep">
      <qo-keyboard
        [LIMIT]="5"
        selectedCurrency="SAR"
        hasScanId
        (KEY_INPUTS)="keys.set($event.join(''))"
        (BIOMETRIC_CLICK)="keys.set('face')"
      />
    </section>
    <section>
      <qo-keyboard [LIMIT]="5" selectedCurrency="SAR" whiteKeys />
    </section>
    <section class="deep">
      <qo-keyboard [LIMIT]="12" selectedCurrency="SAR" hasFloat />
    </section>
    <section>
      <pay-keyboard [LIMIT]="8" />
    </section>
  `,
  styles: `
    section {
      padding-block: var(--space-4);
    }
    .deep {
      background: var(--surface-header);
    }
  `,
})
export class KeypadsPage {
  /**
   * The last writer wins: an amount, a currency, the word 'face' or the joined keys, where ['1',
   * '2'] reads '12'.
   */
  protected readonly keys = signal('');
  /**
   * An entered value closes the layer in the template. The closeOverlay event instead hands over
   * its own boolean, so there the layer decides the new state.
   */
  protected readonly isOpen = signal(false);
}
