import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { CustomerSession } from '@quorvin-mobile/utility';
import { PayInternationalTransfersService } from '../../pay-international-transfers/services/pay-international-transfers.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';

/** Empty for a beneficiary abroad. */
export type ActivationBenType = 'localBenActivation' | '';

/** New beneficiaries can be paid after a telephone call with the customer. */
@Service()
export class PayBeneficiaryActivationService {
  private readonly session = inject(CustomerSession);
  private readonly router = inject(Router);
  private readonly transfers = inject(PayInternationalTransfersService);

  /** To whose list the activation leads back. */
  readonly activationBenType = this.session.state<ActivationBenType>(() => '');

  /** The one way in, for beneficiaries of every kind. */
  activate(beneficiaryCode: string, activationBenType: ActivationBenType): void {
    this.transfers.addedBeneficiaryCode.set(beneficiaryCode);
    this.activationBenType.set(activationBenType);
    void this.router.navigateByUrl(
      address(PAGES.BENEFICIARY_ACTIVATION, 'beneficiary-activation-options'),
    );
  }
}
