import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { savedBillRows } from '../sdad-rows';
import { SavedBillsService } from '../service/saved-bills.service';
import { SdadService } from '../service/sdad.service';

/** The last look at an inactive bill before it becomes an active one. */
@Component({
  selector: 'pay-sdad-active-bill-confirmation',
  standalone: false,
  template: `
    <pay-confirmation [title]="title" [blocks]="[{ rows }]" (confirmed)="activaBill()" />
  `,
})
export class PaySdadActiveBillConfirmationComponent {
  private readonly bills = inject(SavedBillsService);
  /** The route opens only with one. */
  private readonly bill = inject(SdadService).billForEdit()!;

  protected readonly title =
    inject(ActivatedRoute).snapshot.paramMap.get('inActive') === 'true'
      ? 'Sdad.Confirmation.activateBillConfirmation'
      : 'Sdad.Confirmation.AddBillConfirmation';
  protected readonly rows = savedBillRows(this.bill);

  protected activaBill(): void {
    this.bills.activate(this.bill);
  }
}
