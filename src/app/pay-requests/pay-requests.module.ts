import { inject, NgModule } from '@angular/core';
import { DeviceService } from '@quorvin-mobile/utility';
import { AvatarComponent } from '../pay-shared/components/avatar/avatar.component';
import { PaySharedModule } from '../pay-shared/pay-shared.module';
import { ContactsService } from '../pay-shared/services/contacts.service';
import { PayRequestsRoutingModule } from './pay-requests-routing.module';
import { RequestConfirmComponent } from './request-confirm/request-confirm.component';
import { RequestDetailsComponent } from './request-details/request-details.component';
import { RequestResultsComponent } from './request-results/request-results.component';
import { RequestsFilterComponent } from './requests-filter/requests-filter.component';
import { RequestRowComponent } from './requests-tabs/request-row.component';
import { RequestsTabsComponent } from './requests-tabs/requests-tabs.component';

@NgModule({
  declarations: [
    RequestConfirmComponent,
    RequestDetailsComponent,
    RequestResultsComponent,
    RequestRowComponent,
    RequestsFilterComponent,
    RequestsTabsComponent,
  ],
  imports: [AvatarComponent, PayRequestsRoutingModule, PaySharedModule],
})
export default class PayRequestsModule {
  constructor() {
    // The menu does this on the way here, but not after a reload. A phone would ask for the permission again.
    if (inject(DeviceService).isWeb()) void inject(ContactsService).importContacts();
  }
}
