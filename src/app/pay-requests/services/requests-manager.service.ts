import { inject, Service } from '@angular/core';
import { CustomerSession } from '@quorvin-mobile/utility';
import type { ActiveFilters } from '../../pay-shared/components/filter-btn/filter-btn.component';
import type { MoneyRequest } from './requests.service';

/** The lists of requests. Each name is also the key of its text. */
export const TABS = {
  INCOMING_REQS: 'Wlt-to-Wlt.Requests.tabs.incoming',
  OUTGOING_REQS: 'Wlt-to-Wlt.Requests.tabs.outgoing',
} as const;

export type RequestsTab = (typeof TABS)[keyof typeof TABS];

/** The list it stands in tells who asks whom, whichever list is open by now. */
export type CurrentRequest = MoneyRequest & { tab: RequestsTab };

/** What the screens of the requests hand to each other. */
@Service()
export class RequestsManagerService {
  private readonly session = inject(CustomerSession);

  /** The list that is open, or was last. */
  readonly currentTab = this.session.state<RequestsTab>(() => TABS.INCOMING_REQS);
  /** The request that was opened last. */
  readonly currentReq = this.session.state<CurrentRequest | undefined>(() => undefined);
  private readonly incomingReqsFilter = this.session.state<ActiveFilters>(() => ({}));
  private readonly outgoingReqsFilter = this.session.state<ActiveFilters>(() => ({}));

  /** Counts the answers to requests: a list that is open shows their old states. */
  readonly answers = this.session.state(() => 0);

  /** Each list has its own. */
  filterOf(tab: RequestsTab) {
    return tab === TABS.INCOMING_REQS ? this.incomingReqsFilter : this.outgoingReqsFilter;
  }

  /** Puts what has become of a request in its place, unless another one has been opened meanwhile. */
  updateCurrentReq({ transactionId }: CurrentRequest, changed?: CurrentRequest): void {
    this.currentReq.update((current) =>
      current?.transactionId === transactionId ? changed : current,
    );
    this.answers.update((count) => count + 1);
  }

  clearReqsState(): void {
    this.currentTab.set(TABS.INCOMING_REQS);
    this.incomingReqsFilter.set({});
    this.outgoingReqsFilter.set({});
  }
}
