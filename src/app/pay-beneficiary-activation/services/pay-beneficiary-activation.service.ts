import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { CustomerSession, PayXhrService, Reply } from '@quorvin-mobile/utility';
import { Observable } from 'rxjs';
import { PayInternationalTransfersService } from '../../pay-international-transfers/services/pay-international-transfers.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';

/** Empty for a beneficiary abroad. */
type ActivationBenType = 'localBenActivation' | '';

type BeneficiaryActivationRequest = {
  beneficiaryCode: string;
  /** The bank calls the customer back. */
  activationMethod: 'CB';
};

/** New beneficiaries can be paid after a telephone call with the customer. */
@Service()
export class PayBeneficiaryActivationService {
  private readonly session = inject(CustomerSession);
  private readonly xhr = inject(PayXhrService);
  private readonly router = inject(Router);
  private readonly transfers = inject(PayInternationalTransfersService);

  /** To whose list the activation leads back. */
  readonly activationBenType = this.session.state<ActivationBenType>(() => '');

  /** The one way in, for beneficiaries of every kind. */
  activate(beneficiaryCode: string, activationBenType: ActivationBenType): void {
    this.transfers.addedBeneficiaryCode.set(beneficiaryCode);
    this.activationBenType.set(activationBenType);
    void this.router.navigateByUrl(address(PAGES.BENEFICIARY_ACTIVATION, PAGES.ACTIVATION_OPTIONS));
  }

  /** Asks the bank to call the customer. */
  processTheCall(): Observable<Reply> {
    const body: BeneficiaryActivationRequest = {
      beneficiaryCode: this.transfers.addedBeneficiaryCode(),
      activationMethod: 'CB',
    };
    return this.xhr.call({
      method: 'PUT',
      endPoint: 'transfer-management/v1/quorvin-pay/beneficiaries/activation/mark',
      body,
      movesMoney: false,
    });
  }
}
