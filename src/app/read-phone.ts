import { Device } from '@capacitor/device';
import { hostWindow, watchNetwork } from '@quorvin-mobile/utility';

/** Puts the device information where the application reads it, before its first screen. */
export async function readPhone(): Promise<void> {
  const host = hostWindow();
  if (!host.device) {
    const [{ identifier }, info] = await Promise.all([Device.getId(), Device.getInfo()]);
    host.device = {
      uuid: identifier,
      manufacturer: info.manufacturer,
      model: info.model,
      platform: info.platform === 'ios' ? 'iOS' : 'Android',
      version: info.osVersion,
    };
  }
  await watchNetwork();
}
