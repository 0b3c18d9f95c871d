import { booleanAttribute, Component, input } from '@angular/core';

/** The product's name in two halves; its first letter is the mark. It reads left to right in both languages. */
@Component({
  selector: 'pay-logo',
  templateUrl: './logo.component.html',
  styleUrl: './logo.component.scss',
  host: { role: 'img', 'aria-label': 'QuorvinPay', '[class.joins]': 'joins()' },
})
export class LogoComponent {
  /** The halves come in from the two sides. */
  readonly joins = input(false, { transform: booleanAttribute });
}
