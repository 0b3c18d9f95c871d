import { Directive, effect, ElementRef, inject, input } from '@angular/core';
import icons from './icons.svg' with { loader: 'text' };

/** Each symbol as a drawing of its own, by its name. */
const DRAWINGS = new Map(
  [...icons.matchAll(/<symbol id="(.+?)"(.+?)<\/symbol>/gs)].map(
    ([, name, drawing]) => [name, `<svg${drawing}</svg>`] as const,
  ),
);

/**
 * Draws one of the application's icons. They are part of the code: from a file they would come late on
 * every screen, and not at all without a connection.
 */
@Directive({ selector: 'svg[qoSymbol]', host: { 'aria-hidden': 'true' } })
export class SymbolDirective {
  readonly qoSymbol = input.required<string>();

  constructor() {
    const { nativeElement } = inject<ElementRef<SVGElement>>(ElementRef);
    effect(() => (nativeElement.innerHTML = DRAWINGS.get(this.qoSymbol()) ?? ''));
  }
}
