import { inject } from '@angular/core';
import { CanActivateFn, ParamMap, Router } from '@angular/router';
import { map } from 'rxjs';
import { needs } from '../guards';
import { address, PAGES } from '../pay-utility/constants/pay-routing-enums';
import { PayCardListService } from './services/pay-card-list.service';
import { PayCardService } from './services/pay-card.service';

const CARDS = address(PAGES.CARDS);

/** The way in, which has nothing to show: asks for the cards, and leads to the valid one or to a new one. */
export const leadToCard: CanActivateFn = () => {
  const router = inject(Router);
  const cards = inject(PayCardService);
  return inject(PayCardListService)
    .callCardListService()
    .pipe(
      map((isKnown) => {
        if (cards.validCard()) return router.parseUrl(address(PAGES.CARDS, PAGES.CARDLIST));
        if (isKnown) return router.parseUrl(address(PAGES.CARDS, PAGES.ISSUECARD));
        // The customer stays, unless this is the first screen or one that works with the missing list.
        const mayStay = !!cards.cards() || !router.url.startsWith(CARDS);
        return router.navigated && mayStay ? false : router.parseUrl(address(PAGES.HOME));
      }),
    );
};

export const needsCards = needs(() => inject(PayCardService).cards(), CARDS);
export const needsValidCard = needs(() => inject(PayCardService).validCard(), CARDS);
export const needsNoCard = needs(() => inject(PayCardService).mayIssue(), CARDS);

/** The card that gets a new PIN. Without one the PIN is that of a new card. */
export const cardOfNewPin = (params: ParamMap): string | null =>
  params.get('resetPin') === 'true' ? params.get('cardIndex') : null;

export const needsCardForPin: CanActivateFn = (route, state) =>
  !!cardOfNewPin(route.queryParamMap) || needsNoCard(route, state);
