import { inject, Service } from '@angular/core';
import { oneAtATime, Reply, succeeded } from '@quorvin-mobile/utility';
import { filter, Observable, tap, throwIfEmpty } from 'rxjs';
import { HomeService } from '../../pay-home/services/home.service';
import { CustomerMessages, Question } from '../../pay-shared/services/customer-messages.service';
import { HyperPayAddBalanceService, SavedTopUpCard } from './hyper-pay-add-balance.service';

/** The payment cards that the customer has saved for top-ups, for every screen that lists them. */
@Service()
export class SavedCardsService {
  private readonly cards = inject(HyperPayAddBalanceService);
  private readonly messages = inject(CustomerMessages);
  private readonly once = oneAtATime();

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
      colour: 'var(--action-danger)',
    };
    this.messages.ask(question).subscribe((answer) => {
      if (answer === 'accepted') this.deleteCard(registrationId);
    });
  }

  /** The card goes at once, whatever becomes of the fresh list. */
  private deleteCard(registrationId: string): void {
    this.once(() => this.cards.deleteSavedCard(registrationId)).subscribe({
      next: (reply) => {
        if (!succeeded(reply)) return;
        this.list.update((cards) =>
          cards?.filter((card) => card.registrationId !== registrationId),
        );
        this.refresh();
      },
      // The card may be gone all the same.
      error: () => this.refresh(),
    });
  }

  private refresh(): void {
    this.getSavedCards().subscribe({ error: () => undefined });
  }
}
