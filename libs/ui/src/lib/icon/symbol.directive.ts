import { Directive, effect, ElementRef, inject, input } from '@angular/core';
import { IconName, ICONS } from './icons';

/** Draws one of the application's icons in a size and place of the screen's own. */
@Directive({
  selector: 'svg[qoSymbol]',
  host: {
    'aria-hidden': 'true',
    viewBox: '0 0 24 24',
    fill: 'none',
    stroke: 'currentColor',
    'stroke-width': '1.5',
  },
})
export class SymbolDirective {
  readonly qoSymbol = input.required<IconName>();

  constructor() {
    const { nativeElement } = inject<ElementRef<SVGElement>>(ElementRef);
    // The bank may name an icon that there is not.
    effect(() => (nativeElement.innerHTML = ICONS[this.qoSymbol()] ?? ''));
  }
}
