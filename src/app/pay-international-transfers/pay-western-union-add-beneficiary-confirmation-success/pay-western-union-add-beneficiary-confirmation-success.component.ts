import { Component, inject } from '@angular/core';
import { PayBeneficiaryActivationService } from '../../pay-beneficiary-activation/services/pay-beneficiary-activation.service';
import { DetailBlock, timeRow } from '../../pay-shared/components/rows/detail-row';
import { newBeneficiaryRows } from '../beneficiary-rows';
import { PayInternationalTransfersService } from '../services/pay-international-transfers.service';

/** Who has been added. Nobody can be paid before the activation, so it is the way on. */
@Component({
  selector: 'pay-western-union-add-beneficiary-confirmation-success',
  standalone: false,
  template: `
    <pay-receipt
      nextLabel="Beneficiary_activation.Options.Title"
      [blocks]="blocks"
      (next)="goToAddBeneficiaryActivation()"
    />
  `,
})
export class PayWesternUnionAddBeneficiaryConfirmationSuccessComponent {
  private readonly activation = inject(PayBeneficiaryActivationService);
  /** The route opens only with one. */
  private readonly benef = inject(PayInternationalTransfersService).addedBeneficiary()!;

  protected readonly blocks: DetailBlock[] = [
    {
      status: {
        outcome: 'success',
        text: 'International_transfers.wu-add-beneficiary-confirmation-success.Beneficiary_added_successfuly',
      },
      rows: [...newBeneficiaryRows(this.benef, false), timeRow(this.benef.time)],
    },
  ];

  protected goToAddBeneficiaryActivation(): void {
    this.activation.activate(this.benef.beneficiaryCode, '');
  }
}
