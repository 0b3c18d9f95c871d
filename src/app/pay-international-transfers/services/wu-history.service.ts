import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import {
  CallManner,
  oneAtATime,
  payload,
  Reply,
  succeeded,
  whenDone,
} from '@quorvin-mobile/utility';
import { EMPTY, filter, map, Observable, switchMap } from 'rxjs';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import {
  Amendment,
  OpenedRequest,
  OpenedTransaction,
  PastWuTransfer,
  RefundRequest,
  WuFilters,
  WuOperation,
  WuTransaction,
} from './past-transfer';
import { PayInternationalTransfersService } from './pay-international-transfers.service';

export const REQUEST_PAGES = {
  refund: PAGES.WU_TRANSACTION_REFUND_DETAILS,
  update: PAGES.WU_TRANSACTION_UPDATE_DETAILS,
};

/** Past transfers through Western Union, and what can still be asked about them. */
@Service()
export class WuHistoryService {
  private readonly bank = inject(PayInternationalTransfersService);
  private readonly router = inject(Router);
  private readonly once = oneAtATime();

  /** All transfers, or those with a request of the given kind. */
  load(
    operation: WuOperation,
    filters: WuFilters,
    manner?: CallManner,
  ): Observable<PastWuTransfer[]> {
    const transfers = this.bank.getTransactions(filters, manner).pipe(
      payload(succeeded),
      map((reply) => reply?.transactions ?? []),
    );
    if (operation === 'all')
      return transfers.pipe(map((list) => list.map((transfer) => ({ transfer }))));
    return transfers.pipe(
      switchMap((list) =>
        this.bank.getOperationTransactions(operation, filters, manner).pipe(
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

  /** The same where only the MTCN is known. */
  findDetails(mtcn: string): Observable<unknown> {
    return this.load('all', { mtcn }, {}).pipe(
      switchMap(([found]) => (found ? this.loadDetails(found.transfer) : EMPTY)),
    );
  }

  /** Has a value once the request about this transfer is kept. */
  findRequest(operation: OpenedRequest['operation'], mtcn: string): Observable<unknown> {
    return this.load(operation, { mtcn }, {}).pipe(
      filter(([found]) => !!found),
      map(([{ transfer, request = {} }]) =>
        this.bank.selectedRequest.set({ operation, transfer, request }),
      ),
    );
  }

  refund(opened: OpenedTransaction): void {
    this.request(() => this.bank.refundTransaction(opened.mtcn), {
      operation: 'refund',
      transfer: rowOf(opened),
      request: {},
    });
  }

  amend(opened: OpenedTransaction, amendment: Amendment): void {
    const { phoneNumber: mobileNumber, ...names } = amendment;
    this.request(() => this.bank.amendTransaction(opened.mtcn, amendment), {
      operation: 'update',
      transfer: rowOf(opened),
      request: { ...names, mobileNumber },
    });
  }

  private request(
    send: () => Observable<Reply<Partial<RefundRequest>>>,
    { operation, transfer, request }: OpenedRequest,
  ): void {
    const { url } = this.router;
    const { moneyTransferControlNumber: mtcn } = transfer;
    this.once(send).subscribe(
      whenDone(
        (reply) => {
          // The bank may say nothing about a request that it has taken.
          const { statusDesc, westernUnionReferenceNumber } = reply.response ?? {};
          const taken = { ...request, statusDesc, westernUnionReferenceNumber };
          this.bank.selectedRequest.set({ operation, transfer, request: taken });
          this.leadOn(url, REQUEST_PAGES[operation], mtcn);
        },
        () => {
          // The list shows whether the request has arrived.
          this.bank.currentOperation.set(operation);
          this.leadOn(url, PAGES.WU_TRANSACTIONS, mtcn);
        },
      ),
    );
  }

  /** In place of the screen that has asked, which would offer to ask again. */
  private leadOn(asking: string, page: string, mtcn: string): void {
    // A step back asks the bank what can still be done.
    this.bank.selectedTransacionDetails.set(undefined);
    const replaceUrl = this.router.url === asking;
    void this.router.navigate([address(PAGES.INTERNATIONAL_TRANSFERS, page)], {
      queryParams: { mtcn },
      replaceUrl,
    });
  }
}

/** As the lists have it. */
const rowOf = ({ mtcn, refNumber, sentAmount, date }: OpenedTransaction): WuTransaction => ({
  moneyTransferControlNumber: mtcn,
  fundTransferReferenceNumber: refNumber,
  totalAmount: sentAmount,
  date: date?.split('T')[0],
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
