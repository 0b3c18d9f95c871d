import { inject, Service } from '@angular/core';
import { CustomerSession } from '@quorvin-mobile/utility';

/** The lists of requests. Each name is also the key of its text. */
export const TABS = {
  INCOMING_REQS: 'Wlt-to-Wlt.Requests.tabs.incoming',
  OUTGOING_REQS: 'Wlt-to-Wlt.Requests.tabs.outgoing',
} as const;

export type RequestsTab = (typeof TABS)[keyof typeof TABS];

/** What the screens of the requests hand to each other. */
@Service()
export class RequestsManagerService {
  private readonly session = inject(CustomerSession);

  /** The list that is open, or was last. */
  readonly currentTab = this.session.state<RequestsTab>(() => TABS.INCOMING_REQS);
}
