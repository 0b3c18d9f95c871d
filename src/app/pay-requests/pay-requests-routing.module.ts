import { inject, NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { needs } from '../guards';
import { address, PAGES } from '../pay-utility/constants/pay-routing-enums';
import { RequestConfirmComponent } from './request-confirm/request-confirm.component';
import { RequestDetailsComponent } from './request-details/request-details.component';
import { RequestResultsComponent } from './request-results/request-results.component';
import { RequestsFilterComponent } from './requests-filter/requests-filter.component';
import { RequestsTabsComponent } from './requests-tabs/requests-tabs.component';
import { canBePaid, RequestAnswerService } from './services/request-answer.service';
import { RequestsManagerService, TABS } from './services/requests-manager.service';

const LIST = address(PAGES.REQUESTS);

function openOutgoing(): string {
  inject(RequestsManagerService).currentTab.set(TABS.OUTGOING_REQS);
  return LIST;
}

@NgModule({
  imports: [
    RouterModule.forChild([
      { path: '', component: RequestsTabsComponent },
      // For whoever comes from a page that has ended: the list's own address doesn't name the tab.
      { path: PAGES.OUTGOING_REQUESTS, redirectTo: openOutgoing },
      { path: PAGES.REQUESTS_FILTER, component: RequestsFilterComponent },
      {
        path: PAGES.REQUESTS_DETAILS,
        component: RequestDetailsComponent,
        canActivate: [needs(() => inject(RequestsManagerService).currentReq(), LIST)],
      },
      {
        path: PAGES.REQUESTS_CONFIRM,
        component: RequestConfirmComponent,
        canActivate: [needs(() => canBePaid(inject(RequestsManagerService).currentReq()), LIST)],
      },
      {
        path: PAGES.REQUESTS_RESULTS,
        component: RequestResultsComponent,
        canActivate: [
          needs(() => inject(RequestAnswerService).receipt(), address(PAGES.HOME, PAGES.HOME)),
        ],
      },
    ]),
  ],
  exports: [RouterModule],
})
export class PayRequestsRoutingModule {}
