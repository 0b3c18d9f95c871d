import { Component, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { OfferPictureComponent } from '../offer-picture/offer-picture.component';
import { Offer } from '../services/offers.service';

/** The latest offers as pictures that scroll sideways. */
@Component({
  selector: 'orva-offers-strip',
  imports: [OfferPictureComponent, RouterLink, TranslatePipe],
  templateUrl: './offers-strip.component.html',
  styleUrl: './offers-strip.component.scss',
})
export class OffersStripComponent {
  /** Nothing while they are loading. */
  readonly offers = input.required<Offer[] | null | undefined>();
  protected readonly list = address(PAGES.HOME, PAGES.OFFERS_LIST);
  protected readonly details = address(PAGES.HOME, PAGES.OFFERS_DETAILS);
}
