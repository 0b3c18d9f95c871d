import { onPhone } from './host';

/**
 * Opens the phone's own settings where fingerprints and faces are dealt with. An iPhone lets an
 * application open nothing but its own page there. A browser has no such page: nothing happens.
 */
export async function openBiometricSettings(): Promise<void> {
  if (!onPhone()) return;
  const { AndroidSettings, IOSSettings, NativeSettings } =
    await import('capacitor-native-settings');
  await NativeSettings.open({
    optionAndroid: AndroidSettings.Security,
    optionIOS: IOSSettings.App,
  });
}
