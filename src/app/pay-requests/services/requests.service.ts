import { inject, Service } from '@angular/core';
import { CustomerSession, endpoint, PayXhrService, Reply } from '@quorvin-mobile/utility';
import { forkJoin, Observable } from 'rxjs';
import { ActiveFilters } from '../../pay-shared/components/filter-btn/filter-btn.component';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';

export type MoneyRequest = {
  transactionId: string;
  transactionState: 'initiated' | 'cancelled' | 'rejected' | 'executed';
  transactionTime: string;
  /** The other party: who asks, or who is asked. */
  targetMobileNumber: string;
  targetFullName: string;
  targetAmount: number | string;
  transactionDescription?: string;
};

export type MoneyRequests = Reply<{ requests?: MoneyRequest[] }> & {
  paginationInfo?: { matchedRecords: number | string };
};

/** One person who is asked for money. */
export type RequestedPerson = { mobileNumber: string; amount: number; note?: string };

/** What the bank did for one of the persons; "I000000" when the request was created. */
export type MoneyRequestResult = RequestedPerson & {
  status: string;
  name?: string;
  nickName?: string;
  fees?: string;
  vat?: string;
};

/** Money that wallets ask each other for. */
@Service()
export class RequestsService {
  private readonly xhr = inject(PayXhrService);
  private readonly session = inject(CustomerSession);
  private readonly shared = inject(PaySharedDataService);

  /** Requests in both directions that nobody has answered yet. */
  readonly totalPendingNumber = this.session.state(() => 0);
  /** The persons whom the lists name, for their filter. */
  readonly reqsNames = this.session.state<{ text: string; value: string }[]>(() => []);
  /** The request that is open. */
  readonly transId = this.session.state<string | undefined>(() => undefined);
  /** The reference of the last request that was paid. */
  readonly transactionRefNumber = this.session.state<string | undefined>(() => undefined);

  /** Counts anew. The last number stays until both lists are there. */
  getPendingRequests(): void {
    const initiated = { state: { value: 'initiated' } };
    const lists = [
      this.getListFromMoneyRequests(initiated),
      this.getListToMoneyRequests(initiated),
    ];
    forkJoin(lists).subscribe({
      next: (replies) => {
        const requests = replies.flatMap(({ response }) => response?.requests ?? []);
        const pending = requests.filter(({ transactionState }) => transactionState === 'initiated');
        this.totalPendingNumber.set(pending.length);
      },
      error: () => undefined,
    });
  }

  /** What others ask the customer for. */
  getListFromMoneyRequests(filters?: ActiveFilters, records?: number, offset?: number) {
    return this.list('TO', filters, records, offset);
  }

  /** What the customer asks others for. */
  getListToMoneyRequests(filters?: ActiveFilters, records?: number, offset?: number) {
    return this.list('FROM', filters, records, offset);
  }

  /** Answers the open request, or pays it. */
  rejectAcceptRequest(
    functionName: 'reject' | 'cancel' | 'execute',
  ): Observable<Reply<{ transctionRefNumber?: string }>> {
    const manage = endpoint`money-requests/${this.transId()}/manage?function=${functionName}`;
    return this.xhr.call({
      endPoint: this.wallet() + manage,
      movesMoney: functionName === 'execute',
    });
  }

  sendMoneyRequest(
    requests: RequestedPerson[],
  ): Observable<Reply<{ moneyRequestsResult: MoneyRequestResult[] }>> {
    return this.send('money-request', requests);
  }

  splitBill(requests: RequestedPerson[]): Observable<Reply> {
    return this.send('split-bill', requests);
  }

  private send<T>(step: string, requests: RequestedPerson[]): Observable<Reply<T>> {
    const body = { requests, deviceInfo: this.shared.deviceInfo() };
    return this.xhr.call({ endPoint: this.wallet() + step, body, movesMoney: false });
  }

  /** The first position is 1. The screens show by themselves that they wait, and what has failed. */
  private list(
    mode: 'TO' | 'FROM',
    filters: ActiveFilters = {},
    records = 300,
    offset = 1,
  ): Observable<MoneyRequests> {
    const query = new URLSearchParams({ mode, offset: `${offset}`, 'max-records': `${records}` });
    for (const [key, { value }] of Object.entries(filters)) query.set(key, value ?? '');
    const endPoint = `${this.wallet()}money-requests?${query}`;
    return this.xhr.call({ method: 'GET', endPoint, spinEnabled: false });
  }

  private wallet(): string {
    return endpoint`transfer-management/v1/${this.shared.walletInfo().walletNumber}/`;
  }
}
