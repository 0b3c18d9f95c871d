import { onPhone } from './host';

/** The language that the phone is set to, such as "en". Fails in a browser. */
export async function preferredLanguage(): Promise<string> {
  if (!onPhone()) throw new Error('No phone to ask for its language');
  const { Device } = await import('@capacitor/device');
  return (await Device.getLanguageCode()).value;
}
