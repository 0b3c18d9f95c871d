import { Component, computed, inject, input, output } from '@angular/core';
import { Router } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { BottomOverlayComponent, IconButtonComponent, IconComponent } from '@quorvin-mobile/ui';
import { DeviceService } from '@quorvin-mobile/utility';
import { BevolaService } from '../../pay-bevola/services/bevola.service';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { HomeService } from '../services/home.service';

/** The ways to bring money into the wallet. */
@Component({
  selector: 'orva-add-balance-sheet',
  imports: [BottomOverlayComponent, IconButtonComponent, IconComponent, TranslatePipe],
  templateUrl: './add-balance-sheet.component.html',
  styles: '.copy { margin: -10px; }',
})
export class AddBalanceSheetComponent {
  private readonly router = inject(Router);
  protected readonly home = inject(HomeService);
  protected readonly hasPoints = inject(BevolaService).isActive;
  protected readonly isIOSPlatform = inject(DeviceService).isIOS();
  /** The list of saved cards leads on to a new one, also when it is empty. */
  protected readonly cardPage = computed(() =>
    this.home.savedCardsList() ? PAGES.APPLEPAY_SAVED_CARDS : PAGES.HYPERPAY_ADD,
  );
  protected readonly PAGES = PAGES;
  readonly show = input(false);
  readonly closed = output();

  protected open(...segments: string[]): void {
    void this.router.navigateByUrl(address(...segments));
  }
}
