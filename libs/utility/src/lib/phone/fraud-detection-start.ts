import { hostWindow } from './host';

type Done = () => void;

/** The device part of the fraud-detection kit, as the phone project puts it on the window. */
export type FraudDetectionDevice = {
  setCustomerId(id: string, done: Done): void;
  setTargetUrl(address: string, done: Done): void;
  setLogUrl(address: string, done: Done, failed: Done): void;
  enableCapability(capability: string, done: Done, failed: Done): void;
  enableAndroidCapability(capability: string, done: Done, failed: Done): void;
  enableDebugLogs(done: Done): void;
  run(done: Done, failed: Done): void;
  attachToWebView(done: Done, failed: Done): void;
};

export type FraudDetectionSettings = {
  TYPE: string;
  GROUP_IP_CUSTOMER_ID_ANDROID: string;
  GROUP_IP_CUSTOMER_ID_IOS: string;
  GROUP_IP_TARGET_URL: string;
  GROUP_IP_LOG_URL: string;
};

const IOS_CAPABILITIES = [
  'BatteryStatus',
  'Cellular',
  'Call',
  'WebView',
  'Passcode',
  'Network',
  'Behaviour',
  'Motion',
  'Location',
  'CloudIdentifier',
  'DeviceStatus',
  'Capture',
  'Proxy',
];
const ANDROID_CAPABILITIES = [
  'CellCollection',
  'AccessPointCollection',
  'Location',
  'ActivityCollection',
  'PackageCollection',
  'MotionCollection',
  'GlobalIdentification',
  'CloudIdentification',
];

/** The customer never learns of the kit: its answers are not used. */
const ignore: Done = () => undefined;

/** Starts the device part of the fraud-detection kit. Without it, as in a browser, nothing happens. */
export function initGroupIPPlugin(settings: FraudDetectionSettings): void {
  const { fraudDetectionDevice: kit } = window as { fraudDetectionDevice?: FraudDetectionDevice };
  if (!kit) return;
  const platform = hostWindow().device?.platform;
  if (platform === 'iOS') kit.setCustomerId(settings.GROUP_IP_CUSTOMER_ID_IOS, ignore);
  if (platform === 'Android') kit.setCustomerId(settings.GROUP_IP_CUSTOMER_ID_ANDROID, ignore);
  kit.setTargetUrl(settings.GROUP_IP_TARGET_URL, ignore);
  kit.setLogUrl(settings.GROUP_IP_LOG_URL, ignore, ignore);
  if (platform === 'iOS') setIOSPermissions(kit);
  if (platform === 'Android') setAndroidPermissions(kit);
  if (settings.TYPE !== 'PROD') kit.enableDebugLogs(ignore);
  kit.run(ignore, ignore);
  kit.attachToWebView(ignore, ignore);
}

function setIOSPermissions(kit: FraudDetectionDevice): void {
  for (const capability of IOS_CAPABILITIES) kit.enableCapability(capability, ignore, ignore);
}

function setAndroidPermissions(kit: FraudDetectionDevice): void {
  for (const capability of ANDROID_CAPABILITIES)
    kit.enableAndroidCapability(capability, ignore, ignore);
}
