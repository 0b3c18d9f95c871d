import { inject, Service } from '@angular/core';
import { CallManner, endpoint, IN_BACKGROUND, PayXhrService, Reply } from '@quorvin-mobile/utility';
import { Observable } from 'rxjs';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';

/** A payment card that the card gateway has kept for top-ups. */
export type SavedTopUpCard = {
  registrationId: string;
  cardBrand: string;
  lastDigits: string;
  embossingName: string;
};

export type CardTopUpStatus = {
  transactionId: string;
  totalTransactionAmount: number;
  feeAmount: number;
  vatAmount: number;
};

/** The top-up by debit or credit card. */
@Service()
export class HyperPayAddBalanceService {
  private readonly xhr = inject(PayXhrService);
  private readonly shared = inject(PaySharedDataService);

  getListSavedCards(): Observable<Reply<{ cardList?: SavedTopUpCard[] }>> {
    return this.xhr.call({
      method: 'GET',
      endPoint: this.wallet() + 'topup-cards',
      ...IN_BACKGROUND,
    });
  }

  deleteSavedCard(registrationId: string): Observable<Reply> {
    const card = endpoint`topup-cards/${registrationId}`;
    return this.xhr.call({
      method: 'DELETE',
      endPoint: this.wallet() + card,
      whenLost: 'Hyper-Pay.unconfirmed',
      movesMoney: false,
    });
  }

  /** What has become of a card payment. */
  paymentStatus(reference: string, options?: CallManner): Observable<Reply<CardTopUpStatus>> {
    const status = endpoint`credit-topup/${reference}/status`;
    return this.xhr.call({ method: 'GET', endPoint: this.wallet() + status, ...options });
  }

  private wallet(): string {
    return endpoint`cards-management/v1/${this.shared.walletInfo().walletNumber}/`;
  }
}
