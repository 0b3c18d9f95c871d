import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import {
  oneAtATime,
  payload,
  Reply,
  succeeded,
  today,
  UnconfirmedPayment,
  writeDate,
} from '@quorvin-mobile/utility';
import { filter, map, Observable, switchMap } from 'rxjs';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import {
  Amendment,
  PastWuTransfer,
  RefundDetails,
  RefundEntry,
  RefundRequest,
  UpdateDetails,
  WuFilters,
  WuOperation,
  WuTransaction,
} from './past-transfer';
import { PayInternationalTransfersService } from './pay-international-transfers.service';

/** Past transfers through Western Union, and what can still be asked about them. */
@Service()
export class WuHistoryService {
  private readonly bank = inject(PayInternationalTransfersService);
  private readonly router = inject(Router);
  private readonly once = oneAtATime();

  /** All transfers, or those with a request of the given kind. */
  load(operation: WuOperation, filters: WuFilters): Observable<PastWuTransfer[]> {
    const transfers = this.bank.getTransactions(filters).pipe(
      payload(succeeded),
      map((reply) => reply?.transactions ?? []),
    );
    if (operation === 'all')
      return transfers.pipe(map((list) => list.map((transfer) => ({ transfer }))));
    return transfers.pipe(
      switchMap((list) =>
        this.bank.getOperationTransactions(operation, filters).pipe(
          payload(succeeded),
          map((reply) => reply?.refundRequestsList ?? reply?.updateRequestsList ?? []),
          map((requests) => withRequests(list, requests)),
        ),
      ),
    );
  }

  /** Has a value once the transfer's details are kept, together with its numbers. */
  loadDetails(transfer: WuTransaction): Observable<unknown> {
    const { moneyTransferControlNumber: mtcn, fundTransferReferenceNumber: refNumber } = transfer;
    return this.once(() => this.bank.getWUTransactionDetails(mtcn)).pipe(
      filter((reply) => succeeded(reply)),
      map(({ response }) =>
        this.bank.selectedTransacionDetails.set({ ...response, mtcn, refNumber }),
      ),
    );
  }

  refund({ id: mtcn = '', refNumber, sendingAmount = '' }: RefundEntry): void {
    const { url } = this.router;
    this.once(() => this.bank.refundTransaction(mtcn)).subscribe({
      next: (reply) => {
        if (!succeeded(reply)) return;
        this.bank.selectedTransacionDetails.update(
          (opened) =>
            opened && { ...opened, refundEnabled: opened.mtcn !== mtcn && opened.refundEnabled },
        );
        const [amount] = sendingAmount.split(' ');
        const details: RefundDetails = { ...requestOf(reply), mtcn, refNumber, amount };
        this.leadOn(url, PAGES.WU_TRANSACTION_REFUND_DETAILS, details);
      },
      error: () => undefined,
    });
  }

  amend(mtcn: string, amendment: Amendment): void {
    const { url } = this.router;
    this.once(() => this.bank.amendTransaction(mtcn, amendment)).subscribe({
      next: (reply) => {
        if (!succeeded(reply)) return;
        const { phoneNumber: mobile, ...names } = amendment;
        const date = writeDate(today(), 'YYYY-MM-DD');
        const details: UpdateDetails = { ...requestOf(reply), date, ...names, mobile };
        this.leadOn(url, PAGES.WU_TRANSACTION_UPDATE_DETAILS, details);
      },
      error: (failure) => {
        if (!(failure instanceof UnconfirmedPayment)) return;
        // The list shows whether the request has arrived.
        this.bank.currentOperation.set('update');
        this.leadOn(url, PAGES.WU_TRANSACTIONS, { mtcn });
      },
    });
  }

  /** In place of the screen that has asked, which would offer to ask again. */
  private leadOn(
    asking: string,
    page: string,
    queryParams: RefundDetails | UpdateDetails = {},
  ): void {
    const replaceUrl = this.router.url === asking;
    void this.router.navigate([address(PAGES.INTERNATIONAL_TRANSFERS, page)], {
      queryParams,
      replaceUrl,
    });
  }
}

/** The bank may say nothing about a request that it has taken. */
const requestOf = ({ response }: Reply<Partial<RefundRequest>>) => ({
  status: response?.statusDesc,
  reqNum: response?.westernUnionReferenceNumber,
});

/** Of several requests about one transfer the first counts. */
function withRequests(
  transfers: WuTransaction[],
  requests: PastWuTransfer['request'][],
): PastWuTransfer[] {
  return transfers
    .map((transfer) => ({
      transfer,
      request: requests.find(
        (request) => request?.moneyTransferControlNumber === transfer.moneyTransferControlNumber,
      ),
    }))
    .filter(({ request }) => request);
}
