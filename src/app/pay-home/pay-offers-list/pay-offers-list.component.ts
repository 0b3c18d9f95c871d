import { Component, inject } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { LocaleService, payload } from '@quorvin-mobile/utility';
import { map } from 'rxjs';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { PayOffersService } from '../services/offers.service';

/** All offers, as their pictures. */
@Component({
  selector: 'orva-pay-offers',
  standalone: false,
  templateUrl: './pay-offers-list.component.html',
  styleUrl: './pay-offers-list.component.scss',
})
export class PayOffersListComponent {
  private readonly service = inject(PayOffersService);
  protected readonly isArabic = inject(LocaleService).isArabic;
  protected readonly details = address(PAGES.HOME, PAGES.OFFERS_DETAILS);
  protected readonly offers = rxResource({
    stream: () =>
      this.service.callOffers(false).pipe(
        payload(),
        map((answer) => answer?.offers ?? []),
      ),
  });
}
