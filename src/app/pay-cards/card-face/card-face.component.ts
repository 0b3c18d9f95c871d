import {
  afterRenderEffect,
  booleanAttribute,
  Component,
  computed,
  ElementRef,
  inject,
  input,
  linkedSignal,
  output,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent, SymbolDirective } from '@quorvin-mobile/ui';
import { CardRecord } from '../services/pay-card.service';

/** A digital card as the customer would hold it: front, back, and the turn between them. */
@Component({
  selector: 'pay-card-face',
  imports: [IconComponent, SymbolDirective, TranslatePipe],
  templateUrl: './card-face.component.html',
  styleUrl: './card-face.component.scss',
})
export class CardFaceComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly card = input.required<CardRecord>();
  /** With its holder and its expiry date. */
  readonly withFacts = input(false, { transform: booleanAttribute });
  /** The screen can have the CVV released. */
  readonly offersCvv = input(false, { transform: booleanAttribute });
  /** Printed on the back, which comes to the front with it. */
  readonly cvv = input<string>();
  readonly cvvWanted = output();

  /** Half turns, always the same way round. */
  protected readonly turns = linkedSignal<string | undefined, number>({
    source: this.cvv,
    computation: (cvv, last) => (last?.value ?? 0) + (cvv ? 1 : 0),
  });
  protected readonly isTurned = computed(() => this.turns() % 2 === 1);
  protected readonly lastDigits = computed(() => String(this.card().cardNumber).slice(-4));

  constructor() {
    // The pressed button has gone to the other side.
    afterRenderEffect(() => {
      if (this.turns())
        this.host.querySelector<HTMLElement>('.side:not([inert]) button')!.focus({
          preventScroll: true,
        });
    });
  }

  protected turn(): void {
    if (this.offersCvv() && !this.cvv()) this.cvvWanted.emit();
    else this.turns.update((turns) => turns + 1);
  }
}
