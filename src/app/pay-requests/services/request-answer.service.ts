import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { PayAlertService } from '@quorvin-mobile/ui';
import {
  CustomerSession,
  oneAtATime,
  Reply,
  RouteService,
  succeeded,
  UnconfirmedPayment,
  whenAnswered,
} from '@quorvin-mobile/utility';
import { tap } from 'rxjs';
import { CustomerMessages } from '../../pay-shared/services/customer-messages.service';
import { PayHelperService } from '../../pay-shared/services/helper.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { CurrentRequest, RequestsManagerService, TABS } from './requests-manager.service';
import { RequestsService } from './requests.service';

const CONFIRMATION = address(PAGES.REQUESTS, PAGES.REQUESTS_CONFIRM);
const DETAILS = address(PAGES.REQUESTS, PAGES.REQUESTS_DETAILS);

/** The last request that was paid. */
export type RequestReceipt = {
  request: CurrentRequest;
  transactionRefNumber?: string;
  time: string;
};

/** Others ask the customer for the money. */
export const isIncoming = ({ tab }: CurrentRequest): boolean => tab === TABS.INCOMING_REQS;
/** Nobody has answered yet. */
export const isPending = (request: CurrentRequest): boolean =>
  request.transactionState === 'initiated';
export const canBePaid = (request?: CurrentRequest): boolean =>
  !!request && isIncoming(request) && isPending(request);

/** The customer's answer to one request. It takes effect also when its screen has been left meanwhile. */
@Service()
export class RequestAnswerService {
  private readonly requests = inject(RequestsService);
  private readonly manager = inject(RequestsManagerService);
  private readonly helper = inject(PayHelperService);
  private readonly messages = inject(CustomerMessages);
  private readonly router = inject(Router);
  private readonly route = inject(RouteService);
  private readonly toasts = inject(PayAlertService);
  private readonly once = oneAtATime();

  private readonly session = inject(CustomerSession);

  readonly receipt = this.session.state<RequestReceipt | undefined>(() => undefined);

  /** Rejects what others ask for, cancels what the customer asks for. */
  decline(request: CurrentRequest): void {
    const [functionName, transactionState] = isIncoming(request)
      ? (['reject', 'rejected'] as const)
      : (['cancel', 'cancelled'] as const);
    this.answer(request, functionName, () => {
      this.showAnswered({ ...request, transactionState });
      this.messages.tell('success', `Wlt-to-Wlt.Requests.popup.${transactionState}`);
    });
  }

  pay(request: CurrentRequest): void {
    this.answer(request, 'execute', ({ response }) => {
      const paid: CurrentRequest = { ...request, transactionState: 'executed' };
      this.manager.updateCurrentReq(request, paid);
      this.receipt.set({
        request: paid,
        transactionRefNumber: response?.transctionRefNumber,
        time: this.helper.getFullDate(),
      });
      void this.route.openReceipt(address(PAGES.REQUESTS, PAGES.REQUESTS_RESULTS));
    });
  }

  private answer(
    request: CurrentRequest,
    functionName: 'reject' | 'cancel' | 'execute',
    taken: (reply: Reply<{ transctionRefNumber?: string }>) => void,
  ): void {
    this.once(() => this.requests.rejectAcceptRequest(request.transactionId, functionName))
      .pipe(
        tap({
          error: (failure) => failure instanceof UnconfirmedPayment || this.lookAgain(request),
        }),
      )
      .subscribe(
        whenAnswered(
          (reply) => (succeeded(reply) ? taken(reply) : this.lookAgain(request)),
          () => this.manager.updateCurrentReq(request),
        ),
      );
  }

  /** After a refusal: the other side, or another phone, may have been faster. */
  private lookAgain(request: CurrentRequest): void {
    if (!this.session.isOpen) return;
    const screen = this.router.url;
    this.requests.findRequest(request).subscribe(
      whenAnswered((found) => {
        if (!found || found.transactionState === request.transactionState) return;
        this.showAnswered({ ...request, ...found });
        // Its state says what the refusal could not.
        this.toasts.clearAll();
        if (screen === CONFIRMATION && this.router.url === screen) this.route.returnTo(DETAILS);
      }),
    );
  }

  private showAnswered(request: CurrentRequest): void {
    this.manager.updateCurrentReq(request, request);
    this.requests.totalPendingNumber.update((count) => Math.max(0, count - 1));
  }
}
