import { inject } from '@angular/core';
import { Routes } from '@angular/router';
import { needs } from '../guards';
import { address, PAGES } from '../pay-utility/constants/pay-routing-enums';
import { PayFilterOperationsComponent } from './pay-filter-operations/pay-filter-operations.component';
import { OrvexDirectTransactionsFilterComponent } from './pay-orvex-direct-transactions-filter/orvex-direct-transactions-filter.component';
import { PayWuTransactionAmend } from './pay-wu-transaction-amend/pay-wu-transaction-amend.component';
import { PayWuTransactionDetailsComponent } from './pay-wu-transaction-details/pay-wu-transaction-details.component';
import { PayWuTransactionRefundDetailsComponent } from './pay-wu-transaction-refund-details/pay-wu-transaction-refund-details.component';
import { PayWuTransactionRefundComponent } from './pay-wu-transaction-refund/pay-wu-transaction-refund.component';
import { PayWuTransactionUpdateDetailsComponent } from './pay-wu-transaction-update-details/pay-wu-transaction-update-details.component';
import { PayWuTransactionsComponent } from './pay-wu-transactions/pay-wu-transactions.component';
import { PayInternationalTransfersService } from './services/pay-international-transfers.service';

const WU_LIST = address(PAGES.INTERNATIONAL_TRANSFERS, PAGES.WU_TRANSACTIONS);

/** Past transfers through both networks. Nearly all of these screens live from their address. */
export const pastTransferRoutes: Routes = [
  { path: PAGES.WU_TRANSACTIONS, component: PayWuTransactionsComponent },
  { path: PAGES.WU_TRANSACTIONS_FILTER, component: PayFilterOperationsComponent },
  {
    path: PAGES.WU_TRANSACTION_DETAILS,
    component: PayWuTransactionDetailsComponent,
    canActivate: [
      // An older step in the history may speak of another transfer than the one that is kept.
      needs(
        ({ queryParams }) =>
          inject(PayInternationalTransfersService).selectedTransacionDetails()?.mtcn ===
          queryParams['id'],
        WU_LIST,
      ),
    ],
  },
  { path: PAGES.WU_TRANSACTION_REFUND, component: PayWuTransactionRefundComponent },
  { path: PAGES.WU_TRANSACTION_REFUND_DETAILS, component: PayWuTransactionRefundDetailsComponent },
  { path: PAGES.WU_TRANSACTION_AMEND, component: PayWuTransactionAmend },
  { path: PAGES.WU_TRANSACTION_UPDATE_DETAILS, component: PayWuTransactionUpdateDetailsComponent },
  { path: PAGES.DIRECT_TRANSACTIONS_FILTER, component: OrvexDirectTransactionsFilterComponent },
];
