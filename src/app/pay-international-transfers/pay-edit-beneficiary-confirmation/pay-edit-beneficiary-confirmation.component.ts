/*
 * Shows an edited beneficiary as rows of labels and values and, once confirmed, passes that same
 * object to the beneficiary service as the update. The beneficiary and the network are read from
 * the shared state once, when the component is created, so the screen doesn't follow later changes
 * of that state.
 */
import { Component, inject } from '@angular/core';
import { fixedRows } from '../beneficiary-rows';
import { HUB } from '../hub';
import { BeneficiaryAbroadService } from '../services/beneficiary-abroad.service';
import { PayInternationalTransfersService } from '../services/pay-international-transfers.service';
import { TEXTS } from '../transfer-rows';

/** What an edit makes of a beneficiary. It changes nobody but who is shown here. */
@Component({
  selector: 'pay-edit-beneficiary-confirmation',
  standalone: false,
  templateUrl: '../beneficiary-confirmation.html',
})
export class PayEditBeneficiaryConfirmationComponent {
  private readonly state = inject(PayInternationalTransfersService);
  private readonly service = inject(BeneficiaryAbroadService);
  /** The route opens only with one. */
  private readonly benef = this.state.editedBeneficiaryConfirmation()!;

  protected readonly title =
    'International_transfers.wu-add-beneficiary-confirmation.' +
    (this.state.pageType() === 'western-union' ? 'edit-confirm-title' : 'edit-confirm-title-orvex');
  protected readonly backUrl = HUB;
  /**
   * With textVal "Spain" and value "ES" a dynamic row shows "Spain". Only a null or undefined
   * textVal gives way to value; an empty one is shown as it is.
   */
  protected readonly blocks = [
    {
      rows: [
        { label: TEXTS + 'Beneficiary_short_name', value: this.benef.nickname },
        ...(this.benef.dynamicFields ?? []).map(({ label = '', textVal, value }) => ({
          label,
          value: textVal ?? value,
        })),
        ...fixedRows(this.benef),
      ],
    },
  ];

  protected confirm(): void {
    this.service.update(this.benef);
  }
}
