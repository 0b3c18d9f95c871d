import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent } from '@quorvin-mobile/ui';
import { AmountPipe } from '@quorvin-mobile/utility';

/** The customer's loyalty points and what they are worth. */
@Component({
  selector: 'bevola-card',
  imports: [AmountPipe, IconComponent, TranslatePipe],
  templateUrl: './bevola-card.component.html',
  styleUrl: './bevola-card.component.scss',
})
export class BevolaCardComponent {
  /** Without it there is a dash; the same with `coins`. */
  readonly points = input<number>();
  /** Their value in riyals. */
  readonly coins = input<number>();
}
