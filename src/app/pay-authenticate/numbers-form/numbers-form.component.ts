import {
  afterNextRender,
  Component,
  computed,
  ElementRef,
  inject,
  input,
  linkedSignal,
  output,
} from '@angular/core';
import { QoButtonComponent, QoInputComponent } from '@quorvin-mobile/ui';
import { PATTERN } from '@quorvin-mobile/utility';

export type Numbers = { mobileNumber: string; poiNumber: string };

/** Asks who the customer is, by the two numbers that the bank knows. */
@Component({
  selector: 'pay-numbers-form',
  imports: [QoButtonComponent, QoInputComponent],
  templateUrl: './numbers-form.component.html',
  styleUrl: './numbers-form.component.scss',
})
export class NumbersFormComponent {
  private readonly page = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /** What an earlier attempt has left. */
  readonly numbers = input<Partial<Numbers>>({});
  readonly button = input.required<string>();
  readonly submitted = output<Numbers>();

  protected readonly mobileNumber = linkedSignal(() => this.numbers().mobileNumber ?? '');
  protected readonly poiNumber = linkedSignal(() => this.numbers().poiNumber ?? '');
  protected readonly isValid = computed(
    () => PATTERN.MOBILE.test(this.mobileNumber()) && PATTERN.POI.test(this.poiNumber()),
  );

  constructor() {
    afterNextRender(() => this.focus(0));
  }

  protected takeMobile(value: string): void {
    this.mobileNumber.set(value);
    if (value.length === 10) this.focus(1);
  }

  protected submit(): void {
    if (!this.isValid()) return;
    this.submitted.emit({ mobileNumber: this.mobileNumber(), poiNumber: this.poiNumber() });
  }

  private focus(field: number): void {
    this.page.querySelectorAll('input')[field].focus();
  }
}
