import { Component, inject, input } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { PayAlertService } from '@quorvin-mobile/ui';
import {
  DeviceService,
  finishAddingCard,
  isAccepted,
  oneAtATime,
  startAddingCard,
  walletTakesCards,
} from '@quorvin-mobile/utility';
import { catchError, defer, EMPTY, filter, Observable, of, switchMap } from 'rxjs';
import { CustomerMessages } from '../../pay-shared/services/customer-messages.service';
import {
  EncryptedCard,
  PayCardListService,
  WalletChallenge,
} from '../services/pay-card-list.service';
import { CardRecord } from '../services/pay-card.service';

const DESCRIPTION = 'Quorvin mada-VISA Debit Classic';
const NETWORK = 'VisaMadaCo';

/** Puts the card into the wallet of an iPhone. Other phones have no such entry. */
@Component({
  selector: 'pay-phone-wallet',
  standalone: false,
  template: `
    @if (isIOS) {
      <button class="card" type="button" (click)="applePay()">
        <pay-digital-card [card]="card()">
          <span class="brand-plate">{{ 'Cards.CardList.add-to-wallet' | translate }}</span>
        </pay-digital-card>
      </button>
    }
  `,
  styles: 'button { inline-size: 100%; }',
})
export class PhoneWalletComponent {
  private readonly service = inject(PayCardListService);
  private readonly messages = inject(CustomerMessages);
  private readonly toasts = inject(PayAlertService);
  private readonly translate = inject(TranslateService);
  private readonly once = oneAtATime();

  readonly card = input.required<CardRecord>();
  protected readonly isIOS = inject(DeviceService).isIOS();

  protected applePay(): void {
    this.once(() => this.add(this.card())).subscribe((isAdded) =>
      this.messages.tell(
        isAdded ? 'success' : 'error',
        isAdded ? 'Cards.ADD_CARD_SUCCESS' : 'Cards.ADD_CARD_ERROR',
      ),
    );
  }

  /** Answers whether the wallet has taken the card. Ends without a value when it did not come to that. */
  private add(card: CardRecord): Observable<boolean> {
    return defer(walletTakesCards).pipe(
      catchError(() => of(false)),
      switchMap((isEligible) =>
        isEligible
          ? this.start(card)
          : this.refuse('Cards.CardList.VRC_APPLE_WALLET_NOT_AVAILABLE'),
      ),
      switchMap((challenge) => this.encrypt(card, challenge)),
      switchMap(({ cryptoPass, activateCode, wrappedKey }) =>
        finishAddingCard([cryptoPass, activateCode, wrappedKey]).catch(() => false),
      ),
    );
  }

  private start({ cardNumber, linkedName }: CardRecord): Observable<WalletChallenge> {
    const [holder, suffix] = [linkedName?.embossingName ?? '', cardNumber.slice(12, 16)];
    return defer(() => startAddingCard(['', holder, suffix, DESCRIPTION, NETWORK])).pipe(
      catchError(() => this.refuse('Cards.CardList.VRC_APPLE_WALLET_START_ADD')),
    );
  }

  private encrypt(
    { cardNumber }: CardRecord,
    challenge: WalletChallenge,
  ): Observable<EncryptedCard> {
    const primaryAccountNumberPrefix = cardNumber.slice(0, 6);
    return this.service.appleCryptoService({ ...challenge, primaryAccountNumberPrefix }).pipe(
      filter((reply) => isAccepted(reply)),
      switchMap(({ response }) => (response ? of(response) : EMPTY)),
      catchError(() => EMPTY),
    );
  }

  /** Stays until it has been read: the customer may be looking at the wallet. */
  private refuse(key: string): Observable<never> {
    this.toasts.error(this.translate.instant(key) as string);
    return EMPTY;
  }
}
