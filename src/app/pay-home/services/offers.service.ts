import { inject, Service } from '@angular/core';
import {
  CustomerSession,
  endpoint,
  IN_BACKGROUND,
  payload,
  PayXhrService,
  Reply,
} from '@quorvin-mobile/utility';
import { catchError, map, Observable, of } from 'rxjs';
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

  /** What the dashboard shows: unset until the bank has answered, null when it has named no list. */
  readonly homeOffers = this.session.state<Offer[] | null | undefined>(() => undefined);

  refreshHomeOffers(): void {
    this.callOffers(true)
      .pipe(
        payload(),
        map((answer) => answer?.offers ?? null),
        catchError(() => of(null)),
      )
      .subscribe((offers) => this.homeOffers.set(offers));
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
