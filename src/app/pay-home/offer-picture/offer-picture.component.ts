import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { LocaleService } from '@quorvin-mobile/utility';
import { Offer } from '../services/offers.service';

/** The shop's own picture, in the customer's language. Its place is kept, with the title when it never comes. */
@Component({
  selector: 'orva-offer-picture',
  template: `
    @if (isMissing()) {
      <p>{{ picture().title }}</p>
    } @else {
      <img [src]="picture().address" [alt]="picture().title" (error)="isMissing.set(true)" />
    }
  `,
  styles: `
    :host {
      display: block;
      border-radius: inherit;
    }

    img,
    p {
      display: grid;
      place-items: center;
      inline-size: 100%;
      aspect-ratio: 2;
      object-fit: cover;
      background: var(--surface-quiet);
      border-radius: inherit;
    }

    p {
      padding: var(--space-4);
      font: var(--type-title);
      text-align: center;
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
  protected readonly isMissing = linkedSignal({ source: this.picture, computation: () => false });
}
