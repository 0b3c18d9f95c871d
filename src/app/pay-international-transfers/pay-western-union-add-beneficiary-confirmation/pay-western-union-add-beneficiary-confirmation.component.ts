import { Component, inject } from '@angular/core';
import { newBeneficiaryRows } from '../beneficiary-rows';
import { HUB } from '../hub';
import { BeneficiaryAbroadService } from '../services/beneficiary-abroad.service';
import { PayInternationalTransfersService } from '../services/pay-international-transfers.service';

const TEXTS = 'International_transfers.wu-add-beneficiary-confirmation.';

/** A new beneficiary of either network. What is shown here is sent, and nothing else. */
@Component({
  selector: 'pay-western-union-add-beneficiary-confirmation',
  standalone: false,
  templateUrl: '../beneficiary-confirmation.html',
})
export class PayWesternUnionAddBeneficiaryConfirmationComponent {
  private readonly service = inject(BeneficiaryAbroadService);
  /** The route opens only with one. */
  private readonly benef = inject(PayInternationalTransfersService).beneficiaryData()!;

  protected readonly title =
    TEXTS + (this.benef.network === 'western-union' ? 'Title' : 'Title-orvex');
  protected readonly hub = HUB;
  protected readonly blocks = [{ rows: newBeneficiaryRows(this.benef, true) }];

  protected confirm(): void {
    this.service.add(this.benef);
  }
}
