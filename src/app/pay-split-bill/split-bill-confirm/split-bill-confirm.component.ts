import { Component, inject } from '@angular/core';
import { DetailBlock, timeRow } from '../../pay-shared/components/rows/detail-row';
import { PayHelperService } from '../../pay-shared/services/helper.service';
import { SplitBillService } from '../services/split-bill.service';
import { shareRows } from '../share-rows';

/** Who is asked for which share. What is shown here is sent, and nothing else. */
@Component({
  selector: 'split-bill-conform',
  standalone: false,
  template: `
    <pay-confirmation title="split-bill.confirm" [blocks]="blocks" (confirmed)="splitBill()" />
  `,
})
export class SplitBillConfirmComponent {
  private readonly service = inject(SplitBillService);
  private readonly contactList = this.service.submitContacts();
  /** The route opens only with contacts, and they only with a transaction. */
  private readonly trxDetails = this.service.trxDetails()!;

  protected readonly blocks: DetailBlock[] = [
    {
      rows: [
        { label: 'split-bill.bill-desc', value: this.trxDetails.transactionRequestTypeDesc },
        { label: 'split-bill.bill-total-amt', value: this.trxDetails.amount, look: 'amount' },
        { label: 'Wlt-to-Wlt.transfer.details.notes', value: this.service.note() },
        timeRow(inject(PayHelperService).getFullDate()),
      ],
    },
    ...this.contactList.map((contact) => ({ rows: shareRows(contact) })),
  ];

  protected splitBill(): void {
    this.service.splitBill(this.trxDetails, this.contactList);
  }
}
