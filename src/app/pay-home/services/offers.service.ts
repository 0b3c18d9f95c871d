import { inject, Service } from '@angular/core';
import {
  CustomerSession,
  endpoint,
  IN_BACKGROUND,
  isAccepted,
  PayXhrService,
  Reply,
} from '@quorvin-mobile/utility';
import { Observable } from 'rxjs';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';

/** What a shop offers to the bank's customers, in both languages. */
export type Offer = { id: string } & Record<
  `${'imageUrl' | 'title' | 'titleDetails' | 'terms' | 'termsDetails'}${'En' | 'Ar'}`,
  string
>;
type Offers = Reply<{ offers?: Offer[] }>;

@Service()
export class PayOffersService {
  private readonly xhr = inject(PayXhrService);
  private readonly session = inject(CustomerSession);
  private readonly shared = inject(PaySharedDataService);

  /** What the dashboard shows; unset while the bank has named no list. */
  readonly homeOffers = this.session.state<Offer[] | undefined>(() => undefined);

  refreshHomeOffers(): void {
    this.callOffers(true).subscribe({
      next: (reply) => this.homeOffers.set(isAccepted(reply) ? reply.response?.offers : undefined),
      error: () => this.homeOffers.set(undefined),
    });
  }

  /** The offers for the dashboard, or all of them. */
  callOffers(showHome: boolean): Observable<Offers> {
    return this.ask(endpoint`home=${showHome}`);
  }

  callOffersDetails(id: string): Observable<Offers> {
    return this.ask(endpoint`id=${id}`);
  }

  private ask(query: string): Observable<Offers> {
    const { walletNumber } = this.shared.walletInfo();
    const endPoint = endpoint`core-management/v1/${walletNumber}/offers?` + query;
    return this.xhr.call({ method: 'GET', endPoint, ...IN_BACKGROUND });
  }
}
