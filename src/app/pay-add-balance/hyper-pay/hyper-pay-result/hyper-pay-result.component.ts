import { Component, computed, inject } from '@angular/core';
import { readAmount } from '@quorvin-mobile/utility';
import { DetailBlock } from '../../../pay-shared/components/rows/detail-row';
import { CardTopUpService } from '../../service/card-top-up.service';
import { ReceivedTopUp } from '../../top-up-receipt/top-up-receipt.component';

/** What has become of the payment by card. */
@Component({
  selector: 'orva-hyper-pay-result',
  standalone: false,
  template: `
    @if (topUp(); as topUp) {
      <orva-top-up-receipt [topUp]="topUp" />
    } @else if (receipt()) {
      <pay-receipt [blocks]="[withoutMoney()]" />
    } @else {
      <div class="screen"><pay-header title="General_Text.result-title" /></div>
    }
  `,
})
export class HyperPayResultComponent {
  private readonly service = inject(CardTopUpService);

  protected readonly receipt = this.service.receipt;
  protected readonly topUp = computed((): ReceivedTopUp | undefined => {
    const { outcome, status, time = '' } = this.receipt() ?? {};
    if (outcome !== 'success') return undefined;
    const fees = { label: 'Home.latest-trx.fees', value: status?.feeAmount };
    const vat = {
      label: 'International_transfers.WU_money_transfer.VAT',
      value: status?.vatAmount,
    };
    return {
      amount: status?.totalTransactionAmount,
      reference: status?.transactionId,
      type: 'Hyper-Pay.title',
      time,
      rows: [fees, vat].map((row) => ({ ...row, look: 'amount' })),
      shared: [fees, vat].map((row) => ({ ...row, value: readAmount(row.value)?.toNumber() })),
    };
  });
  protected readonly withoutMoney = computed((): DetailBlock => {
    const { outcome } = this.receipt()!;
    const text = outcome === 'failure' ? 'Hyper-Pay.result.trans-fail' : undefined;
    return { status: { outcome, text }, rows: [] };
  });

  constructor() {
    this.service.askForResult();
  }
}
