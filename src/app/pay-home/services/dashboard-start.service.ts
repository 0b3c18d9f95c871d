import { inject, Service } from '@angular/core';
import { DEBUG_LOG, IN_BACKGROUND, registerForPush, whenAnswered } from '@quorvin-mobile/utility';
import { tap } from 'rxjs';
import { environment } from '../../../environments/environment';
import {
  HyperPayAddBalanceService,
  isCharging,
} from '../../pay-add-balance/service/hyper-pay-add-balance.service';
import { SavedCardsService } from '../../pay-add-balance/service/saved-cards.service';
import { BevolaService } from '../../pay-bevola/services/bevola.service';
import { StoreService } from '../../pay-marketplace-store/services/store.service';
import { RequestsService } from '../../pay-requests/services/requests.service';
import { PAY_THEMES } from '../../pay-shared/enums/pay-themes.enum';
import { PayContactsListService } from '../../pay-shared/services/pay-contacts-list.service';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { ThemeService } from '../../pay-shared/services/theme.service';
import { UserProfileData } from '../../user-profile/services/user-profile-data';
import { HomeService } from './home.service';
import { PayOffersService } from './offers.service';
import { PayTrxsService } from './pay-trxs.service';

/** What every visit of the dashboard asks the bank for: no answer waits for another. */
@Service()
export class DashboardStartService {
  private readonly log = inject(DEBUG_LOG);
  private readonly shared = inject(PaySharedDataService);
  private readonly home = inject(HomeService);
  private readonly profile = inject(UserProfileData);
  private readonly market = inject(StoreService);
  private readonly theme = inject(ThemeService);
  private readonly cards = inject(HyperPayAddBalanceService);
  private readonly savedCards = inject(SavedCardsService);
  private readonly requests = inject(RequestsService);
  private readonly offers = inject(PayOffersService);
  private readonly points = inject(BevolaService);
  private readonly trxs = inject(PayTrxsService);
  private readonly picker = inject(PayContactsListService);
  private readonly others = [
    () => this.market.checkMarketPlace(),
    () => this.profile.UpdateLanguage(IN_BACKGROUND).subscribe(whenAnswered()),
    () => this.checkActiveTheme(),
    () => this.getSavedCards(),
    () => this.offers.refreshHomeOffers(),
    () => this.checkAddBalanceStatus(),
    () => this.points.checkBevola(),
    () => void registerForPush(environment).catch(this.log),
  ];

  open(): void {
    // A screen that was left while typing may have hidden the navigation.
    this.shared.showFooter.set(false);
    this.picker.beneficiaries.set([]);
    this.trxs.currentFilters.set({});
    // First: a browser asks only a few questions at a time, and the balance is what the customer looks for.
    this.home.getWalletDetailsData(true);
    this.home.closeGate();
    // Each in a step of its own: all at once they hold up a slow phone, which has the screen to draw.
    for (const ask of this.others) setTimeout(ask);
  }

  private checkActiveTheme(): void {
    this.home.checkActiveTheme().subscribe(
      whenAnswered(({ response }) => {
        if (response) this.theme.apply(PAY_THEMES[response.isActive ? 'FOUNDING' : 'DEFAULT']);
      }),
    );
  }

  private getSavedCards(): void {
    this.savedCards
      .getSavedCards()
      .subscribe(whenAnswered(() => this.requests.getPendingRequests()));
  }

  /** A stored check-out is the only trace of a card payment that never came to its result. */
  private checkAddBalanceStatus(): void {
    for (const checkOut of this.cards.pending)
      this.cards
        .paymentStatus(checkOut, { spinEnabled: false })
        // The card form went with its page, and the balance is still the one before the payment.
        .pipe(
          tap({ error: (failure) => isCharging(failure) && this.cards.tellUnknown([checkOut]) }),
        )
        .subscribe(
          whenAnswered(({ isPaid }) => {
            // The balance that is on show, or on its way, may be the one before it.
            if (isPaid) this.home.getWalletDetailsData(true);
          }),
        );
  }
}
