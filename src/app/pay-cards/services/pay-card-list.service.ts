import { inject, Service } from '@angular/core';
import {
  CallOptions,
  CustomerSession,
  endpoint,
  isAccepted,
  PayXhrService,
  Reply,
} from '@quorvin-mobile/utility';
import { catchError, defaultIfEmpty, map, Observable, of, tap } from 'rxjs';
import { CodeSent } from '../../pay-otp/otp-flow';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { CardRecord, CardStatusCode, DeliveredCard, PayCardService } from './pay-card.service';

/** What the customer needs to pay online. */
export type CardInfo = {
  cardNumber: string;
  cardHolderName: string;
  expiryDate: string;
  cvv: string;
};

type CodeTyped = { otp: string; otpRef?: string };
type NewPin = CodeTyped & { cardPinCode: string };
type CardIndex = CardRecord['cardIndex'];
/** From the phone's wallet, which wants a card encrypted for it. */
export type WalletChallenge = { nonce: string; nonceSig: string; certificates: string };
export type EncryptedCard = { cryptoPass: string; activateCode: string; wrappedKey: string };

/** The bank's services for the digital cards, and what the screens around them hand to each other. */
@Service()
export class PayCardListService {
  private readonly xhr = inject(PayXhrService);
  private readonly session = inject(CustomerSession);
  private readonly shared = inject(PaySharedDataService);
  private readonly cards = inject(PayCardService);
  private readonly trxmaxRec = this.session.state<number | undefined>(() => undefined);

  /** Released by a code; the card list shows it, and empties it at once when it has been read. */
  readonly selectedCardInfo = this.session.state<CardInfo | undefined>(() => undefined);

  /** How many transactions the wallet has: the card transactions are chosen among all of them. */
  setMaxTransactionRecords(count: number): void {
    this.trxmaxRec.set(count);
  }

  getMaxTransactionRecords(): number | undefined {
    return this.trxmaxRec();
  }

  /**
   * Takes over the bank's list, and tells whether one is known. A refusal may be its way to say "no
   * cards", but not when it may just have issued one.
   */
  callCardListService(): Observable<boolean> {
    return this.call<{ cards?: DeliveredCard[] }>('cards', { method: 'GET' }).pipe(
      tap((reply) => {
        if (isAccepted(reply)) this.cards.take(reply.response?.cards ?? []);
        else if (this.cards.cards() === undefined) this.cards.take([]);
      }),
      map(() => !!this.cards.cards()),
      catchError(() => of(false)),
      defaultIfEmpty(false),
    );
  }

  callPrepareShowCvv(cardIndex: CardIndex): Observable<Reply<CodeSent>> {
    return this.post('cards/showNumber/prepare', { cardIndex });
  }

  callConfirmShowCvv(cardIndex: CardIndex, code: CodeTyped): Observable<Reply<CardInfo>> {
    return this.post('cards/showNumber/confirm', { cardIndex, ...code });
  }

  /** In English, as names are printed on cards. */
  getWalletDetails(): Observable<Reply<{ fullName: string }>> {
    const { walletNumber } = this.shared.walletInfo();
    const endPoint = endpoint`core-management/v1/wallet/${walletNumber}`;
    return this.xhr.call({ method: 'GET', endPoint, lang: 'en' });
  }

  prepareSetCardPinOtp(): Observable<Reply<CodeSent>> {
    return this.post('cards/card-issuance/prepare');
  }

  confirmIssueCard(pin: NewPin): Observable<Reply<{ cardInfo?: DeliveredCard }>> {
    return this.post('cards/card-issuance', pin, { movesMoney: true, success: isAccepted });
  }

  prepareResetCardPinOtp(cardIndex: CardIndex): Observable<Reply<CodeSent>> {
    return this.post(endpoint`cards/${cardIndex}/card-pin/prepare`);
  }

  callResetPinCode(cardIndex: CardIndex, pin: NewPin): Observable<Reply> {
    return this.post(endpoint`cards/${cardIndex}/card-pin`, pin);
  }

  callChangeStatus(cardIndex: CardIndex, status: CardStatusCode): Observable<Reply> {
    return this.post('cards/status', { status, cardIndex });
  }

  appleCryptoService(
    challenge: WalletChallenge & { primaryAccountNumberPrefix: string },
  ): Observable<Reply<EncryptedCard>> {
    return this.post('apple-pay-crypto', challenge);
  }

  private post<T>(
    path: string,
    members: object = {},
    options: CallOptions = { movesMoney: false },
  ): Observable<Reply<T>> {
    const body = { ...members, deviceInfo: this.shared.deviceInfo() };
    return this.call(path, { ...options, body });
  }

  private call<T>(path: string, options: CallOptions): Observable<Reply<T>> {
    return this.xhr.call({ ...options, endPoint: this.shared.cardsPath() + path });
  }
}
