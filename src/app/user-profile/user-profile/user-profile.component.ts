import {
  ChangeDetectorRef,
  Component,
  computed,
  inject,
  linkedSignal,
  signal,
} from '@angular/core';
import { Router } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import { AlertService, PayAlertService } from '@quorvin-mobile/ui';
import {
  Biometrics,
  DEBUG_LOG,
  LocaleService,
  openBiometricSettings,
  succeeded,
} from '@quorvin-mobile/utility';
import { finalize } from 'rxjs';
import { HomeService } from '../../pay-home/services/home.service';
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
  private readonly shared = inject(PaySharedDataService);
  private readonly home = inject(HomeService);
  private readonly locale = inject(LocaleService);
  private readonly translate = inject(TranslateService);
  private readonly router = inject(Router);
  private readonly biometrics = inject(Biometrics);
  private readonly toasts = inject(PayAlertService);
  private readonly dialogs = inject(AlertService);
  private readonly log = inject(DEBUG_LOG);
  private readonly view = inject(ChangeDetectorRef);
  protected readonly profile = inject(UserProfileData);

  protected readonly vat = address(PAGES.VAT);
  protected readonly img = storedText(LOCALSTORAGEENUM.PROFILE_PHOTO);
  protected readonly user = this.shared.userInfo;
  protected readonly name = computed(() =>
    [this.user().firstName, this.user().fatherName].filter(Boolean).join(' '),
  );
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
  protected readonly canUseBiometric = signal(false);
  private readonly storedBiometricOn = computed(() => !!this.shared.payAppVars().isBiometricOn);
  /** Where the switch stands: ahead of the stored setting until the bank has answered. */
  protected readonly isBiometricOn = linkedSignal(this.storedBiometricOn);

  constructor() {
    // The forms that open from here are screens of their own.
    this.profile.viewAsSteps.set(false);
    this.profile.fillData();
    void this.biometrics.isAvailable().then((available) => this.canUseBiometric.set(available));
  }

  /** The new language stays on the phone, whatever the bank answers. */
  protected changeLang(language: string): void {
    this.locale.changeLanguage(language);
    this.profile.UpdateLanguage().subscribe({
      next: (reply) => {
        if (succeeded(reply)) void this.router.navigateByUrl(address(PAGES.HOME));
      },
      error: () => undefined,
    });
  }

  protected async fromChange(isOn: boolean): Promise<void> {
    this.isBiometricOn.set(isOn);
    // The switch moves by itself; once drawn at its new place it can be put back.
    this.view.detectChanges();
    if (!isOn || (await this.biometrics.isAvailable())) {
      this.toggleBiometric(isOn);
    } else {
      this.putBack();
      this.offerSettings();
    }
  }

  protected goToSettings(): void {
    openBiometricSettings().catch(this.log);
  }

  private toggleBiometric(isOn: boolean): void {
    this.profile
      .updateBiometricStatus(isOn)
      .pipe(finalize(() => this.putBack()))
      .subscribe(() => {
        this.toasts.success(this.text('EDIT_BIOMETRIC_SUCCESS'), { autoClose: true });
        this.home.getWalletDetailsData(false);
      });
  }

  /** What the bank has not taken is not shown as changed. */
  private putBack(): void {
    this.isBiometricOn.set(this.storedBiometricOn());
  }

  private offerSettings(): void {
    const [message, title, settings, cancel] = [
      'BIOMETRIC_NOT_ENROLLED',
      'no_biometric_data',
      'go_to_settings',
      'cancel',
    ].map((key) => this.text(key));
    this.dialogs.showAlert(message, title, settings, cancel).subscribe((answer) => {
      if (answer === 'accepted') this.goToSettings();
    });
  }

  private text(key: string): string {
    return this.translate.instant(`UserProfile.${key}`) as string;
  }
}
