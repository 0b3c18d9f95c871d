import { Component, computed, inject } from '@angular/core';
import { Router, RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent, IconName } from '@quorvin-mobile/ui';
import { StoreService } from '../../../pay-marketplace-store/services/store.service';
import { address, PAGES } from '../../../pay-utility/constants/pay-routing-enums';

/** The title names the label, and is the word that marks an address as the item's own. */
type FooterItem = { title: string; icon: IconName; link: string };

const MENU: FooterItem = { title: 'menu', icon: 'menu', link: address(PAGES.MENU) };
const CARDS: FooterItem = { title: 'cards', icon: 'card', link: address(PAGES.CARDS) };
const HOME: FooterItem = { title: 'home', icon: 'home', link: address(PAGES.HOME) };
const STORE: FooterItem = { title: 'store', icon: 'store', link: address(PAGES.STORE) };
const ATM: FooterItem = {
  title: 'atm-services',
  icon: 'atm',
  link: address(PAGES.ATM_SERVICES, PAGES.CASH_WITHDRAWAL),
};
const OFFERS: FooterItem = {
  title: 'offers',
  icon: 'offers',
  link: address(PAGES.HOME, PAGES.OFFERS_LIST),
};

/** The bottom navigation. */
@Component({
  selector: 'pay-footer',
  imports: [IconComponent, RouterLink, TranslatePipe],
  templateUrl: './pay-footer.component.html',
  styles: ':host { display: contents; }',
})
export class FooterComponent {
  private readonly router = inject(Router);
  private readonly store = inject(StoreService);
  private readonly arrived = this.router.lastSuccessfulNavigation;

  protected readonly footerItems = computed<FooterItem[]>(() =>
    this.store.isActiveMArketPlace()
      ? [MENU, CARDS, HOME, STORE, ATM]
      : [MENU, CARDS, HOME, ATM, OFFERS],
  );
  /** As it was asked for, before any redirect. */
  private readonly address = computed(() =>
    String((this.router.currentNavigation() ?? this.arrived())?.extractedUrl ?? ''),
  );

  constructor() {
    this.store.requireMarketPlace();
  }

  protected isCurrent({ title }: FooterItem): boolean {
    const address = this.address();
    return address.includes(title) && !(title === HOME.title && address.startsWith('/home/offers'));
  }
}
