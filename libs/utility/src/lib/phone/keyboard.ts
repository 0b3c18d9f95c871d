import { onIPhone } from './host';

/** Takes the bar with "Done" off an iPhone's keyboard. Other keyboards have none, and nothing happens. */
export async function hideKeyboardBar(): Promise<void> {
  if (!onIPhone()) return;
  const { Keyboard } = await import('@capacitor/keyboard');
  await Keyboard.setAccessoryBarVisible({ isVisible: false });
}

/** A phone's keyboard takes room away from the application, and an iPhone's leaves the field under it. */
export function followField(): void {
  let height = innerHeight;
  addEventListener('resize', () => {
    const hasLess = innerHeight < height;
    height = innerHeight;
    // A tapped row, and a field once the keyboard has gone, leave the page where it was scrolled to.
    if (hasLess) document.querySelector(':read-write:focus')?.scrollIntoView({ block: 'nearest' });
  });
}
