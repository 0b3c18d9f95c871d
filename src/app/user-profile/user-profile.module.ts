import { inject, NgModule } from '@angular/core';
import { HomeService } from '../pay-home/services/home.service';
import { UserProfileRoutingModule } from './user-profile-routing.module';

@NgModule({ imports: [UserProfileRoutingModule] })
export class UserProfileModule {
  constructor() {
    // After a reload in a browser nobody has asked the bank for the wallet yet.
    const home = inject(HomeService);
    if (home.availableBalance() === undefined) home.getWalletDetailsData(false);
  }
}
