import { onIPhone } from './host';

/** Takes the bar with "Done" off an iPhone's keyboard. Other keyboards have none, and nothing happens. */
export async function hideKeyboardBar(): Promise<void> {
  if (!onIPhone()) return;
  const { Keyboard } = await import('@capacitor/keyboard');
  await Keyboard.setAccessoryBarVisible({ isVisible: false });
}

/** A phone's keyboard takes room away from the application, and an iPhone's leaves the field under it. */
export function followField(): void {
  addEventListener('resize', () => document.activeElement?.scrollIntoView({ block: 'nearest' }));
}
