import { Directive, output } from '@angular/core';

/**
 * Acts when the finger lands, so that quick typing with two thumbs keeps its order.
 * A keyboard or a screen reader sends a click alone, which carries no count of presses.
 */
@Directive({
  selector: '[qoPress]',
  host: {
    '(pointerdown)': 'land($event)',
    // The focus stays where it is: Enter would press the same key once more.
    '(mousedown)': '$event.preventDefault()',
    '(click)': 'click($event)',
  },
})
export class PressDirective {
  readonly qoPress = output();

  protected land(event: PointerEvent): void {
    if (event.button === 0) this.qoPress.emit();
  }

  protected click(event: MouseEvent): void {
    if (event.detail === 0) this.qoPress.emit();
  }
}
