import {
  booleanAttribute,
  Component,
  computed,
  inject,
  input,
  OnInit,
  output,
} from '@angular/core';
import { Router } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import {
  BottomOverlayComponent,
  CopyButtonComponent,
  IconComponent,
  IconName,
} from '@quorvin-mobile/ui';
import { DeviceService, whenAnswered } from '@quorvin-mobile/utility';
import { SavedCardsService } from '../../../pay-add-balance/service/saved-cards.service';
import { BevolaService } from '../../../pay-bevola/services/bevola.service';
import { address, PAGES } from '../../../pay-utility/constants/pay-routing-enums';
import { WALLET_TIRES_ENUM } from '../../enums/wallet-tires.enum';
import { BalanceService } from '../../services/balance.service';
import { PaySharedDataService } from '../../services/pay-shared-data.service';

type Way = {
  icon: IconName;
  label: string;
  /** Small below the label. */
  note?: string;
  /** The note can be copied. */
  copies?: boolean;
  leadsTo: string;
  isOpen?: boolean;
};

const TIERS: string[] = Object.values(WALLET_TIRES_ENUM);

/** The ways to bring money into the wallet. */
@Component({
  selector: 'orva-add-balance-sheet',
  imports: [BottomOverlayComponent, CopyButtonComponent, IconComponent, TranslatePipe],
  templateUrl: './add-balance-sheet.component.html',
  styleUrl: './add-balance-sheet.component.scss',
})
export class AddBalanceSheetComponent implements OnInit {
  private readonly router = inject(Router);
  private readonly cards = inject(SavedCardsService);
  private readonly viban = inject(BalanceService).viban;
  private readonly wallet = inject(PaySharedDataService).walletInfo;
  private readonly hasPoints = inject(BevolaService).isActive;
  private readonly isIOSPlatform = inject(DeviceService).isIOS();

  /** Opens and closes the sheet. */
  readonly show = input(false, { transform: booleanAttribute });
  /** Over a payment that has begun, in place of the dashboard. */
  readonly duringPayment = input(false, { transform: booleanAttribute });
  readonly closed = output();

  protected readonly ways = computed(() => {
    const tier = this.wallet().walletTier ?? '';
    const ways: Way[] = [
      {
        icon: 'face',
        label: 'Add_Balance.apple-pay',
        leadsTo: address(PAGES.ADDBALANCE, PAGES.APPLEPAY_ADD),
        isOpen: this.isIOSPlatform,
      },
      {
        icon: 'card',
        label: 'Add_Balance.cards',
        // Without saved cards there is nothing to choose from.
        leadsTo: address(
          PAGES.ADDBALANCE,
          this.cards.list()?.length ? PAGES.APPLEPAY_SAVED_CARDS : PAGES.HYPERPAY_ADD,
        ),
      },
      {
        icon: 'bank',
        label: 'Add_Balance.local-bank',
        note: this.viban(),
        copies: !this.duringPayment(),
        leadsTo: address(PAGES.ADDBALANCE, PAGES.IBANMETHOD),
      },
      {
        icon: 'offers',
        label: 'Home.balance.bevola',
        leadsTo: address(PAGES.BEVOLA),
        isOpen: this.hasPoints() && !this.duringPayment(),
      },
      {
        icon: 'mark',
        label: 'Add_Balance.orva-account',
        note: 'Add_Balance.orva-account-link',
        leadsTo: address(PAGES.ADDBALANCE, PAGES.QUORVIN_ACCOUNT_METHOD),
        isOpen: this.duringPayment() && !TIERS.includes(tier),
      },
    ];
    return ways.filter(({ isOpen = true }) => isOpen);
  });

  /** The dashboard has asked for the cards at each visit; a payment may have begun without it. */
  ngOnInit(): void {
    if (this.duringPayment()) this.cards.getSavedCards().subscribe(whenAnswered());
  }

  protected open({ leadsTo }: Way): void {
    void this.router.navigateByUrl(leadsTo);
  }
}
