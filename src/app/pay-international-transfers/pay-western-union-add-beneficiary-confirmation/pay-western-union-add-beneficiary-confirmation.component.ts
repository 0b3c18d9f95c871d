import { Component, inject } from '@angular/core';
import { PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { newBeneficiaryRows } from '../beneficiary-rows';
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

  private readonly isWu = this.benef.network === 'western-union';

  protected readonly title = TEXTS + (this.isWu ? 'Title' : 'Title-orvex');
  protected readonly backUrl = [
    PAGES.INTERNATIONAL_TRANSFERS,
    this.isWu ? PAGES.ADD_WU_BENEFICIARY : PAGES.ADD_DIRECT_BENEFICIARY,
  ].join('/');
  protected readonly blocks = [{ rows: newBeneficiaryRows(this.benef, true) }];

  protected confirm(): void {
    this.service.add(this.benef);
  }
}
