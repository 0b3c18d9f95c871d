import { booleanAttribute, Component, computed, ElementRef, inject, input } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { IconComponent } from '../icon/icon.component';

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
  imports: [IconComponent],
  templateUrl: './qo-button.component.html',
  styleUrl: './qo-button.component.scss',
  host: {
    '[class.disabled-btn]': 'disabledStatus()',
    '[class.wide]': 'fullWidth()',
  },
})
export class QoButtonComponent {
  private readonly translate = inject(TranslateService);

  /** A text, or a key of the text tables. */
  readonly label = input<string | null>();
  /** The name of an icon of the application's set. */
  readonly icon = input<string>();
  readonly theme = input<ButtonTheme>();
  readonly shape = input<ButtonShape>();
  readonly fullWidth = input(false, { transform: booleanAttribute });
  readonly bold = input(false, { transform: booleanAttribute });
  readonly disabled = input(false, { transform: booleanAttribute });
  /** Dims the button, which still takes taps. */
  readonly disabledStatus = input(false, { transform: booleanAttribute });

  protected readonly text = computed(() => {
    const label = this.label();
    const text: unknown = label && this.translate.instant(label);
    // A plain word can also be the name of a whole group of texts.
    return typeof text === 'string' ? text : label;
  });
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
