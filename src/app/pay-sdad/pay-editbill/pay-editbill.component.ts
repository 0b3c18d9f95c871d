import { Component, inject, signal } from '@angular/core';
import { billRows } from '../sdad-rows';
import { SavedBillsService } from '../service/saved-bills.service';
import { SdadService } from '../service/sdad.service';

/** Another nickname for a bill. */
@Component({
  selector: 'pay-editbill',
  standalone: false,
  template: `
    <div class="screen">
      <pay-header HeaderType="ARROW" title="Sdad.EditBill" backUrl="sdad" />
      <div class="screen-body screen-inset">
        <pay-rows [blocks]="[{ rows }]" />
        <qo-input
          name="billNickName"
          label="Sdad.Confirmation.billNickName"
          required
          formValidity
          isQuorvinPay
          imageClear
          [(inputModel)]="billNickName"
        />
      </div>
      <div class="foot">
        <qo-button
          theme="pay-primary"
          fullWidth
          label="UserProfile.Edit"
          [disabled]="billNickName().length < 2"
          (click)="confirm()"
        />
      </div>
    </div>
  `,
})
export class PayEditBillComponent {
  private readonly bills = inject(SavedBillsService);
  /** The route opens only with one. */
  private readonly bill = inject(SdadService).billForEdit()!;

  protected readonly rows = billRows(
    this.bill.billerName,
    this.bill.svcType,
    this.bill.billNumOrBillingAcct,
  );
  protected readonly billNickName = signal(this.bill.billDesc ?? '');

  protected confirm(): void {
    this.bills.rename(this.bill, this.billNickName());
  }
}
