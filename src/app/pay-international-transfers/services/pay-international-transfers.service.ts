import { inject, Service } from '@angular/core';
import { CustomerSession } from '@quorvin-mobile/utility';

/** What the screens of transfers abroad hand to each other, and to the activation of beneficiaries. */
@Service()
export class PayInternationalTransfersService {
  private readonly session = inject(CustomerSession);

  /** Of the beneficiaries abroad: 1 shows them, 2 the transfers to them. */
  readonly activeTab = this.session.state<1 | 2>(() => 1);
  /** Whom the customer wants to activate. */
  readonly addedBeneficiaryCode = this.session.state(() => '');
  /** The bank's answer to the last account that was added here. */
  readonly localBenefObj = this.session.state<{ beneficiaryCode?: string } | undefined>(
    () => undefined,
  );
}
