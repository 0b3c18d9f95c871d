import { onPhone } from './host';

/** Colours the strip with the phone's clock and battery. In a browser nothing happens. */
export async function colourStatusBar(color: string): Promise<void> {
  if (!onPhone()) return;
  const { StatusBar } = await import('@capacitor/status-bar');
  await StatusBar.setBackgroundColor({ color });
}
