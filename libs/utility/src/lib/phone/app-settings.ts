import { onPhone } from './host';

/** Opens the application's own page in the phone's settings. In a browser nothing happens. */
export async function openAppSettings(): Promise<void> {
  if (!onPhone()) return;
  const { AndroidSettings, IOSSettings, NativeSettings } =
    await import('capacitor-native-settings');
  await NativeSettings.open({
    optionAndroid: AndroidSettings.ApplicationDetails,
    optionIOS: IOSSettings.App,
  });
}
