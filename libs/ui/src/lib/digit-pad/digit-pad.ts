import {
  booleanAttribute,
  computed,
  Directive,
  ElementRef,
  inject,
  input,
  output,
  Signal,
} from '@angular/core';
import { toEnglishDigitsOnly } from '@quorvin-mobile/utility';
import { kitTexts } from '../kit-texts';

/** What stands beside "0". */
export type CornerKey = 'point' | 'face' | 'blank';

/** What the digit keypads have in common: they collect keys and leave their meaning to the screen. */
@Directive({ host: { '(document:keydown)': 'press($event)' } })
export abstract class DigitPad {
  private readonly pad = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /** The most keys that the list holds. */
  readonly LIMIT = input(0);
  /** Offers a decimal point for riyals. */
  readonly hasFloat = input(false, { transform: booleanAttribute });
  /** Offers the login by fingerprint or face. */
  readonly hasScanId = input(false, { transform: booleanAttribute });
  /** The currency in which an amount is typed. */
  readonly selectedCurrency = input('');
  /** The whole list, after every press. */
  readonly KEY_INPUTS = output<string[]>();
  readonly BIOMETRIC_CLICK = output();
  /** Enter on a computer's keyboard: the typing is done. */
  readonly ENTER_KEY = output();

  /** The keys pressed so far. A screen may replace the list, for instance by an empty one. */
  NUMBERS: string[] = [];

  protected readonly digits = [1, 2, 3, 4, 5, 6, 7, 8, 9];
  protected readonly texts = kitTexts({
    en: {
      face: 'Log in with fingerprint or face',
      point: 'Decimal point',
      remove: 'Delete a digit',
    },
    ar: { face: 'الدخول بالبصمة أو الوجه', point: 'فاصلة عشرية', remove: 'حذف رقم' },
  });
  protected readonly corner: Signal<CornerKey> = computed(() => {
    if (this.hasFloat() && this.selectedCurrency() === 'SAR') return 'point';
    return this.hasScanId() ? 'face' : 'blank';
  });

  addNumber(key: number | '.'): void {
    if (this.LIMIT() > this.NUMBERS.length) this.NUMBERS = [...this.NUMBERS, String(key)];
    this.KEY_INPUTS.emit(this.NUMBERS);
  }

  removeNumber(): void {
    this.NUMBERS = this.NUMBERS.slice(0, -1);
    this.KEY_INPUTS.emit(this.NUMBERS);
  }

  biometricClicked(): void {
    this.BIOMETRIC_CLICK.emit();
  }

  emptyNumbers(): void {
    this.NUMBERS = [];
  }

  /** A computer's keyboard types here as well, wherever the focus is but in a text field. */
  protected press(event: KeyboardEvent): void {
    if (event.defaultPrevented || event.repeat || event.ctrlKey || event.altKey || event.metaKey)
      return;
    const focused = event.target as Element;
    const action = this.actionOf(toEnglishDigitsOnly(event.key), focused);
    if (!action || focused.matches('input, select, textarea') || !this.isOnTop()) return;
    event.preventDefault();
    action();
  }

  private actionOf(key: string, focused: Element): (() => void) | undefined {
    if (/^\d$/.test(key)) return () => this.addNumber(Number(key));
    if (/^[.,٫]$/.test(key) && this.corner() === 'point') return () => this.addNumber('.');
    if (key === 'Backspace') return () => this.removeNumber();
    // On a button or a link Enter is its click. A button keeps the focus for a moment when it is disabled.
    if (key === 'Enter' && !focused.closest('a, button:enabled'))
      return () => this.ENTER_KEY.emit();
    return undefined;
  }

  /** A finger could press one of the keys: nothing lies over the pad. */
  private isOnTop(): boolean {
    return [...this.pad.querySelectorAll('button')].some((key) => {
      const { x, y, width, height } = key.getBoundingClientRect();
      return key.contains(document.elementFromPoint(x + width / 2, y + height / 2));
    });
  }
}
