import { Component, inject } from '@angular/core';
import { chargesOfRecord } from '../../pay-home/services/transaction-record';
import { TrxFilterMapProvider } from '../../pay-home/services/trx-filter-map.provider';
import { PayInternationalTransfersService } from '../../pay-international-transfers/services/pay-international-transfers.service';
import { DetailRow, timeRow } from '../../pay-shared/components/rows/detail-row';
import { PayHelperService } from '../../pay-shared/services/helper.service';
import { LocalTransferService } from '../services/local-transfer.service';

/** One past transfer, to an account here or through the bank's direct network. */
@Component({
  selector: 'transaction-details',
  standalone: false,
  templateUrl: './local-trx-details.component.html',
})
export class LocalTrxDetailsComponent {
  private readonly helper = inject(PayHelperService);
  private readonly typeKeys = inject(TrxFilterMapProvider).getTrxTypeMap();
  private readonly currentTrx = inject(LocalTransferService).localTrxObj()!;
  private readonly isOrvexDirect = this.currentTrx.transactionRequestType === 'COUT_EXPRESS';

  protected readonly blocks = [{ rows: this.rows() }];

  constructor() {
    // The list abroad, where the customer goes back to, opens with its transfers.
    if (this.isOrvexDirect) inject(PayInternationalTransfersService).activeTab.set(2);
  }

  private rows(): DetailRow[] {
    const trx = this.currentTrx;
    const { fees, vat } = chargesOfRecord(trx);
    const time = trx.transactionDateTime && this.helper.getDateTime(trx.transactionDateTime);
    return [
      {
        label: 'Home.latest-trx.trx-type',
        value: this.typeKeys.get(trx.transactionRequestType ?? ''),
        look: 'key',
        isMain: true,
      },
      { label: 'Home.latest-trx.amount', value: trx.amount, look: 'amount', isMain: true },
      {
        label: 'Home.latest-trx.description',
        value: this.isOrvexDirect ? undefined : trx.transactionRequestTypeDesc,
      },
      { label: 'Home.latest-trx.fees', value: fees, look: 'amount' },
      { label: 'International_transfers.WU_money_transfer.VAT', value: vat, look: 'amount' },
      { label: 'Home.latest-trx.ref-number', value: trx.transactionRefNumber, look: 'number' },
      timeRow(time),
    ];
  }
}
