import { inject, Service } from '@angular/core';
import { DEBUG_LOG, NativeStore, patch, PAYMENT_MARK, removePdfs } from '@quorvin-mobile/utility';
import { LOCALSTORAGEENUM } from '../../pay-shared/enums/local-storage.keys.enum';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';
import { SavedLoginService } from './saved-login.service';

const { APP_THEME, BIOMETRIC_ON, GIFTSNO, MOBILENUMBER, REQUEST_ID, WALLETNUMBER } =
  LOCALSTORAGEENUM;

/** How their names begin. All other entries are about the owner, those of later features included. */
const OF_THE_PHONE = [
  'LANG',
  'ONBOARDING_DONE',
  'firstAppLaunch',
  'LaunchTime',
  APP_THEME,
  // An owner who comes back must not pay twice.
  REQUEST_ID,
  PAYMENT_MARK,
];

/** Whose wallet this phone opens. */
@Service()
export class PhoneOwner {
  private readonly savedLogin = inject(SavedLoginService);
  private readonly settings = inject(NativeStore);
  private readonly shared = inject(PaySharedDataService);
  private readonly log = inject(DEBUG_LOG);

  /** The next login on this phone is for this wallet. Nothing is left of an earlier owner. */
  bind(mobileNumber: string, walletNumber: string): void {
    if (localStorage.getItem(MOBILENUMBER) !== mobileNumber) this.forget().catch(this.log);
    localStorage.setItem(MOBILENUMBER, mobileNumber);
    localStorage.setItem(WALLETNUMBER, walletNumber);
    // A reload finds out by it whether the session of this tab is still about the owner.
    sessionStorage.setItem(WALLETNUMBER, walletNumber);
  }

  /** The local entries are gone at once. */
  async forget(): Promise<void> {
    for (const key of Object.keys(localStorage))
      if (!OF_THE_PHONE.some((kept) => key.startsWith(kept))) localStorage.removeItem(key);
    localStorage.setItem(GIFTSNO, '[]');
    patch(this.shared.payAppVars, { isBiometricOn: false });
    // First the switch: the login screen that opens meanwhile asks for it.
    await this.settings.remove(BIOMETRIC_ON).catch(() => this.settings.set(BIOMETRIC_ON, ''));
    await this.savedLogin.forget();
    await removePdfs();
  }
}
