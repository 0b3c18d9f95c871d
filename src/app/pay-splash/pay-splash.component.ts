import { Component, DestroyRef, inject, Injector, OnInit, signal } from '@angular/core';
import { Router } from '@angular/router';
import { AGAIN_AFTER, loadsAnew } from '../missing-code';
import { PAY_THEMES } from '../pay-shared/enums/pay-themes.enum';
import { loginAddress } from '../pay-shared/services/login-address';
import { PaySharedDataService } from '../pay-shared/services/pay-shared-data.service';
import { address, PAGES } from '../pay-utility/constants/pay-routing-enums';

const SHOWN_FOR = 2000;
/** After this time the founding theme goes on with the pictures it has: a missing one must not hold the customer here. */
const LONGEST_WAIT = 3000;
const PICTURES = 4;

/** The first screen of every start. It leads to onboarding, login or sign-up. */
@Component({
  selector: 'pay-splash',
  standalone: false,
  templateUrl: './pay-splash.component.html',
  styleUrl: './pay-splash.component.scss',
})
export class PaySplashComponent implements OnInit {
  private readonly router = inject(Router);
  private readonly injector = inject(Injector);
  private readonly destroyed = inject(DestroyRef);
  private loadedImages = 0;
  private timer = 0;

  protected readonly founding = inject(PaySharedDataService).activeTheme() === PAY_THEMES.FOUNDING;
  protected readonly imagesLoaded = signal(false);

  ngOnInit(): void {
    this.destroyed.onDestroy(() => clearTimeout(this.timer));
    if (this.founding) this.timer = window.setTimeout(() => this.show(), LONGEST_WAIT);
    else this.show();
  }

  protected loaded(): void {
    if (++this.loadedImages === PICTURES && !this.imagesLoaded()) this.show();
  }

  private show(): void {
    clearTimeout(this.timer);
    this.imagesLoaded.set(true);
    this.timer = window.setTimeout(() => this.goToReg(), SHOWN_FOR);
  }

  private goToReg(): void {
    const known = localStorage.getItem('ONBOARDING_DONE');
    const next = known ? loginAddress() : address(PAGES.ONBOARDING);
    void this.router.navigateByUrl(next, { replaceUrl: true }).catch((error: unknown) => {
      // On a bad line its code was missed, and the texts may be missing, too: a new page brings all of them.
      this.timer = window.setInterval(() => void loadsAnew(this.injector), AGAIN_AFTER);
      throw error;
    });
  }
}
