import { inject, NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { needs } from '../guards';
import { PayContactsListService } from '../pay-shared/services/pay-contacts-list.service';
import { address, PAGES } from '../pay-utility/constants/pay-routing-enums';
import { SplitBillService } from './services/split-bill.service';
import { SplitBillConfirmComponent } from './split-bill-confirm/split-bill-confirm.component';
import { SplitBillResultsComponent } from './split-bill-results/split-bill-results.component';
import { SplitBillComponent } from './split-bill/split-bill.component';

const TRANSACTIONS = address(PAGES.HOME, PAGES.ALL_TRXS);

@NgModule({
  imports: [
    RouterModule.forChild([
      {
        path: '',
        component: SplitBillComponent,
        canActivate: [
          needs(
            () =>
              inject(SplitBillService).trxDetails() &&
              inject(PayContactsListService).beneficiaries().length,
            TRANSACTIONS,
          ),
        ],
      },
      {
        path: PAGES.SPLIT_BILL_CONFIRM,
        component: SplitBillConfirmComponent,
        canActivate: [needs(() => inject(SplitBillService).submitContacts().length, TRANSACTIONS)],
      },
      {
        path: PAGES.SPLIT_BILL_RESULT,
        component: SplitBillResultsComponent,
        canActivate: [needs(() => inject(SplitBillService).receipt(), address(PAGES.HOME))],
      },
    ]),
  ],
  exports: [RouterModule],
})
export class SplitBillRoutingModule {}
