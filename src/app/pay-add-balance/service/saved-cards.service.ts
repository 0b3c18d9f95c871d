import { inject, Service } from '@angular/core';
import { CustomerSession, Reply, succeeded, whenAnswered } from '@quorvin-mobile/utility';
import { filter, Observable, tap, throwIfEmpty } from 'rxjs';
import { HomeService } from '../../pay-home/services/home.service';
import { CustomerMessages, Question } from '../../pay-shared/services/customer-messages.service';
import { HyperPayAddBalanceService, SavedTopUpCard } from './hyper-pay-add-balance.service';

/** The payment cards that the customer has saved for top-ups, for every screen that lists them. */
@Service()
export class SavedCardsService {
  private readonly cards = inject(HyperPayAddBalanceService);
  private readonly messages = inject(CustomerMessages);
  private readonly session = inject(CustomerSession);

  readonly list = inject(HomeService).savedCardsList;

  /** Fails when the bank hands out no list. */
  getSavedCards(): Observable<Reply<{ cardList?: SavedTopUpCard[] }>> {
    return this.cards.getListSavedCards().pipe(
      filter((reply) => succeeded(reply)),
      throwIfEmpty(),
      tap(({ response }) => this.list.set(response?.cardList)),
    );
  }

  confirmDelete({ registrationId }: SavedTopUpCard): void {
    const question: Question = {
      message: 'Hyper-Pay.confirm-message',
      title: 'Hyper-Pay.confirm-title',
      yes: 'Hyper-Pay.ok',
      no: 'CANCEL',
    };
    // After a lost answer the card may be gone all the same.
    const request = () =>
      this.cards
        .deleteSavedCard(registrationId)
        .pipe(tap({ error: () => this.session.isOpen && this.refresh() }));
    this.messages.askBefore(question, request).subscribe(() => {
      // At once, whatever becomes of the fresh list.
      this.list.update((cards) => cards?.filter((card) => card.registrationId !== registrationId));
      this.refresh();
      this.messages.tell('success', 'Hyper-Pay.deleted');
    });
  }

  private refresh(): void {
    this.getSavedCards().subscribe(whenAnswered());
  }
}
