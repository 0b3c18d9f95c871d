import {
  ChangeDetectorRef,
  Component,
  computed,
  inject,
  linkedSignal,
  signal,
} from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { PayAlertService } from '@quorvin-mobile/ui';
import { Biometrics, DEBUG_LOG, openPhoneSettings } from '@quorvin-mobile/utility';
import { finalize } from 'rxjs';
import { HomeService } from '../../pay-home/services/home.service';
import { CustomerMessages } from '../../pay-shared/services/customer-messages.service';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { UserProfileData } from '../services/user-profile-data';

/** The login by fingerprint or face, on or off; on a phone that knows neither, the way to its settings. */
@Component({
  selector: 'pay-biometric-setting',
  standalone: false,
  templateUrl: './biometric-setting.component.html',
})
export class BiometricSettingComponent {
  private readonly profile = inject(UserProfileData);
  private readonly home = inject(HomeService);
  private readonly biometrics = inject(Biometrics);
  private readonly toasts = inject(PayAlertService);
  private readonly messages = inject(CustomerMessages);
  private readonly translate = inject(TranslateService);
  private readonly log = inject(DEBUG_LOG);
  private readonly view = inject(ChangeDetectorRef);
  private readonly payAppVars = inject(PaySharedDataService).payAppVars;

  /** Unset until the phone has answered: nobody reads for a moment that it knows no finger. */
  protected readonly canUseBiometric = signal<boolean | undefined>(undefined);
  private readonly inForce = computed(() => !!this.payAppVars().isBiometricOn);
  /** Where the switch stands: ahead of what is in force until the bank has answered. */
  protected readonly isBiometricOn = linkedSignal(this.inForce);

  constructor() {
    void this.biometrics.isAvailable().then((available) => this.canUseBiometric.set(available));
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
    openPhoneSettings('biometrics').catch(this.log);
  }

  private toggleBiometric(isOn: boolean): void {
    this.profile
      .updateBiometricStatus(isOn)
      .pipe(finalize(() => this.putBack()))
      .subscribe(() => {
        const saved = this.translate.instant('UserProfile.EDIT_BIOMETRIC_SUCCESS') as string;
        this.toasts.success(saved, { autoClose: true });
        this.home.getWalletDetailsData(false);
      });
  }

  private putBack(): void {
    this.isBiometricOn.set(this.inForce());
  }

  private offerSettings(): void {
    const question = {
      message: 'UserProfile.BIOMETRIC_NOT_ENROLLED',
      title: 'UserProfile.no_biometric_data',
      yes: 'UserProfile.go_to_settings',
      no: 'UserProfile.cancel',
    };
    this.messages.ask(question).subscribe((answer) => {
      if (answer === 'accepted') this.goToSettings();
    });
  }
}
