import { inject, Service, signal } from '@angular/core';
import {
  CustomerSession,
  endpoint,
  IN_BACKGROUND,
  oneAtATime,
  PayXhrService,
  Reply,
  whenAnswered,
} from '@quorvin-mobile/utility';
import { Observable } from 'rxjs';
import { CodeSent, OtpFlow } from '../../pay-otp/otp-flow';
import { LOCALSTORAGEENUM } from '../../pay-shared/enums/local-storage.keys.enum';
import { PayHelperService } from '../../pay-shared/services/helper.service';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';

export type StoreCategory = { code: string; desc: string };

export type StoreMerchant = { code: string; desc: string; iconUrl: string; categoryDesc: string };

export type StoreProduct = {
  productId: string;
  desc: string;
  imageUrl: string;
  priceBeforeVat: number;
  vat: number;
  priceAfterVat: number;
  /** With the merchant's own markup. */
  howToUse: string;
};

/** What the customer looks at or buys, and from whom. */
export type SelectedProduct = StoreProduct & { merchantCode: string };

export type PurchasedEvoucher = {
  productId: string;
  merchantId: string;
  productNameAr: string;
  productNameEn: string;
  imageURL: string;
  endUserPriceIncludingVAT: number;
  issueDate: string;
  /** Some come later than the purchase. */
  couponNumber?: string;
};

/** The last voucher that was bought. Some codes come later, with the purchases. */
export type PurchaseReceipt = { product: SelectedProduct; voucherPin?: string; time: string };

type Purchased = { voucherPin?: string };
type Products = { products?: StoreProduct[] };

const VOUCHERS = 'market/v1/qp-vouchers/';
const { MARKET_OPEN } = LOCALSTORAGEENUM;

/** The marketplace's service paths, and what its screens hand to each other. */
@Service()
export class StoreService {
  private readonly xhr = inject(PayXhrService);
  private readonly session = inject(CustomerSession);
  private readonly shared = inject(PaySharedDataService);
  private readonly helper = inject(PayHelperService);
  private readonly once = oneAtATime();

  /** The bank's switch for the whole marketplace: as last time, until the bank has answered. */
  readonly isActiveMArketPlace = signal(localStorage.getItem(MARKET_OPEN) === 'true');
  private readonly isAsked = this.session.state(() => false);
  readonly merchantData = this.session.state<StoreMerchant | undefined>(() => undefined);
  readonly selectedProduct = this.session.state<SelectedProduct | undefined>(() => undefined);
  readonly receipt = this.session.state<PurchaseReceipt | undefined>(() => undefined);

  /** For the bottom navigation: after a reload in a browser it can come before any dashboard. */
  requireMarketPlace(): void {
    if (this.session.isOpen && !this.isAsked()) this.checkMarketPlace();
  }

  checkMarketPlace(): void {
    this.isAsked.set(true);
    this.xhr
      .call<{ isActive?: boolean }>({
        method: 'GET',
        endPoint: VOUCHERS + 'is-active',
        ...IN_BACKGROUND,
      })
      .subscribe(
        whenAnswered(({ response }) => {
          if (response) this.open(!!response.isActive);
        }),
      );
  }

  getCategories(): Observable<Reply<{ categories?: StoreCategory[] }>> {
    return this.load(VOUCHERS + 'categories');
  }

  /** Of all categories, unless one is named. */
  getMerchants(categoryCode?: string): Observable<Reply<{ merchants?: StoreMerchant[] }>> {
    const query = categoryCode ? endpoint`?category=${categoryCode}` : '';
    return this.load(VOUCHERS + 'merchants' + query);
  }

  getBanners(): Observable<Reply<{ images?: string[] }>> {
    return this.load(VOUCHERS + 'images');
  }

  getProducts(merchantId: string): Observable<Reply<Products>> {
    return this.load(VOUCHERS + endpoint`products?merchant=${merchantId}`);
  }

  /** The product as it is sold now; none when it is no longer sold. */
  getProductsByMerchantProduct(product: string, merchant: string): Observable<Reply<Products>> {
    const endPoint = VOUCHERS + endpoint`products?merchant=${merchant}&product=${product}`;
    return this.once(() => this.xhr.call<Products>({ method: 'GET', endPoint }));
  }

  getPurchaseHistory(): Observable<Reply<{ purchasedEvouchers?: PurchasedEvoucher[] }>> {
    const { walletNumber } = this.shared.walletInfo();
    return this.load(endpoint`market/v1/${walletNumber}/qp-vouchers/purchase`);
  }

  /** Buys what the customer sees on the confirmation, whatever is chosen meanwhile. */
  purchase(product: SelectedProduct): OtpFlow<Purchased, CodeSent> {
    const { productId, merchantCode } = product;
    return {
      sendCode: () => this.order('prepare', { productId }, false),
      confirm: (otp, sent) => {
        const { otpRef } = sent.response ?? {};
        return this.order('confirm', { merchant: merchantCode, productId, otp, otpRef }, true);
      },
      confirmed: ({ response }) => {
        const { voucherPin } = response ?? {};
        this.receipt.set({ product, voucherPin, time: this.helper.getFullDate() });
        this.selectedProduct.set(undefined);
        return address(PAGES.STORE, PAGES.RESULTS);
      },
      unconfirmed: () => this.selectedProduct.set(undefined),
    };
  }

  private open(isActive: boolean): void {
    this.isActiveMArketPlace.set(isActive);
    localStorage.setItem(MARKET_OPEN, String(isActive));
  }

  private load<T>(endPoint: string): Observable<Reply<T>> {
    return this.xhr.call<T>({ method: 'GET', endPoint, ...IN_BACKGROUND });
  }

  private order<T>(step: string, members: object, movesMoney: boolean): Observable<Reply<T>> {
    const body = { ...members, deviceInfo: this.shared.deviceInfo() };
    return this.xhr.call<T>({ endPoint: `${VOUCHERS}purchase/${step}`, body, movesMoney });
  }
}
