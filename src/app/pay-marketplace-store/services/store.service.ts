import { inject, Service, signal } from '@angular/core';
import {
  CustomerSession,
  endpoint,
  IN_BACKGROUND,
  PayXhrService,
  Reply,
} from '@quorvin-mobile/utility';
import { Observable } from 'rxjs';
import { LOCALSTORAGEENUM } from '../../pay-shared/enums/local-storage.keys.enum';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';

export type PurchasedEvoucher = {
  productId: string;
  merchantId: string;
  productNameAr: string;
  productNameEn: string;
  imageURL: string;
  endUserPriceIncludingVAT: number;
  issueDate: string;
  couponNumber: string;
};

const { MARKET_OPEN } = LOCALSTORAGEENUM;

/** The marketplace's service paths, and what its screens hand to each other. */
@Service()
export class StoreService {
  private readonly xhr = inject(PayXhrService);
  private readonly session = inject(CustomerSession);
  private readonly shared = inject(PaySharedDataService);

  /** The bank's switch for the whole marketplace: as last time, until the bank has answered. */
  readonly isActiveMArketPlace = signal(localStorage.getItem(MARKET_OPEN) === 'true');
  private readonly isAsked = this.session.state(() => false);
  /** The vouchers that the customer has bought. */
  readonly productsList = this.session.state<PurchasedEvoucher[]>(() => []);

  /** For the bottom navigation: after a reload in a browser it can come before any dashboard. */
  requireMarketPlace(): void {
    if (this.session.isOpen && !this.isAsked()) this.checkMarketPlace();
  }

  checkMarketPlace(): void {
    this.isAsked.set(true);
    this.xhr
      .call<{ isActive?: boolean }>({
        method: 'GET',
        endPoint: 'market/v1/qp-vouchers/is-active',
        ...IN_BACKGROUND,
      })
      .subscribe({
        next: ({ response }) => {
          if (response) this.open(!!response.isActive);
        },
        error: () => undefined,
      });
  }

  private open(isActive: boolean): void {
    this.isActiveMArketPlace.set(isActive);
    localStorage.setItem(MARKET_OPEN, String(isActive));
  }

  getPurchaseHistory(): Observable<Reply<{ purchasedEvouchers?: PurchasedEvoucher[] }>> {
    const { walletNumber } = this.shared.walletInfo();
    return this.xhr.call({
      method: 'GET',
      endPoint: endpoint`market/v1/${walletNumber}/qp-vouchers/purchase`,
    });
  }
}
