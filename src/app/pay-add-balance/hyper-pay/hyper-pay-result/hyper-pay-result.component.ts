import { Component, computed, inject } from '@angular/core';
import { readAmount } from '@quorvin-mobile/utility';
import { SharedText } from '../../../pay-shared/components/receipt/shared-text';
import { DetailBlock, DetailRow } from '../../../pay-shared/components/rows/detail-row';
import { PayHelperService } from '../../../pay-shared/services/helper.service';
import { CardTopUpReceipt, CardTopUpService } from '../../service/card-top-up.service';

const TEXTS = {
  success: 'Hyper-Pay.result.success-add-balance',
  failure: 'Hyper-Pay.result.trans-fail',
  unconfirmed: undefined,
};

/** What has become of the payment by card. */
@Component({
  selector: 'orva-hyper-pay-result',
  standalone: false,
  template: `
    @if (receipt(); as receipt) {
      <pay-receipt [blocks]="blocks()" [shared]="shared()" (home)="noteSuccess(receipt)" />
    } @else {
      <div class="screen"><pay-header title="General_Text.result-title" /></div>
    }
  `,
})
export class HyperPayResultComponent {
  private readonly service = inject(CardTopUpService);
  private readonly helper = inject(PayHelperService);

  protected readonly receipt = this.service.receipt;
  protected readonly blocks = computed((): DetailBlock[] => {
    const { outcome } = this.receipt()!;
    return [{ status: { outcome, text: TEXTS[outcome] }, rows: this.rows() }];
  });
  protected readonly shared = computed(() => this.createShareData(this.receipt()!));

  private readonly rows = computed((): DetailRow[] => {
    const { outcome, status, time } = this.receipt()!;
    if (outcome !== 'success') return [];
    return [
      {
        label: 'Home.latest-trx.amount',
        value: status?.totalTransactionAmount,
        look: 'amount',
        isMain: true,
      },
      {
        label: 'Home.latest-trx.ref-number',
        value: status?.transactionId,
        look: 'code',
        isMain: true,
      },
      { label: 'Home.latest-trx.trx-type', value: 'Hyper-Pay.title', look: 'key' },
      { label: 'Home.latest-trx.fees', value: status?.feeAmount, look: 'amount' },
      {
        label: 'International_transfers.WU_money_transfer.VAT',
        value: status?.vatAmount,
        look: 'amount',
      },
      { label: 'Home.latest-trx.date-time', value: time, look: 'number' },
    ];
  });

  constructor() {
    this.service.askForResult();
  }

  protected noteSuccess({ outcome }: CardTopUpReceipt): void {
    if (outcome === 'success') this.helper.noteSuccess();
  }

  private createShareData({ outcome, status, time }: CardTopUpReceipt): SharedText | undefined {
    if (outcome !== 'success') return undefined;
    return {
      isSpaced: true,
      blocks: [
        [
          TEXTS.success,
          { label: 'Home.latest-trx.ref-number', value: status?.transactionId },
          { label: 'Home.latest-trx.trx-type', value: 'Hyper-Pay.title', look: 'key' },
          { label: 'Home.latest-trx.amount', value: status?.totalTransactionAmount },
          { label: 'Home.latest-trx.fees', value: readAmount(status?.feeAmount)?.toNumber() },
          {
            label: 'International_transfers.WU_money_transfer.VAT',
            value: readAmount(status?.vatAmount)?.toNumber(),
          },
          {
            label: 'International_transfers.WU_money_transfer.Currency',
            value: 'Home.limits.SAR',
            look: 'key',
          },
          { label: 'Home.latest-trx.date-time', value: time },
        ],
      ],
    };
  }
}
