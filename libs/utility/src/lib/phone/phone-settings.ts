import { onPhone } from './host';

/**
 * Opens the phone's settings: the application's own page, or where fingerprints and faces are dealt with.
 * An iPhone lets an application open nothing but its own page there. In a browser nothing happens.
 */
export async function openPhoneSettings(page: 'application' | 'biometrics'): Promise<void> {
  if (!onPhone()) return;
  const { AndroidSettings, IOSSettings, NativeSettings } =
    await import('capacitor-native-settings');
  const { ApplicationDetails, Security } = AndroidSettings;
  await NativeSettings.open({
    optionAndroid: page === 'application' ? ApplicationDetails : Security,
    optionIOS: IOSSettings.App,
  });
}
