import { Component, inject } from '@angular/core';
import { RouteService } from '@quorvin-mobile/utility';
import { SharedText } from '../../pay-shared/components/receipt/shared-text';
import { DetailBlock, statusOf, timeRow } from '../../pay-shared/components/rows/detail-row';
import { PayHelperService } from '../../pay-shared/services/helper.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { billRows, paidRows, sharedBill } from '../sdad-rows';
import { SdadService } from '../service/sdad.service';

/** What has become of each of the bills that were paid together. */
@Component({
  selector: 'pay-multisummary',
  standalone: false,
  template: `
    <pay-receipt
      nextLabel="Sdad.PayAnotherBill"
      [blocks]="blocks"
      [shared]="shared"
      (next)="payNewBill()"
      (home)="noteSuccess()"
    />
  `,
})
export class PayMultiSummaryComponent {
  private readonly route = inject(RouteService);
  private readonly helper = inject(PayHelperService);
  /** The route opens only with one. */
  private readonly receipt = inject(SdadService).multiResponse()!;
  private readonly bills = this.receipt.bills.map((bill) => ({
    ...bill,
    status: statusOf(bill.result?.statusCode, 'Sdad.PaymentSuccessfull'),
  }));

  protected readonly blocks = this.bills.map(({ status, result, ...bill }): DetailBlock => ({
    status,
    rows: [
      ...billRows(bill.billerName, bill.serviceDescription, bill.billNumOrBillingAcct),
      ...(status.outcome === 'success' ? paidRows(result ?? {}) : []),
      timeRow(this.receipt.time),
    ],
  }));
  protected readonly shared: SharedText = {
    isSpaced: true,
    blocks: this.bills.map(({ serviceDescription, amount, result, status }) =>
      sharedBill(serviceDescription, amount, result?.transactionId, this.receipt.time, status),
    ),
  };

  protected payNewBill(): void {
    this.noteSuccess();
    this.route.returnTo(address(PAGES.SDAD));
  }

  protected noteSuccess(): void {
    if (this.bills.some(({ status }) => status.outcome === 'success')) this.helper.noteSuccess();
  }
}
