/*
 * Declares the routes of past transfers and guards those that show a single one. A guard reads the
 * transfer's number from the address and opens the screen if the shared service holds that very
 * transfer; otherwise the history service has to find it first. Without a number, or with nothing
 * found, the customer lands on the list.
 */
import { inject } from '@angular/core';
import { CanActivateFn, Router, Routes } from '@angular/router';
import { catchError, defaultIfEmpty, EMPTY, map, Observable } from 'rxjs';
import { address, PAGES } from '../pay-utility/constants/pay-routing-enums';
import { PayFilterOperationsComponent } from './pay-filter-operations/pay-filter-operations.component';
import { OrvexDirectTransactionsFilterComponent } from './pay-orvex-direct-transactions-filter/orvex-direct-transactions-filter.component';
import { PayWuTransactionAmend } from './pay-wu-transaction-amend/pay-wu-transaction-amend.component';
import { PayWuTransactionDetailsComponent } from './pay-wu-transaction-details/pay-wu-transaction-details.component';
import { PayWuTransactionRefundDetailsComponent } from './pay-wu-transaction-refund-details/pay-wu-transaction-refund-details.component';
import { PayWuTransactionRefundComponent } from './pay-wu-transaction-refund/pay-wu-transaction-refund.component';
import { PayWuTransactionUpdateDetailsComponent } from './pay-wu-transaction-update-details/pay-wu-transaction-update-details.component';
import { PayWuTransactionsComponent } from './pay-wu-transactions/pay-wu-transactions.component';
import { OpenedRequest } from './services/past-transfer';
import { PayInternationalTransfersService } from './services/pay-international-transfers.service';
import { WuHistoryService } from './services/wu-history.service';

const WU_LIST = address(PAGES.INTERNATIONAL_TRANSFERS, PAGES.WU_TRANSACTIONS);

/**
 * The address of these screens has the transfer's number alone. What they show is kept from the screen
 * before; after a reload, or for an older step in the history, the bank is asked for it.
 */
const found =
  (
    name: 'id' | 'mtcn',
    kept: (state: PayInternationalTransfersService) => string | undefined,
    find: (history: WuHistoryService, mtcn: string) => Observable<unknown>,
  ): CanActivateFn =>
  ({ queryParamMap }) => {
    // inject works only while the guard itself runs, so nothing may be injected later, inside the
    // stream.
    const list = inject(Router).parseUrl(WU_LIST);
    const mtcn = queryParamMap.get(name);
    // An empty number, as in "?id=", counts as none.
    if (!mtcn) return list;
    // Holding some transfer isn't enough: with 5526093417 kept and 7204518830 in the address, the
    // bank is asked.
    if (kept(inject(PayInternationalTransfersService)) === mtcn) return true;
    // What is found only counts as a yes here. An error becomes an empty stream and an empty
    // stream becomes the list, so defaultIfEmpty has to come after catchError.
    return find(inject(WuHistoryService), mtcn).pipe(
      map(() => true),
      catchError(() => EMPTY),
      defaultIfEmpty(list),
    );
  };

/**
 * Shared by the details, the refund and the amendment, so moving between them with the same
 * transfer needs no new request.
 */
const details = [
  found(
    'id',
    (state) => state.selectedTransacionDetails()?.mtcn,
    (history, mtcn) => history.findDetails(mtcn),
  ),
];

const request = (wanted: OpenedRequest['operation']) => [
  found(
    'mtcn',
    (state) => {
      // A kept request of the other kind counts as none: a refund request doesn't open the update
      // screen, even for the same number.
      const { operation, transfer } = state.selectedRequest() ?? {};
      return operation === wanted ? transfer?.moneyTransferControlNumber : undefined;
    },
    (history, mtcn) => history.findRequest(wanted, mtcn),
  ),
];

/**
 * Sets the operation before the list opens, so that it shows refunds. The path returned is
 * relative, and the query survives: wu-refunds?mtcn=7204518830 ends at
 * wu-transactions?mtcn=7204518830.
 */
function openRefunds(): string {
  inject(PayInternationalTransfersService).currentOperation.set('refund');
  return PAGES.WU_TRANSACTIONS;
}

/** Past transfers through both networks. */
export const pastTransferRoutes: Routes = [
  { path: PAGES.WU_TRANSACTIONS, component: PayWuTransactionsComponent },
  // For whoever comes from a page that has ended: the lists' own address doesn't say which one is meant.
  { path: PAGES.WU_REFUNDS, redirectTo: openRefunds },
  { path: PAGES.WU_TRANSACTIONS_FILTER, component: PayFilterOperationsComponent },
  {
    path: PAGES.WU_TRANSACTION_DETAILS,
    component: PayWuTransactionDetailsComponent,
    canActivate: details,
  },
  {
    path: PAGES.WU_TRANSACTION_REFUND,
    component: PayWuTransactionRefundComponent,
    canActivate: details,
  },
  {
    path: PAGES.WU_TRANSACTION_REFUND_DETAILS,
    component: PayWuTransactionRefundDetailsComponent,
    canActivate: request('refund'),
  },
  {
    path: PAGES.WU_TRANSACTION_AMEND,
    component: PayWuTransactionAmend,
    canActivate: details,
  },
  {
    path: PAGES.WU_TRANSACTION_UPDATE_DETAILS,
    component: PayWuTransactionUpdateDetailsComponent,
    canActivate: request('update'),
  },
  { path: PAGES.DIRECT_TRANSACTIONS_FILTER, component: OrvexDirectTransactionsFilterComponent },
];
