import { Component, computed, inject } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { LocaleService, payload } from '@quorvin-mobile/utility';
import { map } from 'rxjs';
import { PayOffersService } from '../services/offers.service';

/** One offer with its terms. */
@Component({
  selector: 'orva-pay-offers',
  standalone: false,
  templateUrl: './pay-offers-details.component.html',
  styleUrl: './pay-offers-details.component.scss',
})
export class PayOffersDetailsComponent {
  private readonly service = inject(PayOffersService);
  private readonly id = inject(ActivatedRoute).snapshot.paramMap.get('id') ?? '';
  private readonly isArabic = inject(LocaleService).isArabic;
  protected readonly found = rxResource({
    stream: () =>
      this.service.callOffersDetails(this.id).pipe(
        payload(),
        map((answer) => answer?.offers?.[0] ?? null),
      ),
  });
  protected readonly offer = computed(() => {
    const offer = this.found.hasValue() && this.found.value();
    if (!offer) return undefined;
    const texts = this.isArabic()
      ? [offer.titleAr, offer.titleDetailsAr, offer.termsAr, offer.termsDetailsAr]
      : [offer.titleEn, offer.titleDetailsEn, offer.termsEn, offer.termsDetailsEn];
    const [title, details, terms, termsDetails] = texts;
    return { ...offer, title, details, terms, termsDetails };
  });
}
