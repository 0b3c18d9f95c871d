import { Service } from '@angular/core';
import { onPhone } from './host';

/** The phone's encrypted store. A browser has none: there, nothing is kept and nothing found. */
@Service()
export class SecureStore {
  async get(key: string): Promise<string | null> {
    if (!onPhone()) return null;
    const { SecureStorage } = await import('@aparajita/capacitor-secure-storage');
    return SecureStorage.getItem(key);
  }

  /** The entry stays on this phone: no backup carries it to another one. */
  async set(key: string, value: string): Promise<void> {
    if (!onPhone()) return;
    const { KeychainAccess, SecureStorage } = await import('@aparajita/capacitor-secure-storage');
    await SecureStorage.setDefaultKeychainAccess(KeychainAccess.whenUnlockedThisDeviceOnly);
    await SecureStorage.setItem(key, value);
  }

  async remove(key: string): Promise<void> {
    if (!onPhone()) return;
    const { SecureStorage } = await import('@aparajita/capacitor-secure-storage');
    await SecureStorage.removeItem(key);
  }
}
