import { Component, computed, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { LocaleService } from '@quorvin-mobile/utility';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { noteFirstLaunch, SIGN_UP } from '../first-launch';

/** Three slides on what the wallet does. "Skip" and "Start now" both lead to the sign-up. */
@Component({
  selector: 'orva-pay-onboarding',
  standalone: false,
  templateUrl: './pay-onboarding.component.html',
  styleUrl: './pay-onboarding.component.scss',
})
export class PayOnboardingComponent {
  private readonly locale = inject(LocaleService);
  private readonly router = inject(Router);
  private readonly images = inject(PaySharedDataService).activeThemeImgs;
  private readonly currentDate = new Date();

  protected readonly currentSlide = signal(0);
  protected readonly languageToChange = this.locale.otherLanguage;
  /** The slides keep their order when the language changes: the customer stands among them. */
  protected readonly order = this.locale.direction();
  protected readonly direction = this.locale.direction;
  protected readonly slides = computed(() => {
    const { slider1, slider2, slider3 } = this.images().onboarding;
    return [
      { image: slider1, title: 'Onboarding.title1', text: 'Onboarding.sub-title1' },
      { image: slider2, title: 'Onboarding.title2', text: 'Onboarding.sub-title2' },
      { image: slider3, title: 'Onboarding.title3', text: 'Onboarding.sub-title3' },
    ];
  });

  constructor() {
    noteFirstLaunch(this.currentDate);
  }

  protected changeLanguage(): void {
    void this.locale.changeLanguage(this.languageToChange());
  }

  protected moveToNextSlide(): void {
    this.currentSlide.update((slide) => slide + 1);
  }

  protected startNow(): void {
    localStorage.setItem('ONBOARDING_DONE', 'true');
    noteFirstLaunch(this.currentDate);
    localStorage.setItem('giftsNo', '[]');
    void this.router.navigateByUrl(SIGN_UP, { replaceUrl: true });
  }
}
