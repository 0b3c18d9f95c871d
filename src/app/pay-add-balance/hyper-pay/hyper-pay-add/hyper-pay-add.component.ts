import { Component, computed, DestroyRef, inject, signal } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { CardTopUpService } from '../../service/card-top-up.service';

/** How much comes from a card that has not been saved. */
@Component({
  selector: 'orva-hyper-pay-add',
  standalone: false,
  templateUrl: './hyper-pay-add.component.html',
})
export class HyperPayAddComponent {
  private readonly service = inject(CardTopUpService);
  private readonly destroyed = inject(DestroyRef);
  private readonly translate = inject(TranslateService);

  protected readonly cards = ['MADA', 'VISA', 'MASTER'];
  protected readonly SelectedCardBrand = signal('');
  protected readonly selectCard = signal(false);
  protected readonly chosen = computed(() => {
    const code = this.SelectedCardBrand();
    if (!code) return undefined;
    return { code, desc: this.translate.instant(`Hyper-Pay.${code}`) as string };
  });

  constructor() {
    this.service.begin();
  }

  protected submitAddCardForm(amount: number): void {
    this.service.getQuote({ amount, cardBrand: this.SelectedCardBrand() }, this.destroyed);
  }
}
