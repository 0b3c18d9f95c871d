/*
 * Shows the text field as a working amount form, then in single states, then once for each rule in
 * `STYLES`. Typing and the quick buttons write to the same `amount` signal, so either way the
 * field and the form agree. On submit the handler stops the browser's own reload and copies the
 * amount to `sent`, which the output prints.
 */
import { Component, inject, signal } from '@angular/core';
import { FieldStyle, FIELD_FOCUS, QoButtonComponent, QoInputComponent } from '@quorvin-mobile/ui';

/**
 * Rules for digits also ask for the number type; the others leave it out and the template falls
 * back to "text". The amount rule is missing because the form above has it. Each field gets the
 * same limits, apart from "NumberCouldRangeBetween", which runs from 1 to 4 instead of 1 to 500.
 */
const STYLES: { fieldStyle: FieldStyle; type?: 'number' }[] = [
  { fieldStyle: 'MOBILE', type: 'number' },
  { fieldStyle: 'USERID', type: 'number' },
  { fieldStyle: 'VAT', type: 'number' },
  { fieldStyle: 'number', type: 'number' },
  { fieldStyle: 'numberLength', type: 'number' },
  { fieldStyle: 'NumberCouldRangeBetween', type: 'number' },
  { fieldStyle: 'IBAN' },
  { fieldStyle: 'ALPHANUMERIC' },
  { fieldStyle: 'alphaNoDigits' },
  { fieldStyle: 'AlphaArEn' },
  { fieldStyle: 'AlphaArEn#' },
  { fieldStyle: 'EMAIL' },
  { fieldStyle: 'noSpecialCharcters' },
  { fieldStyle: 'englishLetters' },
  { fieldStyle: 'engLettersAndNumers' },
];

/** The text field: an amount with its currency and quick amounts, its states, and every rule. */
@Component({
  imports: [QoButtonComponent, QoInputComponent],
  template: `
    <form class="screen-inset" (submit)="$event.preventDefault(); sent.set(amount())">
      <qo-input
        label="المبلغ"
        name="amount"
        fieldStyle="AMOUNT"
        newInputmode="decimal"
        DefVal="ريال سعودي"
        defValMidPos
        required
        formValidity
        isQuorvinPay
        [(inputModel)]="amount"
      />
      <div class="quick">
        @for (quick of [100, 200, 500]; track quick) {
          <button class="button" type="button" (click)="amount.set(quick)">{{ quick }}</button>
        }
      </div>
      @if (!isTyping()) {
        <p class="strip">Away while a field has the focus</p>
      }
      <qo-button label="Send" theme="pay-primary" fullWidth />
      <qo-button label="Greyed" theme="pay-secondary" fullWidth disabled />
      <output>{{ sent() }}</output>
      <qo-input label="ملاحظات" imageClear isQuorvinPay [(inputModel)]="notes" />
      <qo-input label="المدينة" disabled required inputModel="الرياض" />
      <qo-input label="الاسم" required isQuorvinPay />
      <qo-input
        label="كلمة المرور"
        required
        formValidity
        [type]="isVisible() ? 'text' : 'password'"
        [icon]="isVisible() ? 'eye-off' : 'eye'"
        inputModel="secret"
        (clickedIcon)="isVisible.set($event)"
      />
      <qo-input label="العنوان" isTextarea required formValidity />
      @for (style of styles; track style) {
        <qo-input
          [label]="style.fieldStyle"
          [type]="style.type ?? 'text'"
          [fieldStyle]="style.fieldStyle"
          [numberLength]="5"
          [minLength]="1"
          [maxLength]="style.fieldStyle === 'NumberCouldRangeBetween' ? 4 : 500"
          isQuorvinPay
          imageClear
          [showOptional]="false"
        />
      }
    </form>
  `,
  styles: `
    .quick {
      display: grid;
      grid-template-columns: repeat(3, 1fr);
      gap: var(--space-3);
    }
  `,
})
export class FieldsPage {
  protected readonly styles = STYLES;
  /**
   * Injected as a signal and called in the template: the strip leaves the page while it is true
   * and returns afterwards.
   */
  protected readonly isTyping = inject(FIELD_FOCUS);
  /**
   * Holds a number or an empty string, so code that calculates with it must rule out the string
   * first. A tap on 200 stores the number 200.
   */
  protected readonly amount = signal<number | ''>('');
  /**
   * A copy from the moment of submit: after sending 200, a later edit to 500 leaves the output at
   * 200 until the next submit.
   */
  protected readonly sent = signal<number | ''>('');
  /**
   * Starts filled, so the field with `imageClear` has something to clear from the first render.
   */
  protected readonly notes = signal('نصيبي من رحلة العلا');
  /**
   * Takes the value that the icon emits and does not flip itself. It drives two inputs at once:
   * true gives the type "text" with "eye-off", false gives "password" with "eye".
   */
  protected readonly isVisible = signal(false);
}
