import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import {
  CallManner,
  CustomerSession,
  endpoint,
  oneAtATime,
  payload,
  PayXhrService,
  Reply,
  RouteService,
  succeeded,
  whenAnswered,
  whenDone,
} from '@quorvin-mobile/utility';
import { forkJoin, map, Observable } from 'rxjs';
import { ActiveFilters } from '../../pay-shared/components/filter-btn/filter-btn.component';
import type { Counted } from '../../pay-shared/components/paged-list/paged-list';
import { Beneficiary } from '../../pay-shared/services/pay-contacts-list.service';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { CurrentRequest, RequestsManagerService, TABS } from './requests-manager.service';

export type MoneyRequest = {
  transactionId: string;
  transactionState: 'initiated' | 'cancelled' | 'rejected' | 'executed';
  transactionTime: string;
  /** The other party: who asks, or who is asked. */
  targetMobileNumber: string;
  targetFullName?: string;
  targetAmount: number | string;
  transactionDescription?: string;
};

export type MoneyRequests = Reply<{ requests?: MoneyRequest[] }> & Counted;

/** One person who is asked for money: the whole record, as it was chosen, with `note` for `notes`. */
export type RequestedPerson = Omit<Beneficiary, 'notes'> & { note?: string };

/** One person's share of a bill: a number when it is an even one, a text when it was typed. */
export type SplitBillRequestItem = {
  mobileNumber: string;
  walletNumber?: string | null;
  amount: number | string;
  note: '';
  /** In spite of its name: whether the person has a wallet. */
  inContactList: boolean;
};

/** What has become of one person's request: "I000000" when it was created, no status when nobody knows. */
export type MoneyRequestResult = RequestedPerson & { status?: string; fees?: string; vat?: string };

/** Like an `OtpFlow`, without a code. */
type AskingFlow<T> = {
  /** Keeps what the next screen shows, and answers its address. */
  confirmed(reply: Reply<T>): string;
  /** The persons have been asked, or may have been: nobody sends it again. */
  forget(): void;
};

/** Money that wallets ask each other for. */
@Service()
export class RequestsService {
  private readonly xhr = inject(PayXhrService);
  private readonly session = inject(CustomerSession);
  private readonly shared = inject(PaySharedDataService);
  private readonly router = inject(Router);
  private readonly route = inject(RouteService);
  private readonly manager = inject(RequestsManagerService);
  private readonly once = oneAtATime();

  /** Requests in both directions that nobody has answered yet. */
  readonly totalPendingNumber = this.session.state(() => 0);
  /** The persons whom the lists name, for their filter. */
  readonly reqsNames = this.session.state<{ text: string; value: string }[]>(() => []);

  /** Counts anew. The last number stays until both lists are there. */
  getPendingRequests(): void {
    const initiated = { state: { value: 'initiated' } };
    const lists = [
      this.getListFromMoneyRequests(initiated),
      this.getListToMoneyRequests(initiated),
    ];
    forkJoin(lists).subscribe(
      whenAnswered((replies) => {
        const requests = replies.flatMap(({ response }) => response?.requests ?? []);
        const pending = requests.filter(({ transactionState }) => transactionState === 'initiated');
        this.totalPendingNumber.set(pending.length);
      }),
    );
  }

  /** What others ask the customer for. */
  getListFromMoneyRequests(
    filters?: ActiveFilters,
    records?: number,
    offset?: number,
    manner?: CallManner,
  ) {
    return this.list('TO', filters, records, offset, manner);
  }

  /** What the customer asks others for. */
  getListToMoneyRequests(
    filters?: ActiveFilters,
    records?: number,
    offset?: number,
    manner?: CallManner,
  ) {
    return this.list('FROM', filters, records, offset, manner);
  }

  /** What has become of a request; nothing where the bank lists it no longer. */
  findRequest(request: CurrentRequest): Observable<MoneyRequest | undefined> {
    const filters = { 'mobile-number': { value: request.targetMobileNumber } };
    const list = this.list(request.tab === TABS.INCOMING_REQS ? 'TO' : 'FROM', filters);
    return list.pipe(
      payload(succeeded),
      map((reply) =>
        reply?.requests?.find(({ transactionId }) => transactionId === request.transactionId),
      ),
    );
  }

  /** Answers one request, or pays it. `RequestAnswerService` knows what follows. */
  rejectAcceptRequest(
    transactionId: string,
    functionName: 'reject' | 'cancel' | 'execute',
  ): Observable<Reply<{ transctionRefNumber?: string }>> {
    const manage = endpoint`money-requests/${transactionId}/manage?function=${functionName}`;
    return this.xhr.call({
      endPoint: this.wallet() + manage,
      movesMoney: functionName === 'execute',
    });
  }

  sendMoneyRequest(
    requests: RequestedPerson[],
    flow: AskingFlow<{ moneyRequestsResult?: MoneyRequestResult[] }>,
  ): void {
    this.ask('money-request', requests, flow);
  }

  splitBill(requests: SplitBillRequestItem[], flow: AskingFlow<unknown>): void {
    this.ask('split-bill', requests, flow);
  }

  /**
   * Whoever has left the confirmation meanwhile learns of the answer all the same. When it is lost, the
   * outgoing requests show whether the persons have been asked.
   */
  private ask<T>(step: string, requests: object[], { confirmed, forget }: AskingFlow<T>): void {
    const confirmation = this.router.url;
    const order = {
      endPoint: this.wallet() + step,
      body: { requests, deviceInfo: this.shared.deviceInfo() },
      // Not at once, but whoever is asked twice pays twice.
      movesMoney: true,
      whenLost: 'Wlt-to-Wlt.Requests.unconfirmed',
      shownAt: address(PAGES.REQUESTS, PAGES.OUTGOING_REQUESTS),
    };
    this.once(() => this.xhr.call<T>(order)).subscribe(
      whenDone(
        (reply) => {
          const results = confirmed(reply);
          forget();
          void this.route.openReceipt(results);
        },
        () => {
          forget();
          // A filter could hide the new requests.
          this.manager.clearReqsState();
          this.manager.currentTab.set(TABS.OUTGOING_REQS);
          const replaceUrl = this.router.url === confirmation;
          const state = { awaitsPayment: true };
          void this.router.navigateByUrl(address(PAGES.REQUESTS), { replaceUrl, state });
        },
      ),
    );
  }

  /** The first position is 1. The screens show by themselves that they wait, and what has failed. */
  private list(
    mode: 'TO' | 'FROM',
    filters: ActiveFilters = {},
    records = 300,
    offset = 1,
    manner?: CallManner,
  ): Observable<MoneyRequests> {
    const query = new URLSearchParams({ mode, offset: `${offset}`, 'max-records': `${records}` });
    for (const [key, { value }] of Object.entries(filters)) query.set(key, value ?? '');
    const endPoint = `${this.wallet()}money-requests?${query}`;
    return this.xhr.call({ method: 'GET', endPoint, spinEnabled: false, ...manner });
  }

  private wallet(): string {
    return endpoint`transfer-management/v1/${this.shared.walletInfo().walletNumber}/`;
  }
}
