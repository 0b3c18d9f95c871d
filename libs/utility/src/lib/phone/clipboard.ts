import { onPhone } from './host';

/** In a browser it is the browser's own clipboard. Fails when nothing was copied. */
export async function copyText(text: string): Promise<void> {
  // Safari copies only within the tap, which is over once something has been loaded
  if (!onPhone()) return navigator.clipboard.writeText(text);
  const { Clipboard } = await import('@capacitor/clipboard');
  await Clipboard.write({ string: text });
}
