import { computed, inject, Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { LocaleService } from '@quorvin-mobile/utility';

export const BACK = { en: 'Back', ar: 'رجوع' };
export const CLOSE = { en: 'Close', ar: 'إغلاق' };
export const CLEAR = { en: 'Clear', ar: 'مسح' };
export const OPTIONAL = { en: 'optional', ar: 'اختياري' };
export const REQUIRED = {
  en: (label?: string) => `${label || 'This'} field is required`,
  ar: (label?: string) => (label ? `حقل ${label} مطلوب` : 'هذا الحقل مطلوب'),
};

/** The kit's own words: Arabic while the layout runs from right to left, English otherwise. */
export function kitTexts<T>(texts: { en: T; ar: NoInfer<T> }): Signal<T> {
  const direction = toSignal(inject(LocaleService).direction$);
  return computed(() => (direction() === 'rtl' ? texts.ar : texts.en));
}
