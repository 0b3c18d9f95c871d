import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { AmountPipe, StorageService } from '@quorvin-mobile/utility';
import { GiftCardsService } from '../../../pay-gift/services/gift-cards.service';
import { LOCALSTORAGEENUM } from '../../../pay-shared/enums/local-storage.keys.enum';
import { EnvelopeComponent } from '../../../pay-shared/components/envelope/envelope.component';
import { RIYAL } from '../../../pay-shared/components/rows/detail-row';
import { PaySharedModule } from '../../../pay-shared/pay-shared.module';
import { splitGift } from '../../services/gift-text';
import { PayTrxsService } from '../../services/pay-trxs.service';
import { counterpartyOf } from '../../services/transaction-record';
import { CONFETTI, FROM_LEFT } from './confetti';

/** A gift of money that the customer has received, in the envelope that the sender chose. */
@Component({
  selector: 'orva-pay-received',
  imports: [AmountPipe, EnvelopeComponent, PaySharedModule, TranslatePipe],
  templateUrl: './received-gift.component.html',
  styleUrl: './received-gift.component.scss',
})
export class PayReceivedGiftComponent {
  private readonly storage = inject(StorageService);

  protected readonly riyal = RIYAL;
  protected readonly gift = inject(PayTrxsService).transactionDetails()!;
  protected readonly sender = counterpartyOf(this.gift);
  protected readonly text = splitGift(this.gift.transactionDescription);
  /** Older gifts name their template by a part of its id. */
  protected readonly envelope = inject(GiftCardsService).giftData2022.find(
    ({ id }) => this.text.template !== undefined && id.includes(this.text.template),
  );
  protected readonly confetti = CONFETTI.map(([x, y, turn, skew, colour], index) => ({
    fromLeft: index < FROM_LEFT,
    end: `translate(${x}px, ${y}px) rotate(${turn}deg) skewY(${skew}deg)`,
    colour,
  }));

  constructor() {
    const { transactionRefNumber: reference } = this.gift;
    const opened = this.storage.get<string[]>(LOCALSTORAGEENUM.GIFTSNO) ?? [];
    if (reference && !opened.includes(reference))
      this.storage.set(LOCALSTORAGEENUM.GIFTSNO, [...opened, reference]);
  }
}
