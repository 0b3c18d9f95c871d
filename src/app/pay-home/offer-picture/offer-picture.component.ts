import { Component, inject, input } from '@angular/core';
import { PictureComponent } from '@quorvin-mobile/ui';
import { LocaleService } from '@quorvin-mobile/utility';
import { Offer } from '../services/offers.service';

/** The shop's own picture, in the customer's language. */
@Component({
  selector: 'orva-offer-picture',
  imports: [PictureComponent],
  template: `
    @let shown = offer();
    @if (isArabic()) {
      <qo-picture [src]="shown.imageUrlAr" [alt]="shown.titleAr" />
    } @else {
      <qo-picture [src]="shown.imageUrlEn" [alt]="shown.titleEn" />
    }
  `,
  styles: `
    :host {
      display: block;
      border-radius: inherit;
    }
  `,
})
export class OfferPictureComponent {
  protected readonly isArabic = inject(LocaleService).isArabic;
  readonly offer = input.required<Offer>();
}
