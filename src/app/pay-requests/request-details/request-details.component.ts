import { Component, computed, inject, linkedSignal } from '@angular/core';
import { Router } from '@angular/router';
import { formatAmount, RouteService } from '@quorvin-mobile/utility';
import { CustomerMessages } from '../../pay-shared/services/customer-messages.service';
import { PayHelperService } from '../../pay-shared/services/helper.service';
import {
  PayContactsListService,
  PERSONS_FOR,
} from '../../pay-shared/services/pay-contacts-list.service';
import { UserInformationDisclaimerService } from '../../pay-shared/services/user-information-disclaimer.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { requestRows, typeRow } from '../request-rows';
import { isIncoming, isPending, RequestAnswerService } from '../services/request-answer.service';
import { CurrentRequest, RequestsManagerService } from '../services/requests-manager.service';

const DASHBOARD = address(PAGES.HOME, PAGES.HOME);

/** One request, and what can be done with it. */
@Component({
  selector: 'pay-request-details',
  standalone: false,
  templateUrl: './request-details.component.html',
  styles: '.reject { color: var(--error-text); }',
})
export class RequestDetailsComponent {
  private readonly answers = inject(RequestAnswerService);
  private readonly messages = inject(CustomerMessages);
  private readonly helper = inject(PayHelperService);
  private readonly picker = inject(PayContactsListService);
  private readonly gate = inject(UserInformationDisclaimerService);
  private readonly router = inject(Router);
  private readonly route = inject(RouteService);

  /** Stays in view when a payment is lost, until the dialog leads to the transactions. */
  protected readonly request = linkedSignal<CurrentRequest | undefined, CurrentRequest | undefined>(
    {
      source: inject(RequestsManagerService).currentReq,
      computation: (current, shown) => current ?? shown?.value,
    },
  );
  protected readonly isPending = isPending;
  protected readonly isIncoming = isIncoming;
  protected readonly blocks = computed(() => {
    const request = this.request();
    if (!request) return [];
    const person = isIncoming(request)
      ? 'Wlt-to-Wlt.Requests.details-page.from'
      : 'Wlt-to-Wlt.request.list.request-from';
    const time = this.helper.getDateTime(request.transactionTime);
    return [{ rows: [typeRow(request), ...requestRows(request, person, time)] }];
  });

  protected showPopup(request: CurrentRequest, kind: 'reject' | 'cancel'): void {
    const { targetAmount, targetMobileNumber: mobile } = request;
    const question = {
      title: `Wlt-to-Wlt.Requests.popup.${kind}-title`,
      message: `Wlt-to-Wlt.Requests.popup.${kind}-message`,
      values: { amount: formatAmount(targetAmount), mobile },
      yes: `Wlt-to-Wlt.Requests.details-page.${kind}`,
      no: 'Header.back',
      colour: 'var(--action-danger)',
    } as const;
    this.messages.ask(question).subscribe((answer) => {
      if (answer === 'accepted') this.answers.decline(request);
    });
  }

  protected goToConfirm(): void {
    if (this.passesGate())
      void this.router.navigateByUrl(address(PAGES.REQUESTS, PAGES.REQUESTS_CONFIRM));
  }

  protected makeNewReq(): void {
    if (this.passesGate()) this.picker.goToContactsList(PERSONS_FOR.request);
  }

  protected goHome(): void {
    this.route.returnTo(DASHBOARD);
  }

  /** What is missing shows on the dashboard. */
  private passesGate(): boolean {
    const passes = this.gate.passesGate();
    if (!passes) void this.router.navigateByUrl(DASHBOARD);
    return passes;
  }
}
