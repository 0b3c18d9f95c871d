import { Component, inject } from '@angular/core';
import { DeviceService, RouteService } from '@quorvin-mobile/utility';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { PayCardService } from '../services/pay-card.service';

/** The new card, for a first look at it. */
@Component({
  selector: 'pay-cardsummary',
  standalone: false,
  templateUrl: './pay-cardsummary.component.html',
})
export class PayCardSummaryComponent {
  private readonly route = inject(RouteService);
  protected readonly card = inject(PayCardService).validCard;
  protected readonly isIOS = inject(DeviceService).isIOS();

  protected goToHomePage(): void {
    this.route.returnTo(address(PAGES.HOME, PAGES.HOME));
  }
}
