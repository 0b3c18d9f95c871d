import { inject, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import {
  CallManner,
  CustomerSession,
  endpoint,
  IN_BACKGROUND,
  PayXhrService,
  Reply,
} from '@quorvin-mobile/utility';
import { Observable } from 'rxjs';
import type { ActiveFilters } from '../../pay-shared/components/filter-btn/filter-btn.component';
import type { Counted } from '../../pay-shared/components/paged-list/paged-list';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { TransactionPage, TransactionRecord } from './transaction-record';

export type TransactionQuery = {
  records: number;
  /** The position of the first record, counted from 1. */
  offset: number;
  filters?: ActiveFilters;
};

export type TransactionReply = Reply<TransactionPage> & Counted;

/** The PDF as Base64 text. */
export type VatInvoice = { invoice?: string; docName?: string };

export type GiftCategory = { id: number; name: string };

const GIFT_CATEGORIES = [
  'GFT_CAT_BIRTH',
  'GFT_CAT_BABY',
  'GFT_CAT_MARRIAGE',
  'GFT_CAT_GRADUATION',
  'GFT_CAT_FITR',
  'GFT_CAT_ADHA',
  'GFT_CAT_RECOVERY',
  'GFT_CAT_WELCOME',
];

/** The wallet's transactions, and what their screens hand to each other. */
@Service()
export class PayTrxsService {
  private readonly xhr = inject(PayXhrService);
  private readonly session = inject(CustomerSession);
  private readonly shared = inject(PaySharedDataService);
  private readonly translate = inject(TranslateService);

  /** Of the list of all transactions: a period, a type, or both. */
  readonly currentFilters = this.session.state<ActiveFilters>(() => ({}));
  /** What the dashboard has shown last. */
  readonly latestTransactions = this.session.state<TransactionRecord[]>(() => []);
  /** The transaction that the customer has opened. */
  readonly transactionDetails = this.session.state<TransactionRecord | undefined>(() => undefined);

  getAllTrx(
    { records, offset, filters = {} }: TransactionQuery,
    manner: CallManner = IN_BACKGROUND,
  ): Observable<TransactionReply> {
    const { walletNumber } = this.shared.walletInfo();
    const query = endpoint`core-management/v1/${walletNumber}/transaction?max-records=${records}&offset=${offset}`;
    return this.xhr.call<TransactionPage>({
      method: 'GET',
      endPoint: query + this.validateFilters(filters),
      ...manner,
    });
  }

  validateFilters(filters: ActiveFilters): string {
    const { 'from-date': from, 'to-date': to, trxType } = filters;
    const period = from ? endpoint`&from-date=${from.value}&to-date=${to?.value}` : '';
    return period + (trxType ? endpoint`&trx-req-type=${trxType.value}` : '');
  }

  /** The date is the day of the transaction, as YYYY-MM-DD. */
  generateInvoice(trxId: string, trxDate: string): Observable<Reply<VatInvoice>> {
    const { walletNumber } = this.shared.walletInfo();
    return this.xhr.call({
      method: 'GET',
      endPoint: endpoint`core-management/v1/transaction/${walletNumber}/vat-invoice?transaction-id=${trxId}&transaction-date=${trxDate}`,
    });
  }

  getGiftCategories(): GiftCategory[] {
    return GIFT_CATEGORIES.map((key, index) => ({
      id: index + 1,
      name: this.translate.instant(key) as string,
    }));
  }

  /** What a gift was given for; empty for everything else. */
  giftCategoryOf({ transactionRequestTypeDesc }: TransactionRecord): string {
    const number = parseInt(transactionRequestTypeDesc?.split('#')[1] ?? '');
    return this.getGiftCategories().find(({ id }) => id === number)?.name ?? '';
  }
}
