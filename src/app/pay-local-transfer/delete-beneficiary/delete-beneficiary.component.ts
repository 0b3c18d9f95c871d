import { Location } from '@angular/common';
import { Component, DestroyRef, inject } from '@angular/core';
import { CustomerMessages } from '../../pay-shared/services/customer-messages.service';
import { removalOf } from '../list-beneficiaries/removal-question';
import { accountRows } from '../local-rows';
import { LocalTransferService } from '../services/local-transfer.service';

/** Removes the chosen beneficiary. No control leads here, for the list removes by itself; only the address does. */
@Component({
  selector: 'pay-local-transfer-delete',
  standalone: false,
  template: `
    <div class="screen">
      <pay-header
        HeaderType="ARROW"
        title="International_transfers.Beneficiaries_transactions.Remove_beneficiary"
      />
      <div class="screen-body screen-inset" tabindex="0">
        <div class="message">
          <qo-icon name="warning" />
          <h2>{{ 'Sdad.warning' | translate }}</h2>
          <p>{{ 'Local_transfers.about-to-delete' | translate }}</p>
        </div>
        <pay-rows [blocks]="blocks" />
      </div>
      <div class="foot">
        <button class="button button-danger" type="button" (click)="deleteBenef()">
          {{ 'Sdad.Delete' | translate }}
        </button>
        <qo-button theme="pay-secondary" fullWidth label="CANCEL" (click)="location.back()" />
      </div>
    </div>
  `,
})
export class DeleteBeneficiaryComponent {
  private readonly service = inject(LocalTransferService);
  private readonly messages = inject(CustomerMessages);
  private readonly destroyed = inject(DestroyRef);
  private readonly benef = this.service.currentBenef();
  protected readonly location = inject(Location);

  protected readonly blocks = [{ rows: accountRows(this.benef) }];

  protected deleteBenef(): void {
    const { beneficiaryCode = '' } = this.benef;
    this.messages
      .askBefore(removalOf(this.benef), () => this.service.deleteLocalBeneficiary(beneficiaryCode))
      .subscribe(() => {
        this.messages.tell('success', 'International_transfers.Beneficiaries_transactions.deleted');
        if (this.destroyed.destroyed) return;
        // The edit screen may stand behind this page, and must not open for somebody who is gone.
        this.service.forgetOrder();
        this.location.back();
      });
  }
}
