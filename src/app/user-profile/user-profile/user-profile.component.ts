import { Component, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { Biometrics, LocaleService, whenDone } from '@quorvin-mobile/utility';
import { LOCALSTORAGEENUM } from '../../pay-shared/enums/local-storage.keys.enum';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { storedText } from '../../pay-shared/services/stored-text';
import { address, PAGES } from '../../pay-utility/constants/pay-routing-enums';
import { UserProfileData } from '../services/user-profile-data';

/** Who the customer is, what the bank still needs to know, and the customer's settings. */
@Component({
  selector: 'orva-userInfo',
  standalone: false,
  templateUrl: './user-profile.component.html',
  styleUrl: './user-profile.component.scss',
})
export class UserProfileComponent {
  private readonly locale = inject(LocaleService);
  private readonly router = inject(Router);
  protected readonly profile = inject(UserProfileData);

  protected readonly hasBiometrics = inject(Biometrics).exist;
  protected readonly vat = address(PAGES.VAT);
  protected readonly img = storedText(LOCALSTORAGEENUM.PROFILE_PHOTO);
  protected readonly user = inject(PaySharedDataService).userInfo;
  protected readonly name = inject(PaySharedDataService).shortName;
  protected readonly forms = [
    {
      path: PAGES.USER_PROFILE_UPDATE_INFO,
      title: 'UserProfile.PersonalData',
      isComplete: this.profile.accountBasicInfoCompleted_KYC,
      complete: 'UserProfile.completed',
      missing: 'UserProfile.UpdateData',
    },
    {
      path: PAGES.USER_PROFILE_NATIONAL_ADDRESS,
      title: 'UserProfile.checkID',
      isComplete: this.profile.nationalAddressComplete,
      complete: 'UserProfile.Complateinfo',
      missing: 'UserProfile.missing_national_address',
    },
  ];

  protected readonly showLanguages = signal(false);

  constructor() {
    // The forms that open from here are screens of their own.
    this.profile.viewAsSteps.set(false);
    this.profile.fillData();
  }

  /** The new language stays on the phone, whatever the bank answers. */
  protected async changeLang(language: string): Promise<void> {
    if (!(await this.locale.changeLanguage(language))) return;
    this.profile
      .UpdateLanguage()
      .subscribe(whenDone(() => void this.router.navigateByUrl(address(PAGES.HOME))));
  }
}
