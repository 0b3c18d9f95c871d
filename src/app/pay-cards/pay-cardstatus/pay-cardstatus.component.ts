import { Component, DestroyRef, inject, signal } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import {
  CustomerSession,
  isAccepted,
  oneAtATime,
  RouteService,
  STATUSCODE,
  whenAnswered,
} from '@quorvin-mobile/utility';
import { PayAlertService } from '@quorvin-mobile/ui';
import { catchError, EMPTY, filter, Observable, of, switchMap, tap } from 'rxjs';
import { CustomerMessages, Question } from '../../pay-shared/services/customer-messages.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { PayCardListService } from '../services/pay-card-list.service';
import {
  CARD_STATUS,
  CardStatusCode,
  hasStatus,
  PayCardService,
  statusText,
} from '../services/pay-card.service';

/** Stops the card, lets it work again, or reports it as stolen. */
@Component({
  selector: 'pay-cardstatus',
  standalone: false,
  templateUrl: './pay-cardstatus.component.html',
  styles: '.card { display: grid; gap: var(--space-3); }',
})
export class PayCardStatusComponent {
  private readonly service = inject(PayCardListService);
  private readonly cards = inject(PayCardService);
  private readonly messages = inject(CustomerMessages);
  private readonly route = inject(RouteService);
  private readonly translate = inject(TranslateService);
  private readonly destroyed = inject(DestroyRef);
  private readonly toasts = inject(PayAlertService);
  private readonly session = inject(CustomerSession);
  private readonly once = oneAtATime();

  /** The route opens only with one, and it stays the same while its status changes. */
  protected readonly card = this.cards.validCard()!;
  protected readonly current = statusText(this.card.cardStatus);
  protected readonly statuses = Object.values(CARD_STATUS)
    .filter((code) => !hasStatus(this.card, code))
    .map((status) => ({ status, code: String(status), desc: this.nameOf(status) }));
  protected readonly chosen = signal<(typeof this.statuses)[number] | undefined>(undefined);

  protected confirmStatusChange(): void {
    const chosen = this.chosen();
    if (!chosen) return;
    const { status } = chosen;
    this.once(() => this.ask(status).pipe(switchMap(() => this.change(status)))).subscribe(
      whenAnswered(() => {
        if (this.destroyed.destroyed) return;
        const next = this.cards.validCard() ? PAGES.CARDLIST : PAGES.ISSUECARD;
        this.route.returnTo(address(PAGES.CARDS, next));
      }),
    );
  }

  private nameOf(status: CardStatusCode): string {
    return this.translate.instant(statusText(status)) as string;
  }

  /** Only a report as stolen can't be undone, so nothing else is asked about. */
  private ask(status: CardStatusCode): Observable<unknown> {
    if (status !== CARD_STATUS.stolen) return of(true);
    const question: Question = {
      title: statusText(status),
      message: 'Cards.CardStatus.stolen-question',
      yes: 'Hyper-Pay.ok',
      no: 'CANCEL',
      colour: 'var(--action-danger)',
    };
    return this.messages.ask(question).pipe(filter((answer) => answer === 'accepted'));
  }

  private change(status: CardStatusCode): Observable<unknown> {
    return this.service.callChangeStatus(this.card.cardIndex, status).pipe(
      // The card may have been stopped already, by a request whose answer was lost.
      catchError(() => (this.session.isOpen ? of(undefined) : EMPTY)),
      switchMap((reply) => {
        const isDone = !!reply && isAccepted(reply);
        if (isDone) this.cards.changeStatus(this.card, status);
        const known = isDone ? of(true) : this.service.callCardListService();
        return known.pipe(
          filter(Boolean),
          tap(() => this.tellOutcome(status, reply?.status.code)),
        );
      }),
    );
  }

  /** Why the card has stayed as it was has been told, unless the bank gave no reason. */
  private tellOutcome(status: CardStatusCode, code?: string): void {
    const { cardIndex } = this.card;
    const card = this.cards.cards()?.find((one) => one.cardIndex === cardIndex);
    if (card && hasStatus(card, status)) {
      this.toasts.clear();
      this.messages.tell('success', 'Cards.IssueCard.STATUS_CHANGED_SUCCESSFULLY');
    } else if (code === STATUSCODE.SUCCESS) this.messages.tell('error', 'API_ERRORS.ERR_E430210');
  }
}
