import { Component, computed, DestroyRef, inject } from '@angular/core';
import { PayHelperService } from '../../../pay-shared/services/helper.service';
import { CardTopUpReceipt, CardTopUpService } from '../../service/card-top-up.service';
import { receiptOf, ShownTopUp } from '../../top-up-receipt/top-up-receipt.component';
import { chargedRows } from '../../top-up-rows';

/** What has become of the payment by card. */
@Component({
  selector: 'orva-hyper-pay-result',
  standalone: false,
  template: `
    <pay-receipt
      [isAwaited]="!receipt()"
      [blocks]="[shown().block]"
      [shared]="shown().shared"
      (home)="goHome()"
    />
  `,
})
export class HyperPayResultComponent {
  private readonly service = inject(CardTopUpService);
  private readonly helper = inject(PayHelperService);

  protected readonly receipt = this.service.receipt;
  protected readonly shown = computed((): ShownTopUp => {
    const receipt = this.receipt();
    const outcome = receipt?.outcome;
    if (outcome === 'success') return received(receipt!);
    const text = 'Hyper-Pay.result.trans-fail';
    return { block: { status: outcome === 'failure' ? { outcome, text } : undefined, rows: [] } };
  });

  constructor() {
    this.service.askForResult(inject(DestroyRef));
  }

  protected goHome(): void {
    if (this.receipt()?.outcome === 'success') this.helper.noteSuccess();
  }
}

function received({ status, quote = {}, time }: CardTopUpReceipt): ShownTopUp {
  const rows = chargedRows(quote.amount, quote);
  return receiptOf({
    // The bank does not say whether its figure contains the fees: it stands only where no other is stored.
    amount: quote.amount ?? status?.totalTransactionAmount,
    reference: status?.transactionId,
    type: 'Hyper-Pay.title',
    time,
    rows,
    shared: rows.slice(0, 2).map(({ label, value }) => ({ label, value })),
  });
}
