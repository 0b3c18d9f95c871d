/*
 * Lays out the button, switch and copy button of the kit in the states that tests and eyes need to
 * compare. Each entry of `looks` yields a pair, enabled on the left and natively disabled on the
 * right. Clicks on the buttons that count and the submit of the form end in two signals, and the
 * output at the bottom prints them, which makes the effect of a click readable from outside.
 */
import { Component, signal } from '@angular/core';
import {
  ButtonShape,
  ButtonTheme,
  CopyButtonComponent,
  QoButtonComponent,
  QoSwitchComponent,
} from '@quorvin-mobile/ui';

/**
 * Without a theme the button gets `undefined` and the label "no theme", which shows the kit's own
 * default.
 */
type Look = { theme?: ButtonTheme; shape: ButtonShape; off?: boolean };

/** The push button: its looks, natively disabled too, an icon, a dimmed one, and one in a form; the switch. */
@Component({
  imports: [CopyButtonComponent, QoButtonComponent, QoSwitchComponent],
  template: `
    <div class="screen-inset">
      @for (look of looks; track look) {
        <div class="pair" [class.deep]="look.theme === 'white'">
          @for (disabled of [false, true]; track disabled) {
            <qo-button
              [label]="look.theme ?? 'no theme'"
              fullWidth
              [theme]="look.theme"
              [shape]="look.shape"
              [disabled]="disabled"
              (click)="taps.set(taps() + 1)"
            />
          }
        </div>
      }
      <qo-button label="Hyper-Pay.ok" icon="share" theme="pay-primary" fullWidth />
      <div class="pair">
        <qo-button
          label="dimmed"
          theme="pay-primary"
          fullWidth
          disabledStatus
          (click)="taps.set(taps() + 1)"
        />
        <form (submit)="$event.preventDefault(); sent.set(true)">
          <qo-button label="Send" theme="pay-primary" fullWidth />
        </form>
      </div>
      <div class="pair">
        <qo-switch name="off" label="استخدام هويتي" />
        <qo-switch name="on" label="استخدام هويتي" isChecked />
        <qo-switch name="biometric" aria-label="Biometrics" />
      </div>
      <div class="pair">
        <qo-copy-button text="SA4420000001234567891234" name="Add_Balance_Iban.label" />
        <qo-copy-button text="" name="Add_Balance_Iban.label" />
      </div>
      <qo-copy-button text="SA4420000001234567891234" label="Add_Balance.copy-iban" />
      <output>{{ taps() }} taps{{ sent() ? ', sent' : '' }}</output>
    </div>
  `,
  styles: `
    .pair {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(9rem, 1fr));
      gap: var(--space-3);
    }
    .deep {
      background: var(--surface-header);
    }
  `,
})
export class ButtonsPage {
  /**
   * Nine looks make eighteen buttons. "primary" stands here twice with different shapes, so the
   * loop tracks the object and not the theme. The white look gets a dark ground from the template,
   * as it would hardly show on a light one.
   */
  protected readonly looks: Look[] = [
    { theme: 'pay-primary', shape: 'solid' },
    { theme: 'pay-secondary', shape: 'solid' },
    { theme: 'pay-disabled', shape: 'solid' },
    { theme: 'danger', shape: 'solid' },
    { theme: 'primary', shape: 'solid' },
    { theme: 'primary', shape: 'outlined' },
    { theme: 'secondary', shape: 'solid' },
    { theme: 'white', shape: 'outlined' },
    { shape: 'solid' },
  ];
  /**
   * Shared by the pairs and the dimmed button, so a test has to compare the number before and
   * after a click. Two counted clicks print "2 taps".
   */
  protected readonly taps = signal(0);
  /**
   * Set by the form's submit event, which also cancels the browser's own submit; that would reload
   * the page and reset both signals. It never goes back to false, so the output keeps ", sent"
   * until the page is opened anew.
   */
  protected readonly sent = signal(false);
}
