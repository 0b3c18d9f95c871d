import { Component, inject, output, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent } from '@quorvin-mobile/ui';
import { AmountPipe } from '@quorvin-mobile/utility';
import { HomeService } from '../../../pay-home/services/home.service';
import { PaySharedLocalStorageService } from '../../pay-shared-localstorage.service';
import { BalanceService } from '../../services/balance.service';

const SHOW_BALANCE = 'showBalance';

/** The customer's money, which can be hidden from whoever looks over the shoulder. */
@Component({
  selector: 'orva-balance',
  imports: [AmountPipe, IconComponent, TranslatePipe],
  templateUrl: './balance.component.html',
  styleUrl: './balance.component.scss',
})
export class BalanceComponent {
  private readonly storage = inject(PaySharedLocalStorageService);
  protected readonly home = inject(HomeService);
  protected readonly balance = inject(BalanceService);
  protected readonly isShown = signal((this.storage.getValue(SHOW_BALANCE) || 'true') === 'true');
  /** The customer wants to top up. */
  readonly add = output();

  protected toggle(): void {
    this.isShown.update((shown) => !shown);
    this.storage.setValue(SHOW_BALANCE, String(this.isShown()));
  }
}
