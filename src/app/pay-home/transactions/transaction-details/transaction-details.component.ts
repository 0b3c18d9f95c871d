import { Component, inject } from '@angular/core';
import { QoButtonComponent } from '@quorvin-mobile/ui';
import { DetailRow } from '../../../pay-shared/components/rows/detail-row';
import { PaySharedModule } from '../../../pay-shared/pay-shared.module';
import { PayHelperService } from '../../../pay-shared/services/helper.service';
import { PaySharedDataService } from '../../../pay-shared/services/pay-shared-data.service';
import { SplitBillService } from '../../../pay-split-bill/services/split-bill.service';
import { PayTrxsService } from '../../services/pay-trxs.service';
import { isAuthorized } from '../../services/transaction-record';
import { TrxFilterMapProvider } from '../../services/trx-filter-map.provider';
import { VatInvoiceService } from '../../services/vat-invoice.service';
import { detailsOf } from './details-rows';

/** One past transaction, with its invoice. */
@Component({
  selector: 'orva-pay-transaction-details',
  imports: [PaySharedModule, QoButtonComponent],
  templateUrl: './transaction-details.component.html',
})
export class TrxDetailsComponent {
  private readonly invoices = inject(VatInvoiceService);
  private readonly helper = inject(PayHelperService);
  private readonly customer = inject(PaySharedDataService).userInfo;
  private readonly bill = inject(SplitBillService);
  private readonly typeKeys = inject(TrxFilterMapProvider).getTrxTypeMap();

  protected readonly trxDetails = inject(PayTrxsService).transactionDetails()!;
  protected readonly details = detailsOf(
    this.trxDetails,
    this.customer().fullName ?? this.customer().firstName ?? '',
    (isoDate) => this.helper.getDateTime(isoDate),
  );
  protected readonly blocks = [{ rows: [this.typeRow(), ...this.details.rows] }];

  protected generateInvoice(): void {
    this.invoices.open(this.trxDetails);
  }

  protected splitBill(): void {
    this.bill.begin(this.trxDetails);
  }

  private typeRow(): DetailRow {
    const { transactionRequestType = '', transactionRequestTypeDesc } = this.trxDetails;
    const typeKey = this.typeKeys.get(transactionRequestType);
    return {
      label: 'Home.latest-trx.trx-type',
      value: typeKey ?? transactionRequestTypeDesc,
      look: typeKey ? 'key' : undefined,
      mark: isAuthorized(this.trxDetails) ? 'Home.latest-trx.trx-authorized' : undefined,
      isMain: true,
    };
  }
}
