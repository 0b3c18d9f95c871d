import { NgModule } from '@angular/core';
import { RouterModule, Routes } from '@angular/router';
import { PAGES } from '../pay-utility/constants/pay-routing-enums';
import { AddBalanceCardsManagesComponent } from './add-balance-cards-manages/add-balance-cards-manages.component';
import { ContactUsComponent } from './contact-us/contact-us.component';
import { PayFAQsComponent } from './pay-faqs/pay-faqs.component';
import { PayMenuComponent } from './pay-menu/pay-menu.component';

const routes: Routes = [
  { path: '', pathMatch: 'full', component: PayMenuComponent },
  { path: PAGES.CONTACT_US, component: ContactUsComponent },
  { path: PAGES.ADD_BALANCE_CARD_MANAGE, component: AddBalanceCardsManagesComponent },
  { path: PAGES.FAQS, component: PayFAQsComponent },
];

@NgModule({ imports: [RouterModule.forChild(routes)], exports: [RouterModule] })
export class PayMenuRoutingModule {}
