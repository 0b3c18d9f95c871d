import { afterNextRender, Component, inject, signal } from '@angular/core';
import { everTrue } from '@quorvin-mobile/utility';
import { PayHelperService } from '../pay-shared/services/helper.service';
import { UserInformationDisclaimerService } from '../pay-shared/services/user-information-disclaimer.service';
import { DashboardStartService } from './services/dashboard-start.service';
import { PayOffersService } from './services/offers.service';
import { GIFT, ServiceTilesService, TILES } from './services/service-tiles.service';

/** The dashboard: what the customer sees after the login and returns to from everywhere. */
@Component({
  selector: 'orva-pay-home',
  standalone: false,
  templateUrl: './pay-home.component.html',
  styleUrl: './pay-home.component.scss',
})
export class PayHomeComponent {
  private readonly disclaimer = inject(UserInformationDisclaimerService);
  protected readonly tiles = inject(ServiceTilesService);
  protected readonly offersList = inject(PayOffersService).homeOffers;
  protected readonly addBalance = signal(false);
  protected readonly isSheetBuilt = everTrue(this.addBalance);
  protected readonly transferElements = TILES;
  protected readonly gift = GIFT;

  constructor() {
    inject(DashboardStartService).open();
    const helper = inject(PayHelperService);
    afterNextRender(() => helper.askOnDashboard());
  }

  protected showAddBalance(): void {
    if (this.disclaimer.passesGate()) this.addBalance.set(true);
  }
}
