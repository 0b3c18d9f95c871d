import { inject, Service } from '@angular/core';
import { NativeStore, patch, SecureStore } from '@quorvin-mobile/utility';
import { LOCALSTORAGEENUM } from '../../pay-shared/enums/local-storage.keys.enum';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';

export type SavedLoginRecord = { mobileNumber: string; passCode: string };

const { BIOMETRIC_ON, BIOMETRIC_REFUSED, LOGIN_INFO, MOBILENUMBER } = LOCALSTORAGEENUM;

/** The login that a fingerprint or a face stands for. It never leaves the phone's secure store. */
@Service()
export class SavedLoginService {
  private readonly store = inject(SecureStore);
  private readonly settings = inject(NativeStore);
  private readonly shared = inject(PaySharedDataService);

  /** After a refusal the prompt stays closed until a login succeeds: each attempt leads to the lock. */
  get refused(): boolean {
    return localStorage.getItem(BIOMETRIC_REFUSED) === 'true';
  }

  set refused(value: boolean) {
    localStorage.setItem(BIOMETRIC_REFUSED, String(value));
  }

  /** Whether the customer wants to log in this way. The bank has the last word. */
  allow(isBiometricOn: boolean): void {
    patch(this.shared.payAppVars, { isBiometricOn });
    void this.settings.set(BIOMETRIC_ON, JSON.stringify(isBiometricOn));
  }

  /** The record, if it belongs to the wallet that this phone is bound to; any other one is deleted. */
  async read(): Promise<SavedLoginRecord | null> {
    const record = await this.open();
    if (!record) return null;
    if (record.mobileNumber === localStorage.getItem(MOBILENUMBER)) return record;
    await this.forget();
    return null;
  }

  /** What cannot be written must not leave an older record behind. */
  async keep(record: SavedLoginRecord): Promise<void> {
    try {
      await this.store.set(LOGIN_INFO, JSON.stringify(record));
    } catch {
      await this.forget();
    }
  }

  /** An old passcode would count as a wrong one at every fingerprint. */
  async passcodeChanged(changed: SavedLoginRecord): Promise<void> {
    const record = await this.open();
    if (!record) return;
    if (record.mobileNumber === changed.mobileNumber) await this.keep(changed);
    else await this.forget();
  }

  async forget(): Promise<void> {
    try {
      await this.store.remove(LOGIN_INFO);
    } catch {
      await this.store.set(LOGIN_INFO, '');
    }
  }

  private async open(): Promise<SavedLoginRecord | null> {
    try {
      return JSON.parse((await this.store.get(LOGIN_INFO)) || 'null') as SavedLoginRecord | null;
    } catch {
      // The failure would quote the entry, and end in the log.
      return null;
    }
  }
}
