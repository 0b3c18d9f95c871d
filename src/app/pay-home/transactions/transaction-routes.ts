import { inject } from '@angular/core';
import { Routes } from '@angular/router';
import { needs } from '../../guards';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { PayTrxsService } from '../services/pay-trxs.service';

const transactionOpened = needs(
  () => inject(PayTrxsService).transactionDetails(),
  address(PAGES.HOME, PAGES.ALL_TRXS),
);

/** Loaded when they are needed, so that the dashboard comes sooner. */
export const transactionRoutes: Routes = [
  {
    path: PAGES.ALL_TRXS,
    loadComponent: () =>
      import('./transaction-list/transaction-list.component').then(
        (m) => m.TransactionListComponent,
      ),
  },
  {
    path: PAGES.ALL_TRXS_FILTER,
    loadComponent: () =>
      import('./transactions-filter/transactions-filter.component').then(
        (m) => m.TransactionsFilterComponent,
      ),
  },
  {
    path: PAGES.TRXS_DETAILS,
    canActivate: [transactionOpened],
    loadComponent: () =>
      import('./transaction-details/transaction-details.component').then(
        (m) => m.TrxDetailsComponent,
      ),
  },
  {
    path: PAGES.RECEIVED_GIFT,
    canActivate: [transactionOpened],
    loadComponent: () =>
      import('./received-gift/received-gift.component').then((m) => m.PayReceivedGiftComponent),
  },
];
