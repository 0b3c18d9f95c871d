import { inject, NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { needs } from '../guards';
import { address, PAGES } from '../pay-utility/constants/pay-routing-enums';
import { PayContactsListComponent } from './components/pay-contacts-list/pay-contacts-list.component';
import { PayContactsListService } from './services/pay-contacts-list.service';

const routes: Routes = [
  {
    path: PAGES.CONTACTS_LIST,
    component: PayContactsListComponent,
    canActivate: [
      needs(() => inject(PayContactsListService).page(), address(PAGES.HOME, PAGES.HOME)),
    ],
  },
];

/** The screens that several features open. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export default class PaySharedRoutingModule {}
