import { booleanAttribute, Component, computed, input } from '@angular/core';
import { IconName } from './icons';
import { SymbolDirective } from './symbol.directive';

/** Icons that point somewhere are mirrored in Arabic; nothing else is. */
const POINTING = new Set<IconName>([
  'back',
  'chevron',
  'send',
  'request',
  'globe-transfer',
  'logout',
]);

/** One icon of the application's own set, in the colour of the text around it. */
@Component({
  selector: 'qo-icon',
  imports: [SymbolDirective],
  template: `<svg
    class="icon"
    [qoSymbol]="name()"
    [class.icon-points]="points()"
    [class.icon-down]="down()"
  ></svg>`,
  styles: ':host { display: contents; }',
})
export class IconComponent {
  readonly name = input.required<IconName>();
  /** Turns a chevron to the list that it opens, the same way in both languages. */
  readonly down = input(false, { transform: booleanAttribute });
  protected readonly points = computed(() => POINTING.has(this.name()) && !this.down());
}
