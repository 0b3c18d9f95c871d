import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { PAGES } from '../pay-utility/constants/pay-routing-enums';
import { PayContactsListComponent } from './components/pay-contacts-list/pay-contacts-list.component';

const routes: Routes = [{ path: PAGES.CONTACTS_LIST, component: PayContactsListComponent }];

/** The screens that several features open. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export default class PaySharedRoutingModule {}
