import { inject, Service } from '@angular/core';
import { CustomerSession } from '@quorvin-mobile/utility';
import {
  MoneyRequestResult,
  RequestedPerson,
  RequestsService,
} from '../pay-requests/services/requests.service';
import { PayHelperService } from '../pay-shared/services/helper.service';
import {
  Beneficiary,
  PayContactsListService,
} from '../pay-shared/services/pay-contacts-list.service';
import { address, PAGES } from '../pay-utility/constants/pay-routing-enums';

/** The last persons asked, and what the bank says about each. */
export type SentRequests = {
  requests: RequestedPerson[];
  results: MoneyRequestResult[];
  time: string;
};

/** Asks up to five persons at once for money. */
@Service()
export class SelectedBeneficiariesService {
  private readonly session = inject(CustomerSession);
  private readonly requests = inject(RequestsService);
  private readonly helper = inject(PayHelperService);
  private readonly persons = inject(PayContactsListService).beneficiaries;

  readonly receipt = this.session.state<SentRequests | undefined>(() => undefined);

  /** Asks the persons that the customer sees, whatever becomes of the form meanwhile. */
  sendMoneyRequest(persons: Beneficiary[]): void {
    const requests = persons.map(({ notes: note, ...person }) => ({ ...person, note }));
    this.requests.sendMoneyRequest(requests, {
      confirmed: ({ response }) => {
        const told = response?.moneyRequestsResult;
        // If one is missing, nobody knows whose.
        const results = told?.length === requests.length ? told : requests;
        this.receipt.set({ requests, results, time: this.helper.getFullDate() });
        return address(PAGES.W_TO_W_REQUEST, PAGES.W_TO_W_REQUEST_RESULTS);
      },
      forget: () => this.persons.set([]),
    });
  }
}
