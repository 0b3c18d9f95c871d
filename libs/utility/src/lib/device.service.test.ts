import { TestBed } from '@angular/core/testing';
import { DeviceService } from './device.service';
import { hostWindow } from './phone/host';

const CONFIG = {
  ANDROID_CODE_VERSION: 'a',
  IOS_CODE_VERSION: 'i',
  WINDOWS_CODE_VERSION: 'w',
  BLACKBERRY10_CODE_VERSION: 'b',
  DEV_CODE_VERSION: 'd',
};

afterEach(() => {
  delete hostWindow().device;
  vi.restoreAllMocks();
});

it.each([
  { platform: 'Android', version: '15', named: 'Android', code: 'a', os: 15, phone: true },
  { platform: 'iOS', version: '10.3.1', named: 'IOS', code: 'i', os: 10, phone: true },
  { platform: 'windows', version: '7.1.2', named: 'WindowsPhone', code: 'w', os: 7.1 },
  { platform: 'BlackBerry 10', version: '9', named: 'BlackBerry', code: 'b', os: 9 },
  { platform: 'Tizen', version: 'new', named: 'Tizen', code: 'd', os: NaN },
  { browser: 'Win32', named: 'WAP', code: 'd', os: 1 },
  { browser: 'Linux x86_64', named: 'Unkown', code: 'd', os: 1 },
])('on $platform $browser', ({ platform, browser, version = '', named, code, os, phone }) => {
  vi.spyOn(navigator, 'platform', 'get').mockReturnValue(browser ?? '');
  const described = { uuid: 'u', manufacturer: 'm', model: 'x' };
  if (platform) hostWindow().device = { ...described, platform, version };
  const device = TestBed.inject(DeviceService);
  expect(device.getDevicePlatform()).toBe(named);
  expect(device.getCodeVersion(CONFIG)).toBe(code);
  expect(device.getOSVersion()).toBe(os);
  expect(device.isAndroidOrIOS()).toBe(!!phone);
  expect(device.getModel()).toBe(platform ? 'x' : 'WAP');
});
