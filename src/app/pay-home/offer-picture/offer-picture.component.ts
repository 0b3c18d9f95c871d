import { Component, computed, inject, input } from '@angular/core';
import { LocaleService } from '@quorvin-mobile/utility';
import { Offer } from '../services/offers.service';

/** The shop's own picture, in the customer's language. Its place is kept until it is there. */
@Component({
  selector: 'orva-offer-picture',
  template: `<img [src]="picture().address" [alt]="picture().title" />`,
  styles: `
    :host {
      display: block;
      border-radius: inherit;
    }

    img {
      display: block;
      inline-size: 100%;
      aspect-ratio: 2;
      object-fit: cover;
      background: var(--surface-quiet);
      border-radius: inherit;
    }
  `,
})
export class OfferPictureComponent {
  private readonly isArabic = inject(LocaleService).isArabic;
  readonly offer = input.required<Offer>();
  protected readonly picture = computed(() => {
    const { imageUrlAr, imageUrlEn, titleAr, titleEn } = this.offer();
    return this.isArabic()
      ? { address: imageUrlAr, title: titleAr }
      : { address: imageUrlEn, title: titleEn };
  });
}
