import { Service } from '@angular/core';
import { onPhone } from './host';

/** The phone's own settings store, which outlives a cleared web view. In a browser it is the local storage. */
@Service()
export class NativeStore {
  async get(key: string): Promise<string | null> {
    if (!onPhone()) return localStorage.getItem(key);
    const { Preferences } = await import('@capacitor/preferences');
    return (await Preferences.get({ key })).value;
  }

  async set(key: string, value: string): Promise<void> {
    if (!onPhone()) return localStorage.setItem(key, value);
    const { Preferences } = await import('@capacitor/preferences');
    await Preferences.set({ key, value });
  }

  async remove(key: string): Promise<void> {
    if (!onPhone()) return localStorage.removeItem(key);
    const { Preferences } = await import('@capacitor/preferences');
    await Preferences.remove({ key });
  }
}
