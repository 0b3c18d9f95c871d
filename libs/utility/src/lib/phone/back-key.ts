/**
 * An Android phone's Back key closes what lies over the screen, as Escape does. Without such a layer it goes
 * back, and from the last screen out of the application, which goes on in the background.
 */
export async function answerBackKey(isLast: () => boolean): Promise<void> {
  const { App } = await import('@capacitor/app');
  await App.addListener('backButton', ({ canGoBack }) => {
    const escape = new KeyboardEvent('keydown', { key: 'Escape', bubbles: true, cancelable: true });
    // A layer holds the focus, and marks the event as handled
    const isFree = (document.activeElement ?? document).dispatchEvent(escape);
    if (!isFree) return;
    if (canGoBack && !isLast()) history.back();
    else void App.minimizeApp();
  });
}
