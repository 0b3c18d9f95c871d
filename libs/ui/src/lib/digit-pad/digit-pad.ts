import { booleanAttribute, computed, Directive, input, output, Signal } from '@angular/core';
import { kitTexts } from '../kit-texts';

/** What stands beside "0". */
export type CornerKey = 'point' | 'face' | 'blank';

/** What the digit keypads have in common: they collect keys and leave their meaning to the screen. */
@Directive()
export abstract class DigitPad {
  /** The most keys that the list holds. */
  readonly LIMIT = input(0);
  readonly hasFloat = input(false, { transform: booleanAttribute });
  readonly hasScanId = input(false, { transform: booleanAttribute });
  readonly selectedCurrency = input('');
  /** The whole list, after every press. */
  readonly KEY_INPUTS = output<string[]>();
  readonly BIOMETRIC_CLICK = output();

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
}
