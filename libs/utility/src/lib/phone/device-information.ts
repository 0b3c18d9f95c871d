import { hostWindow } from './host';

/** Called once at the start on a phone: id, maker, model and system must be known without waiting. None in a browser. */
export async function readDevice(): Promise<void> {
  const { Device } = await import('@capacitor/device');
  const [{ identifier }, info] = await Promise.all([Device.getId(), Device.getInfo()]);
  hostWindow().device ??= {
    uuid: identifier,
    manufacturer: info.manufacturer,
    model: info.model,
    platform: info.platform === 'ios' ? 'iOS' : 'Android',
    version: info.osVersion,
  };
}
