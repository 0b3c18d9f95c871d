import { booleanAttribute, Component, computed, ElementRef, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent } from '../icon/icon.component';
import { IconName } from '../icon/icons';

/** The looks, with the class that the common styles have for them. */
const THEMES = {
  'pay-primary': 'button-primary',
  'pay-secondary': '',
  'pay-disabled': 'button-quiet',
  primary: '',
  secondary: '',
  danger: 'button-danger',
  white: '',
};
const SHAPES = ['solid', 'outlined'] as const;

export type ButtonTheme = keyof typeof THEMES;
export type ButtonShape = (typeof SHAPES)[number];

/** The push button. Screens listen for `click` on the element, or let the button submit its form. */
@Component({
  selector: 'qo-button',
  imports: [IconComponent, TranslatePipe],
  templateUrl: './qo-button.component.html',
  styleUrl: './qo-button.component.scss',
  host: {
    '[class.disabled-btn]': 'disabledStatus()',
    '[class.wide]': 'fullWidth()',
  },
})
export class QoButtonComponent {
  /** What the button does, as a verb. */
  readonly label = input<string | null>();
  /** An icon before the words. */
  readonly icon = input<IconName>();
  /** Its weight on the screen: one "pay-primary", beside it "pay-secondary" or "pay-disabled". */
  readonly theme = input<ButtonTheme>();
  /** Filled, or a line around the words. */
  readonly shape = input<ButtonShape>();
  /** As wide as the column. */
  readonly fullWidth = input(false, { transform: booleanAttribute });
  /** Bold words also in the looks that have thin ones. */
  readonly bold = input(false, { transform: booleanAttribute });
  /** Takes no taps. */
  readonly disabled = input(false, { transform: booleanAttribute });
  /** Dims the button, which still takes taps. */
  readonly disabledStatus = input(false, { transform: booleanAttribute });

  protected readonly look = computed(() => {
    const [theme, shape] = [this.theme(), this.shape()];
    return [
      theme && theme in THEMES ? `${theme} ${THEMES[theme]}` : '',
      shape && SHAPES.includes(shape) ? shape : '',
    ].join(' ');
  });

  constructor() {
    // Before the screen's own listeners: a tap on the edge of a disabled button would reach them.
    inject<ElementRef<HTMLElement>>(ElementRef).nativeElement.addEventListener(
      'click',
      (event) => this.disabled() && event.stopImmediatePropagation(),
      { capture: true },
    );
  }
}
