import { onIPhone, onPhone } from './host';

/** Opens the application's page in the phone's store. Fails in a browser. */
export async function openStore(id: string): Promise<void> {
  if (!onPhone()) throw new Error('No store to open');
  const { AppLauncher } = await import('@capacitor/app-launcher');
  const url = onIPhone() ? `itms-apps://apps.apple.com/app/id${id}` : `market://details?id=${id}`;
  const { completed } = await AppLauncher.openUrl({ url });
  if (!completed) throw new Error('The store did not open');
}
