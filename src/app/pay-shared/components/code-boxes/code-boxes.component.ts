import {
  afterNextRender,
  booleanAttribute,
  Component,
  computed,
  DestroyRef,
  ElementRef,
  inject,
  Injector,
  input,
  output,
  signal,
  viewChildren,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DeviceService, toEnglishDigitsOnly } from '@quorvin-mobile/utility';

/** Time to notice a slip before the code leaves by itself. */
const PAUSE = 300;

/** One box a digit, for a code that is typed, pasted or filled in by the phone. */
@Component({
  selector: 'pay-code-boxes',
  imports: [TranslatePipe],
  templateUrl: './code-boxes.component.html',
  styleUrl: './code-boxes.component.scss',
})
export class CodeBoxesComponent {
  private readonly device = inject(DeviceService);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);
  private readonly boxes = viewChildren<ElementRef<HTMLInputElement>>('box');
  private timer?: ReturnType<typeof setTimeout>;

  readonly length = input(4);
  readonly disabled = input(false);
  /** For a number that the customer has chosen: nobody sees or hears its digits, no phone fills it in. */
  readonly masked = input(false, { transform: booleanAttribute });
  /** Tells the code shortly after the change that has filled the last box. */
  readonly complete = output<string>();

  /** Nothing while a digit is missing. */
  readonly code = signal('');
  protected readonly numbers = computed(() =>
    Array.from({ length: this.length() }, (_, index) => index + 1),
  );

  constructor() {
    inject(DestroyRef).onDestroy(() => clearTimeout(this.timer));
    // After the sheet around it has taken the focus.
    afterNextRender(() => setTimeout(() => this.focus(0)));
  }

  /** All digits at once; an empty text empties the boxes. */
  fill(digits: string): void {
    this.boxes().forEach(({ nativeElement }, index) => (nativeElement.value = digits[index] ?? ''));
    // With the focus still in the boxes one more key would begin the code anew
    if (digits) this.leave();
    this.changed(this.device.isIOS() ? 0 : PAUSE);
  }

  /** For another code. The boxes may still be disabled, and take no focus before the next drawing. */
  startAgain(): void {
    this.fill('');
    afterNextRender(() => this.focus(0), { injector: this.injector });
  }

  protected take(box: HTMLInputElement, index: number): void {
    const typed = toEnglishDigitsOnly(box.value).trim();
    if (typed.length === this.length() && /^\d+$/.test(typed)) {
      this.fill(typed);
      return;
    }
    box.value = /^\d$/.test(typed) ? typed : '';
    if (box.value) this.focus(index + 1);
    this.changed();
  }

  /** A digit is typed anew, never edited. */
  protected empty(box: HTMLInputElement): void {
    box.value = '';
    this.changed();
  }

  protected goBack(box: HTMLInputElement, index: number): void {
    if (!index) return;
    this.empty(box);
    this.focus(index - 1);
  }

  focus(index: number): void {
    const box = this.boxes()[index]?.nativeElement;
    if (box) box.focus({ preventScroll: true });
    else this.leave();
  }

  /** The keyboard closes. A sheet takes the focus, so that Escape and the Back key still reach it. */
  leave(): void {
    const sheet = this.host.closest<HTMLElement>('[role="dialog"]');
    if (sheet) sheet.focus({ preventScroll: true });
    else this.boxes().forEach(({ nativeElement }) => nativeElement.blur());
  }

  private changed(pause = PAUSE): void {
    clearTimeout(this.timer);
    const digits = this.boxes().map(({ nativeElement }) => nativeElement.value);
    this.code.set(digits.every((digit) => digit) ? digits.join('') : '');
    if (this.code()) this.timer = setTimeout(() => this.complete.emit(this.code()), pause);
  }
}
