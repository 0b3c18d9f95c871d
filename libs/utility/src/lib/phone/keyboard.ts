import { onIPhone } from './host';

/** Takes the bar with "Done" off an iPhone's keyboard. Other keyboards have none, and nothing happens. */
export async function hideKeyboardBar(): Promise<void> {
  if (!onIPhone()) return;
  const { Keyboard } = await import('@capacitor/keyboard');
  await Keyboard.setAccessoryBarVisible({ isVisible: false });
}

/** An iPhone's keyboard takes room away from the application, and leaves the field under it. Others follow the field. */
export function followField(): void {
  if (!onIPhone()) return;
  addEventListener('resize', () => document.activeElement?.scrollIntoView({ block: 'nearest' }));
}
