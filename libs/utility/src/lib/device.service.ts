import { Service } from '@angular/core';
import { hostWindow, onPhone, PhoneDevice } from './phone/host';

const ABSENT = 'WAP';
const DESKTOPS = ['Win32', 'Win16', 'MacIntel', 'FreeBSD i386', 'WebTV OS'];

type VersionKind = 'CODE_VERSION' | 'STORE_VERSION' | 'BUILD_NUMBER';
type VersionPlatform = 'ANDROID' | 'IOS' | 'WINDOWS' | 'BLACKBERRY10' | 'DEV';
export type VersionConfig = Partial<Record<`${VersionPlatform}_${VersionKind}`, string>>;

/** Where the application runs and on which device. A browser has no device information and answers "WAP". */
@Service()
export class DeviceService {
  isWeb(): boolean {
    return !onPhone();
  }

  isMobile(): boolean {
    return onPhone();
  }

  isAndroid(): boolean {
    return this.runs('Android');
  }

  isIOS(): boolean {
    return this.runs('iOS');
  }

  isAndroidOrIOS(): boolean {
    return this.isAndroid() || this.isIOS();
  }

  isWP(): boolean {
    return this.runs('WinCE', 'Win32NT', 'windows');
  }

  isBlackberry(): boolean {
    return this.runs('BlackBerry 10', 'blackberry10');
  }

  isBrowser(): boolean {
    return DESKTOPS.includes(navigator.platform);
  }

  getDevicePlatform(): string {
    if (!this.device) return this.isBrowser() ? ABSENT : 'Unkown';
    if (this.isAndroid()) return 'Android';
    if (this.isIOS()) return 'IOS';
    if (this.isBlackberry()) return 'BlackBerry';
    return this.isWP() ? 'WindowsPhone' : this.device.platform;
  }

  getModel(): string {
    return this.device?.model ?? ABSENT;
  }

  getDeviceUUID(): string {
    return this.device?.uuid ?? ABSENT;
  }

  getDeviceManufacturer(): string {
    return this.device?.manufacturer ?? ABSENT;
  }

  getOSVersion(): number {
    return this.device ? Number(this.device.version.slice(0, 3)) : 1;
  }

  getCodeVersion(config: VersionConfig): string | undefined {
    return config[`${this.versionPlatform()}_CODE_VERSION`];
  }

  getStoreVersion(config: VersionConfig): string | undefined {
    return config[`${this.versionPlatform()}_STORE_VERSION`];
  }

  getBuildNumber(config: VersionConfig): string | undefined {
    return config[`${this.versionPlatform()}_BUILD_NUMBER`];
  }

  private get device(): PhoneDevice | undefined {
    return hostWindow().device;
  }

  private runs(...platforms: string[]): boolean {
    return !!this.device && platforms.includes(this.device.platform);
  }

  private versionPlatform(): VersionPlatform {
    if (this.isAndroid()) return 'ANDROID';
    if (this.isIOS()) return 'IOS';
    if (this.isWP()) return 'WINDOWS';
    return this.isBlackberry() ? 'BLACKBERRY10' : 'DEV';
  }
}
